#include <algorithm>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"

namespace {

// The fields of a clerk's work, in the player's file and in replies. `gold` and `experience` are what it earns in
// all. `collectedPlaces` is a list that has 1 for each place where the reward was collected. `isDoneByCash` is 1 if
// the player has paid cash to finish the work at once.
enum Field {
  id = 0,
  clerkId = 1,
  licenceNumber = 2,
  gold = 3,
  experience = 4,
  customers = 5,
  collectedPlaces = 6,
  startTime = 7,
  isDoneByCash = 8
};

// The places where the player collects the reward: gold at the furniture, experience from the clerk
constexpr int goldAtFurniture = 0, experienceFromClerk = 3;

/// The earliest time at which the work can be finished. This assumes that all customers of the shop come to this
/// clerk. The player's level decides how often customers come. It may have risen since the work began, so the
/// shortest interval of all levels up to the current one is used.
std::time_t earliestEndOf(const Player& player, const Json::Value& work) {
  constexpr float timeFactor = 1.3f;  // the game multiplies the time for each customer by this
  int shortestInterval = 24 * 60 * 60;
  for (const TableRow& shop : player.tables.rows("popBase"))
    if (shop.number("level") <= player.level()) shortestInterval = std::min(shortestInterval, shop.number("respawn"));
  // In whole seconds
  const auto secondsPerCustomer = static_cast<std::time_t>(static_cast<float>(shortestInterval) * timeFactor);
  return parseTimeStamp(work[startTime].asString()) + secondsPerCustomer * work[customers].asInt();
}

ModeReply listWork(Player& player, const Json::Value&) { return {.data = player.file["work"]}; }

Json::Value& findWork(Player& player, const Json::Value& wanted) {
  for (Json::Value& work : player.file["work"])
    if (work[id].asInt64() == toNumber(wanted)) return work;
  throw Refusal(Refusal::invalid, "unknown work");
}

/// [player, clerk, licence, customers, beauty products, is hired for a time, bonus]: A clerk begins to serve
/// customers with this licence. The player chooses one of the numbers of customers that the licence offers.
ModeReply giveWork(Player& player, const Json::Value& data) {
  const int chosenClerk = toSmallNumber(data[1]), chosenLicence = toSmallNumber(data[2]),
            customerCount = toSmallNumber(data[3]);
  const TableRow& licence = player.tables.row("license", "LicenseNum", chosenLicence);
  if (!player.countOwned("licences", chosenLicence))
    throw Refusal(Refusal::invalid, "the player doesn't have this licence");
  const Json::Value& clerks = clerk::currentClerks(player);
  const auto clerkEntry =
      std::ranges::find_if(clerks, [&](const Json::Value& other) { return other[clerk::id].asInt() == chosenClerk; });
  if (clerkEntry == clerks.end() || (*clerkEntry)[clerk::job].asInt() == withoutJob)
    throw Refusal(Refusal::invalid, "no such clerk, or the clerk has no job");
  if (clerk::isBusy(player, chosenClerk)) throw Refusal(Refusal::invalid, "that clerk is busy");

  // The price in beauty products depends on the number of customers.
  const std::vector<int> services = licence.numbers("ServiceArray"), supplies = licence.numbers("SupplyArray");
  const auto choice = static_cast<size_t>(std::ranges::find(services, customerCount) - services.begin());
  if (choice >= supplies.size())
    throw Refusal(Refusal::invalid, "the licence doesn't offer this number of customers");
  player.pay({Money::beautyProducts, supplies[choice]});

  const TableRow* npc = player.tables.find("NPC", "npc_id", (*clerkEntry)[clerk::npc].asInt());
  const int bonus = npc && (*clerkEntry)[clerk::isTemporary].asInt() ? npc->number("BonusValue") : 0;
  const Json::Value& work = clerk::startWork(player, chosenClerk, licence, customerCount, bonus);
  return {.data = list(work[id], work[gold], work[experience], 0, supplies[choice], work[startTime]),
          .sdata = createTimeData(player)};
}

/// [player, [[work, 0 at the furniture or 3 from the clerk]]]: Collects the gold or the experience. Once both are
/// collected, the work is removed.
ModeReply collectReward(Player& player, const Json::Value& data) {
  Json::Value& work = findWork(player, data[1][0][0]);
  const int rewardPlace = toSmallNumber(data[1][0][1]);
  if ((rewardPlace != goldAtFurniture && rewardPlace != experienceFromClerk) ||
      work[collectedPlaces][rewardPlace].asInt())
    throw Refusal(Refusal::invalid, "this reward was collected already");
  if (!work[isDoneByCash].asInt() && earliestEndOf(player, work) > player.now)
    throw Refusal(Refusal::invalid, "the work isn't finished");
  const int64_t earnedGold = rewardPlace == goldAtFurniture ? work[gold].asInt64() : 0;
  const int64_t learntExperience = rewardPlace == experienceFromClerk ? work[experience].asInt64() : 0;
  player.earn(Money::gold, earnedGold);
  player.addExperience(learntExperience);
  work[collectedPlaces][rewardPlace] = 1;
  if (work[collectedPlaces][goldAtFurniture].asInt() && work[collectedPlaces][experienceFromClerk].asInt())
    removeWhere(player.file["work"], [key = work[id]](const Json::Value& other) { return other[id] == key; });
  return {.data = list(earnedGold, learntExperience)};
}

/// [player, work, -, price]: Finishes the work at once, for cash. Only the game knows how many customers are left, so
/// the server accepts its price if it is plausible.
ModeReply finishForCash(Player& player, const Json::Value& data) {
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

/// A clerk is busy until the experience has been collected. Gold that is still at the furniture makes no difference.
bool clerk::isBusy(const Player& player, int id) {
  return std::ranges::any_of(player.file["work"], [&](const Json::Value& work) {
    return work[clerkId].asInt() == id && !work[collectedPlaces][experienceFromClerk].asInt();
  });
}

const Json::Value& clerk::startWork(Player& player, int id, const TableRow& licence, int customers, int bonusPercent,
                                    std::time_t secondsAgo) {
  const int64_t earned = int64_t{licence.number("Price")} * customers * (100 + bonusPercent) / 100;
  const int64_t learnt = int64_t{licence.number("EXP")} * customers;
  return player.file["work"].append(list(player.takeNextKey(), id, licence.number("LicenseNum"), earned, learnt,
                                         customers, list(0, 0, 0, 0), timeStamp(player.now - secondsAgo), 0));
}

Modes workModes() {
  return {
      {"workset", giveWork},          {"worklistnew", listWork},
      {"workcollect", collectReward}, {"workdoneinstant", finishForCash},
      {"devaddbmitem", doNothing},
  };
}
