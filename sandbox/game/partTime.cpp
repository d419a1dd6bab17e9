#include <algorithm>

#include "sandbox/game/Jobs.h"
#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"

namespace {

enum State { waits = 1, accepted = 2 };

constexpr int anHour = 60 * 60;

/// Whether a friend offers this job to the player. Both have to be at the job's level, so that beginners don't earn
/// as much as advanced players.
bool isOffered(const TableRow& job, const Neighbour& owner, const Player& worker) {
  return job.number("level") <= std::min(owner.level, worker.level());
}

/// [player or friend]: Returns the jobs in the shop of this person, with their grades.
Answer jobs(Player& player, const Json::Value& data) {
  const Neighbour* neighbour = neighbourOfUser(smallNumber(data[0]));
  Json::Value all = list();
  for (const TableRow& job : player.tables.rows("Trainning")) {
    const int which = job.number("TrainningNum");
    if (neighbour && isOffered(job, *neighbour, player)) all.append(list(which, gradeOf(job, *neighbour)));
    if (!neighbour && player.owned("jobs", which)) all.append(list(which, gradeOf(job, player)));
  }
  return {.data = all};
}

/// [player, job]
Answer learn(Player& player, const Json::Value& data) {
  const TableRow& job = player.tables.row("Trainning", "TrainningNum", smallNumber(data[1]));
  const int which = job.number("TrainningNum");
  if (player.owned("jobs", which) || !isOpen(job, player))
    throw Refusal(Refusal::wrong, "that job cannot be offered");
  const int price = job.number("Price"), money = job.number("Pricetype");
  player.pay({moneyOf(money), price});
  player.add("jobs", which);
  addJobRequest(job, player);
  return {.data = list(price, gradeOf(job, player), money)};
}

/// The row for a job request that the owner of a shop has received. `asker` is the name of the person who wants the
/// job.
Json::Value rowForOwner(const Json::Value& request, const Json::Value& asker, const std::string& member,
                        const std::string& photo) {
  const Json::Value end = request["state"].asInt() == waits ? "" : request["end"];
  return list(request["id"], request["user"], request["job"], request["state"], 0, "", "", end, asker, photo,
              request["kind"], request["value"], member);
}

const TableRow& jobOf(const Player& player, const Json::Value& request) {
  return player.tables.row("Trainning", "TrainningNum", request["job"].asInt());
}

/// Adds the player's reward for a friend's work. It grows with the grade of the job until it is paid.
Json::Value withPay(Json::Value request, const Player& player) {
  const TableRow& job = jobOf(player, request);
  request["kind"] = job.number("RewardType");
  request["value"] = payOf(job, gradeOf(job, player));
  return request;
}

/// [player or friend]: Returns the job requests that this person has sent, and those that the person has received.
Answer requests(Player& player, const Json::Value& data) {
  Json::Value sent = list(), received = list();
  if (const Neighbour* owner = neighbourOfUser(smallNumber(data[0]))) {
    for (const Json::Value& one : player.file["jobsSent"])
      if (one["user"].asInt() == owner->user)
        received.append(rowForOwner(one, player.file["name"], std::to_string(player.member()), ""));
    return {.data = list(sent, received)};
  }
  for (const Json::Value& one : player.file["jobsSent"])
    sent.append(
        list(one["id"], one["user"], one["job"], one["state"], 0, 0, "", one["end"], one["kind"], one["value"]));
  for (const Json::Value& one : player.file["jobsAsked"]) {
    const Neighbour* asker = neighbourOfUser(one["user"].asInt());
    if (!asker) continue;  // a neighbour who no longer exists
    received.append(rowForOwner(withPay(one, player), asker->name, std::to_string(asker->member),
                                photoOf(asker->member, player)));
  }
  return {.data = list(sent, received, list())};
}

Json::Value& requestOf(Json::Value& requests, const Json::Value& id) {
  for (Json::Value& request : requests)
    if (request["id"].asString() == text(id)) return request;
  throw Refusal(Refusal::wrong, "there is no such request");
}

void forget(Json::Value& requests, const Json::Value& id) {
  removeWhere(requests, [which = text(id)](const Json::Value& request) { return request["id"].asString() == which; });
}

/// [player, friend, job, kind of reward, reward, hours, nickname, picture]: The player asks a friend for a job.
/// Friends always accept at once.
Answer ask(Player& player, const Json::Value& data) {
  const Neighbour* owner = neighbourOfUser(smallNumber(data[1]));
  const TableRow& job = player.tables.row("Trainning", "TrainningNum", smallNumber(data[2]));
  if (!owner || !isOffered(job, *owner, player)) throw Refusal(Refusal::wrong, "he has no such job");
  constexpr int atOnce = 15;
  Json::Value& sent = player.file["jobsSent"];
  if (static_cast<int>(sent.size()) >= atOnce + player.file["orderexpand"].asInt())
    throw Refusal(Refusal::wrong, "too many requests");
  if (std::ranges::any_of(sent, [&](const Json::Value& other) { return other["user"].asInt() == owner->user; }))
    throw Refusal(Refusal::wrong, "he has been asked for a job already");
  const int usual = payOf(job, gradeOf(job, *owner));
  Json::Value request;
  request["id"] = std::to_string(player.newKey());
  request["user"] = owner->user;
  request["job"] = job.number("TrainningNum");
  request["state"] = accepted;
  request["kind"] = job.number("RewardType");
  // The game asks for twice the usual reward if the player has offered to help in the messenger.
  request["value"] = smallNumber(data[4]) > usual ? 2 * usual : usual;
  request["end"] = stamp(player.now + std::time_t{job.number("Time")} * anHour);
  sent.append(request);
  return {};
}

/// [player, friend, request]
Answer accept(Player& player, const Json::Value& data) {
  Json::Value& request = requestOf(player.file["jobsAsked"], data[2]);
  if (request["state"].asInt() != waits) throw Refusal(Refusal::wrong, "he has been told already");
  request["state"] = accepted;
  request["end"] = stamp(player.now + std::time_t{jobOf(player, request).number("Time")} * anHour);
  return {.data = list(0, 0, request["id"], request["end"])};
}

Answer refuse(Player& player, const Json::Value& data) {
  forget(player.file["jobsAsked"], data[2]);
  return {.data = list(0, 0, data[2])};
}

/// Removes a request whose work is finished, and returns it.
Json::Value takeDone(Player& player, const char* requests, const Json::Value& id) {
  const Json::Value request = requestOf(player.file[requests], id);
  if (request["state"].asInt() != accepted || request["end"].asString() > stamp(player.now))
    throw Refusal(Refusal::wrong, "the work isn't done");
  forget(player.file[requests], id);
  return request;
}

Answer pay(Player& player, const Json::Value& request) {
  const int value = request["value"].asInt();
  const bool isGold = request["kind"].asInt() == 0;
  if (isGold) player.earn(Money::gold, value);
  else player.learn(value);
  return {.data = list(0, isGold ? value : 0, isGold ? 0 : value)};
}

/// [player, [[friend, request, kind of reward, reward]]]: The player has finished work in a friend's shop and gets
/// the reward.
Answer paid(Player& player, const Json::Value& data) {
  return pay(player, takeDone(player, "jobsSent", data[1][0][1]));
}

/// [player, [[request, kind of reward, reward]]]: A friend has finished work in the player's shop. The player gets
/// the reward.
Answer finished(Player& player, const Json::Value& data) {
  const Json::Value request = withPay(takeDone(player, "jobsAsked", data[1][0][0]), player);
  addJobRequest(jobOf(player, request), player);
  return pay(player, request);
}

Answer buyRequestSlot(Player& player, const Json::Value&) {
  player.pay({Money::cash, player.tables.row("alba_expand", "no", 1).number("cost")});
  player.file["orderexpand"] = player.file["orderexpand"].asInt() + 1;
  return {.data = list(player.file["orderexpand"]), .sdata = player.totals({"cash"})};
}

}  // namespace

Modes partTimeModes() {
  return {
      {"mytlicense", jobs},      {"tlicenselearn", learn},       {"trainingorderlist", requests},
      {"trainingorder", ask},    {"trainingaccept", accept},     {"trainingrefuse", refuse},
      {"trainingreceipt", paid}, {"trainingcomplete", finished}, {"expandorder", buyRequestSlot},
  };
}
