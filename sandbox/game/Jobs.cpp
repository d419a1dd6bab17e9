#include "sandbox/game/Jobs.h"

#include <algorithm>

#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Tables.h"

namespace {

constexpr int best = 5;

int licencesFor(const TableRow& job, const Player& owner) {
  const TableRow& set = owner.tables.row("license_set", "SetNum", job.number("SetNum"));
  const char* key = set.number("Special") ? "Group" : "LicenseNum";
  const auto isOwned = [&](int number) {
    return std::ranges::any_of(owner.tables.rows("license"), [&](const TableRow& licence) {
      return licence.number(key) == number && owner.owned("licences", licence.number("LicenseNum")) > 0;
    });
  };
  return static_cast<int>(std::ranges::count_if(set.numbers("License"), isOwned));
}

}  // namespace

bool isOpen(const TableRow& job, const Player& owner) { return licencesFor(job, owner) > 0; }

int gradeOf(const TableRow& job, const Player& owner) { return std::clamp(licencesFor(job, owner), 1, best); }

int gradeOf(const TableRow& job, const Neighbour& owner) {
  constexpr int levelsToNext = 5;
  return std::clamp(1 + (owner.level - job.number("level")) / levelsToNext, 1, best);
}

int payOf(const TableRow& job, int grade) { return job.number("Value" + std::to_string(grade)); }

void addJobRequest(const TableRow& job, Player& owner) {
  constexpr int firstFriend = 1, friends = 3;
  const int which = job.number("TrainningNum"), key = owner.newKey();
  Json::Value request;
  request["id"] = std::to_string(key);
  request["user"] = neighbours()[firstFriend + which % friends].user;
  request["job"] = which;
  request["state"] = 1;
  owner.file["jobsAsked"].append(request);
}

void addMissingJobRequests(Player& owner) {
  for (const TableRow& job : owner.tables.rows("Trainning")) {
    const int which = job.number("TrainningNum");
    const bool isWanted = std::ranges::any_of(
        owner.file["jobsAsked"], [=](const Json::Value& request) { return request["job"].asInt() == which; });
    if (owner.owned("jobs", which) && !isWanted) addJobRequest(job, owner);
  }
}
