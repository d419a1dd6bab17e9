#include <algorithm>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"

// A comment such as [player, work] above a function shows the list that the game sends with the request. An element
// without a use is shown as "-".
namespace {

// The elements of a clerk's work, in the player's file and in replies
enum Field {
  id = 0,
  clerkId = 1,
  licenceNumber = 2,
  gold = 3,             // the reward in gold for the whole work
  experience = 4,       // the reward in experience for the whole work
  customers = 5,        // how many customers the clerk serves
  collectedPlaces = 6,  // a list with a 1 for each place where the player has already collected the reward
  startTime = 7,
  isDoneByCash = 8  // 1 if the player has paid cash to finish the work at once
};

// The indices in `collectedPlaces`: the player collects the gold at the furniture, and the experience from the
// clerk. The game also knows the places 1 and 2, but nothing is ever collected there.
constexpr int goldAtFurniture = 0, experienceFromClerk = 3;

/// Returns the earliest time at which the work can be finished. It assumes that all customers of the shop come to
/// this clerk. The player's level decides how often customers come. The level may have risen since the work began, so
/// the shortest interval of all levels up to the current one is used.
std::time_t earliestEndOf(const Player& player, const Json::Value& work) {
  constexpr float timeFactor = 1.3f;  // the game multiplies the time for each customer by this
  int shortestInterval = 24 * 60 * 60;
  for (const TableRow& shop : player.tables.rows("popBase"))
    if (shop.number("level") <= player.level()) shortestInterval = std::min(shortestInterval, shop.number("respawn"));
  const auto secondsPerCustomer = static_cast<std::time_t>(static_cast<float>(shortestInterval) * timeFactor);
  return parseTimeStamp(work[startTime].asString()) + secondsPerCustomer * work[customers].asInt();
}

ReplyContent listWork(Player& player, const Json::Value&) { return {.data = player.file["work"]}; }

Json::Value& findWork(Player& player, const Json::Value& workId) {
  for (Json::Value& work : player.file["work"])
    if (work[id].asInt64() == toNumber(workId)) return work;
  throw Refusal(Refusal::invalid, "unknown work");
}

/// [player, clerk, licence, number of customers, beauty products, is the clerk temporary, bonus]: Gives a clerk work.
/// A licence offers several numbers of customers, and the player has chosen one of them. The server works out the
/// last three elements itself.
ReplyContent giveWork(Player& player, const Json::Value& data) {
  const int chosenClerk = toSmallNumber(data[1]), chosenLicence = toSmallNumber(data[2]),
            customerCount = toSmallNumber(data[3]);
  const TableRow& licence = player.tables.row("license", "LicenseNum", chosenLicence);
  if (!player.countOwned("licences", chosenLicence))
    throw Refusal(Refusal::invalid, "the player doesn't have this licence");
  const Json::Value& clerks = clerk::updateClerks(player);
  const auto clerkEntry =
      std::ranges::find_if(clerks, [&](const Json::Value& entry) { return entry[clerk::id].asInt() == chosenClerk; });
  if (clerkEntry == clerks.end() || (*clerkEntry)[clerk::job].asInt() == noJob)
    throw Refusal(Refusal::invalid, "no such clerk, or the clerk has no job");
  if (clerk::isBusy(player, chosenClerk)) throw Refusal(Refusal::invalid, "that clerk is busy");

  // The price in beauty products depends on the number of customers.
  const std::vector<int> services = licence.numbers("ServiceArray"), supplies = licence.numbers("SupplyArray");
  const auto chosenIndex = static_cast<size_t>(std::ranges::find(services, customerCount) - services.begin());
  if (chosenIndex >= supplies.size())
    throw Refusal(Refusal::invalid, "the licence doesn't offer this number of customers");
  player.pay({Money::beautyProducts, supplies[chosenIndex]});

  const TableRow* npc = player.tables.find("NPC", "npc_id", (*clerkEntry)[clerk::npcId].asInt());
  const int bonus = npc && (*clerkEntry)[clerk::isTemporary].asInt() ? npc->number("BonusValue") : 0;
  const Json::Value& work = clerk::startWork(player, chosenClerk, licence, customerCount, bonus);
  return {.data = list(work[id], work[gold], work[experience], 0, supplies[chosenIndex], work[startTime]),
          .sdata = createTimeData(player)};
}

/// [player, [[work, place]]]: Collects the gold at the furniture (place 0), or the experience from the clerk (place
/// 3). Once both are collected, the work is removed.
ReplyContent collectReward(Player& player, const Json::Value& data) {
  Json::Value& work = findWork(player, data[1][0][0]);
  const int rewardPlace = toSmallNumber(data[1][0][1]);
  if ((rewardPlace != goldAtFurniture && rewardPlace != experienceFromClerk) ||
      work[collectedPlaces][rewardPlace].asInt())
    throw Refusal(Refusal::invalid, "this reward was collected already");
  if (!work[isDoneByCash].asInt() && earliestEndOf(player, work) > player.now)
    throw Refusal(Refusal::invalid, "the work isn't finished");
  const int64_t earnedGold = rewardPlace == goldAtFurniture ? work[gold].asInt64() : 0;
  const int64_t earnedExperience = rewardPlace == experienceFromClerk ? work[experience].asInt64() : 0;
  player.earn(Money::gold, earnedGold);
  player.addExperience(earnedExperience);
  work[collectedPlaces][rewardPlace] = 1;
  if (work[collectedPlaces][goldAtFurniture].asInt() && work[collectedPlaces][experienceFromClerk].asInt())
    removeWhere(player.file["work"], [key = work[id]](const Json::Value& other) { return other[id] == key; });
  return {.data = list(earnedGold, earnedExperience)};
}

/// [player, work, -, price]: Finishes the work at once, for cash. The price depends on how many customers are left.
/// Only the game knows that, so the server accepts any plausible price.
ReplyContent finishForCash(Player& player, const Json::Value& data) {
  Json::Value& work = findWork(player, data[1]);
  const int price = toSmallNumber(data[3]);
  constexpr int customersPerCash = 10;
  if (price < 1 || price > work[customers].asInt() / customersPerCash + 1 || work[isDoneByCash].asInt())
    throw Refusal(Refusal::invalid, "the price is wrong");
  player.pay({Money::cash, price});
  work[isDoneByCash] = 1;
  return {.data = list(work[id], 1, price)};
}

}  // namespace

bool clerk::isBusy(const Player& player, int id) {
  return std::ranges::any_of(player.file["work"], [&](const Json::Value& work) {
    return work[clerkId].asInt() == id && !work[collectedPlaces][experienceFromClerk].asInt();
  });
}

const Json::Value& clerk::startWork(Player& player, int id, const TableRow& licence, int customers, int bonusPercent,
                                    std::time_t secondsAgo) {
  const int64_t earnedGold = int64_t{licence.number("Price")} * customers * (100 + bonusPercent) / 100;
  const int64_t earnedExperience = int64_t{licence.number("EXP")} * customers;
  return player.file["work"].append(list(player.takeNextKey(), id, licence.number("LicenseNum"), earnedGold,
                                         earnedExperience, customers, list(0, 0, 0, 0),
                                         timeStamp(player.now - secondsAgo), 0));
}

RequestHandlers workHandlers() {
  return {
      {"workset", giveWork},          {"worklistnew", listWork},
      {"workcollect", collectReward}, {"workdoneinstant", finishForCash},
      {"devaddbmitem", doNothing},  // would give developers free beauty products; the game never sends it
  };
}
