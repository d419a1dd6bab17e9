#include <algorithm>

#include "sandbox/game/Jobs.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"

// Friends do part-time jobs in each other's shops: the worker asks the owner of the shop for a job. A player's file
// contains two lists of such requests. "jobsSent" are the player's requests to friends, and "jobsAsked" are the
// requests of friends to the player.
// A comment such as [player, job] above a function shows the list that the game sends. A job's grade, from 1 to 5,
// decides the pay.
namespace {

/// The state of a request for a job. Requests that were refused or have brought their reward are removed.
enum State { waiting = 1, accepted = 2 };

constexpr int secondsPerHour = 60 * 60;

/// Whether a friend offers this job to the player. Both must have reached the job's level, so that beginners don't
/// earn as much as advanced players.
bool isOffered(const TableRow& job, const Neighbour& owner, const Player& worker) {
  return job.number("level") <= std::min(owner.level, worker.level());
}

/// [player or friend]: Returns the jobs that this person's shop offers, each with its grade.
ReplyContent listJobs(Player& player, const Json::Value& data) {
  const Neighbour* neighbour = findNeighbourByUser(toSmallNumber(data[0]));
  Json::Value rows = list();
  for (const TableRow& job : player.tables.rows("Trainning")) {
    const int jobNumber = job.number("TrainningNum");
    if (neighbour && isOffered(job, *neighbour, player)) rows.append(list(jobNumber, gradeOf(job, *neighbour)));
    if (!neighbour && player.countOwned("jobs", jobNumber)) rows.append(list(jobNumber, gradeOf(job, player)));
  }
  return {.data = rows};
}

/// [player, job]: The player learns a job, so that friends can do it in the player's shop. One friend asks for it at
/// once.
ReplyContent learnJob(Player& player, const Json::Value& data) {
  const TableRow& job = player.tables.row("Trainning", "TrainningNum", toSmallNumber(data[1]));
  const int jobNumber = job.number("TrainningNum");
  if (player.countOwned("jobs", jobNumber) || !canLearnJob(job, player))
    throw Refusal(Refusal::invalid, "the player has this job already, or no licence for it");
  const int price = job.number("Price"), currencyNumber = job.number("Pricetype");
  player.pay({toCurrency(currencyNumber), price});
  player.addOwned("jobs", jobNumber);
  addJobRequest(job, player);
  return {.data = list(price, gradeOf(job, player), currencyNumber)};
}

/// Returns a job request as a row for the owner of the shop. The asker is the person who wants the job. The game
/// doesn't use the elements that are always 0 or empty here.
Json::Value rowForOwner(const Json::Value& request, const Json::Value& askerName,
                        const std::string& askerMemberNumber, const std::string& askerPhoto) {
  const Json::Value end = request["state"].asInt() == waiting ? "" : request["end"];
  return list(request["id"], request["user"], request["job"], request["state"], 0, "", "", end, askerName, askerPhoto,
              request["kind"], request["value"], askerMemberNumber);
}

const TableRow& findJob(const Player& player, const Json::Value& request) {
  return player.tables.row("Trainning", "TrainningNum", request["job"].asInt());
}

/// Returns the request together with the reward that the player gets for the friend's work. The reward depends on the
/// player's grade in the job. It isn't stored, because the grade can still rise while the friend works.
Json::Value withPay(Json::Value request, const Player& player) {
  const TableRow& job = findJob(player, request);
  request["kind"] = job.number("RewardType");
  request["value"] = payOf(job, gradeOf(job, player));
  return request;
}

/// [player or friend]: Returns the job requests that this person has sent (none for a friend) and received. For the
/// player, a third list has the friends who offer no job. On this server it is always empty.
ReplyContent listRequests(Player& player, const Json::Value& data) {
  Json::Value sent = list(), received = list();
  if (const Neighbour* owner = findNeighbourByUser(toSmallNumber(data[0]))) {
    for (const Json::Value& request : player.file["jobsSent"])
      if (request["user"].asInt() == owner->userId)
        received.append(rowForOwner(request, player.file["name"], std::to_string(player.memberNumber()), ""));
    return {.data = list(sent, received)};
  }
  for (const Json::Value& request : player.file["jobsSent"])
    sent.append(list(request["id"], request["user"], request["job"], request["state"], 0, 0, "", request["end"],
                     request["kind"], request["value"]));
  for (const Json::Value& request : player.file["jobsAsked"]) {
    const Neighbour* asker = findNeighbourByUser(request["user"].asInt());
    if (!asker) continue;  // a neighbour who no longer exists
    received.append(rowForOwner(withPay(request, player), asker->name, std::to_string(asker->memberNumber),
                                photoAddressOf(asker->memberNumber, player)));
  }
  return {.data = list(sent, received, list())};
}

Json::Value& findRequest(Json::Value& requests, const Json::Value& id) {
  for (Json::Value& request : requests)
    if (request["id"].asString() == toText(id)) return request;
  throw Refusal(Refusal::invalid, "there is no such request");
}

void removeRequest(Json::Value& requests, const Json::Value& id) {
  removeWhere(requests,
              [requestId = toText(id)](const Json::Value& request) { return request["id"].asString() == requestId; });
}

/// [player, friend, job, kind of reward, reward, hours, nickname, picture]: The player asks a friend for a job. On
/// this server, friends accept at once.
ReplyContent askForJob(Player& player, const Json::Value& data) {
  const Neighbour* owner = findNeighbourByUser(toSmallNumber(data[1]));
  const TableRow& job = player.tables.row("Trainning", "TrainningNum", toSmallNumber(data[2]));
  if (!owner || !isOffered(job, *owner, player)) throw Refusal(Refusal::invalid, "the friend doesn't offer this job");
  constexpr int maxRequests = 15;  // the player can buy more
  Json::Value& sent = player.file["jobsSent"];
  if (static_cast<int>(sent.size()) >= maxRequests + player.file["orderexpand"].asInt())
    throw Refusal(Refusal::invalid, "too many requests");
  if (std::ranges::any_of(sent, [&](const Json::Value& other) { return other["user"].asInt() == owner->userId; }))
    throw Refusal(Refusal::invalid, "this friend was asked for a job already");
  const int usualPay = payOf(job, gradeOf(job, *owner));
  Json::Value request;
  request["id"] = std::to_string(player.takeNextKey());
  request["user"] = owner->userId;
  request["job"] = job.number("TrainningNum");
  request["state"] = accepted;
  request["kind"] = job.number("RewardType");
  // If the player has sent the friend a message before, the friend pays double. The server notices this because the
  // pay in the request is then higher than usual.
  request["value"] = toSmallNumber(data[4]) > usualPay ? 2 * usualPay : usualPay;
  request["end"] = timeStamp(player.now + std::time_t{job.number("Time")} * secondsPerHour);
  sent.append(request);
  return {};
}

/// [player, friend, request]: The player accepts a friend's request. The friend begins to work at once. Returns [0,
/// 0, request, end of the work]; the game doesn't use the zeros.
ReplyContent acceptRequest(Player& player, const Json::Value& data) {
  Json::Value& request = findRequest(player.file["jobsAsked"], data[2]);
  if (request["state"].asInt() != waiting) throw Refusal(Refusal::invalid, "this request was answered already");
  request["state"] = accepted;
  request["end"] = timeStamp(player.now + std::time_t{findJob(player, request).number("Time")} * secondsPerHour);
  return {.data = list(0, 0, request["id"], request["end"])};
}

/// [player, friend, request]: The player refuses a friend's request.
ReplyContent refuseRequest(Player& player, const Json::Value& data) {
  removeRequest(player.file["jobsAsked"], data[2]);
  return {.data = list(0, 0, data[2])};
}

/// Removes a request whose work is finished from "jobsSent" or "jobsAsked", and returns it.
Json::Value takeFinishedRequest(Player& player, const char* listName, const Json::Value& id) {
  const Json::Value request = findRequest(player.file[listName], id);
  if (request["state"].asInt() != accepted || request["end"].asString() > timeStamp(player.now))
    throw Refusal(Refusal::invalid, "the work isn't finished");
  removeRequest(player.file[listName], id);
  return request;
}

/// Gives the player the reward of a finished job. Returns [0, gold, experience]; the game doesn't use the 0.
ReplyContent payReward(Player& player, const Json::Value& request) {
  const int value = request["value"].asInt();
  const bool isGold = request["kind"].asInt() == 0;  // otherwise it is experience
  if (isGold) player.earn(Money::gold, value);
  else player.addExperience(value);
  return {.data = list(0, isGold ? value : 0, isGold ? 0 : value)};
}

/// [player, [[friend, request, kind of reward, reward]]]: The player has finished work in a friend's shop and gets
/// the reward.
ReplyContent finishOwnWork(Player& player, const Json::Value& data) {
  return payReward(player, takeFinishedRequest(player, "jobsSent", data[1][0][1]));
}

/// [player, [[request, kind of reward, reward]]]: A friend has finished work in the player's shop. The player gets
/// the reward, and a friend asks for the same job again.
ReplyContent finishFriendsWork(Player& player, const Json::Value& data) {
  const Json::Value request = withPay(takeFinishedRequest(player, "jobsAsked", data[1][0][0]), player);
  addJobRequest(findJob(player, request), player);
  return payReward(player, request);
}

/// Sells the player the right to have one more unfinished request to friends.
ReplyContent buyRequestSlot(Player& player, const Json::Value&) {
  player.pay({Money::cash, player.tables.row("alba_expand", "no", 1).number("cost")});
  player.file["orderexpand"] = player.file["orderexpand"].asInt() + 1;
  return {.data = list(player.file["orderexpand"]), .sdata = player.totals({"cash"})};
}

}  // namespace

RequestHandlers partTimeHandlers() {
  return {
      {"mytlicense", listJobs},
      {"tlicenselearn", learnJob},
      {"trainingorderlist", listRequests},
      {"trainingorder", askForJob},
      {"trainingaccept", acceptRequest},
      {"trainingrefuse", refuseRequest},
      {"trainingreceipt", finishOwnWork},
      {"trainingcomplete", finishFriendsWork},
      {"expandorder", buyRequestSlot},
  };
}
