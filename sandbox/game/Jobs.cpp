#include "sandbox/game/Jobs.h"

#include <algorithm>

#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Tables.h"

namespace {

constexpr int bestGrade = 5;

/// Counts the licences of the job's set that the owner of the shop has. Special sets consist of groups of licences;
/// then this counts the groups of which the owner has a licence.
int countLicencesFor(const TableRow& job, const Player& owner) {
  const TableRow& set = owner.tables.row("license_set", "SetNum", job.number("SetNum"));
  const char* column = set.number("Special") ? "Group" : "LicenseNum";
  const auto isOwned = [&](int number) {
    return std::ranges::any_of(owner.tables.rows("license"), [&](const TableRow& licence) {
      return licence.number(column) == number && owner.countOwned("licences", licence.number("LicenseNum")) > 0;
    });
  };
  return static_cast<int>(std::ranges::count_if(set.numbers("License"), isOwned));
}

}  // namespace

bool canLearnJob(const TableRow& job, const Player& owner) { return countLicencesFor(job, owner) > 0; }

int gradeOf(const TableRow& job, const Player& owner) {
  return std::clamp(countLicencesFor(job, owner), 1, bestGrade);
}

int gradeOf(const TableRow& job, const Neighbour& owner) {
  constexpr int levelsPerGrade = 5;
  return std::clamp(1 + (owner.level - job.number("level")) / levelsPerGrade, 1, bestGrade);
}

int payOf(const TableRow& job, int grade) { return job.number("Value" + std::to_string(grade)); }

void addJobRequest(const TableRow& job, Player& owner) {
  constexpr int firstFriend = 1, friendCount = 3;  // neighbours who are friends of every new player
  const int jobNumber = job.number("TrainningNum"), key = owner.takeNextKey();
  Json::Value request;
  request["id"] = std::to_string(key);
  request["user"] = neighbours()[firstFriend + jobNumber % friendCount].userId;
  request["job"] = jobNumber;
  constexpr int waiting = 1;
  request["state"] = waiting;
  owner.file["jobsAsked"].append(request);
}

void addMissingJobRequests(Player& owner) {
  for (const TableRow& job : owner.tables.rows("Trainning")) {
    const int jobNumber = job.number("TrainningNum");
    const bool isRequested = std::ranges::any_of(
        owner.file["jobsAsked"], [=](const Json::Value& request) { return request["job"].asInt() == jobNumber; });
    if (owner.countOwned("jobs", jobNumber) && !isRequested) addJobRequest(job, owner);
  }
}
