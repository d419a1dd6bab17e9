#include <algorithm>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"

namespace {

// The fields of a clerk's work. They are the same in the player's file and in replies.
enum Field {
  id = 0,
  clerkId = 1,
  licenceNumber = 2,
  gold = 3,
  experience = 4,
  customers = 5,
  collected = 6,
  start = 7,
  paid = 8
};

// The places where the player collects the reward: gold at the furniture, experience from the clerk
constexpr int atFurniture = 0, fromClerk = 3;

/// The earliest time at which the game can report the work as finished. This is the case if no other clerk works, and
/// if the shop's decoration attracts as many customers as possible. Customers may come less often than at an earlier
/// level, at which the work may have begun, so the shortest interval of all levels up to now counts.
std::time_t endOf(const Player& player, const Json::Value& work) {
  constexpr float slowness = 1.3f;
  int soonest = 24 * 60 * 60;
  for (const TableRow& shop : player.tables.rows("popBase"))
    if (shop.number("level") <= player.level()) soonest = std::min(soonest, shop.number("respawn"));
  const auto aCustomer = static_cast<std::time_t>(static_cast<float>(soonest) * slowness);  // in whole seconds
  return timeIn(work[start].asString()) + aCustomer * work[customers].asInt();
}

Answer allWork(Player& player, const Json::Value&) { return {.data = player.file["work"]}; }

Json::Value& workOf(Player& player, const Json::Value& wanted) {
  for (Json::Value& work : player.file["work"])
    if (work[id].asInt64() == number(wanted)) return work;
  throw Refusal(Refusal::wrong, "there is no such work");
}

/// [player, clerk, licence, customers, beauty products, is hired for a time, bonus]
Answer giveWork(Player& player, const Json::Value& data) {
  const int who = smallNumber(data[1]), which = smallNumber(data[2]), units = smallNumber(data[3]);
  const TableRow& licence = player.tables.row("license", "LicenseNum", which);
  if (!player.owned("licences", which)) throw Refusal(Refusal::wrong, "nobody has learnt that here");
  const Json::Value& clerks = clerk::present(player);
  const auto someone =
      std::ranges::find_if(clerks, [&](const Json::Value& other) { return other[clerk::id].asInt() == who; });
  if (someone == clerks.end() || (*someone)[clerk::job].asInt() == without)
    throw Refusal(Refusal::wrong, "that clerk doesn't work");
  if (clerk::isBusy(player, who)) throw Refusal(Refusal::wrong, "that clerk is busy");

  // The price in beauty products depends on the number of customers.
  const std::vector<int> services = licence.numbers("ServiceArray"), supplies = licence.numbers("SupplyArray");
  const auto choice = static_cast<size_t>(std::ranges::find(services, units) - services.begin());
  if (choice >= supplies.size()) throw Refusal(Refusal::wrong, "not for so many customers");
  player.pay({Money::beautyMaterials, supplies[choice]});

  const TableRow* npc = player.tables.find("NPC", "npc_id", (*someone)[clerk::npc].asInt());
  const int bonus = npc && (*someone)[clerk::isLimited].asInt() ? npc->number("BonusValue") : 0;
  const Json::Value& work = clerk::begin(player, who, licence, units, bonus);
  return {.data = list(work[id], work[gold], work[experience], 0, supplies[choice], work[start]),
          .sdata = timeOf(player)};
}

/// [player, [[work, 0 at the furniture or 3 from the clerk]]]: Collects the gold or the experience. Once both are
/// collected, the work is removed.
Answer collect(Player& player, const Json::Value& data) {
  Json::Value& work = workOf(player, data[1][0][0]);
  const int where = smallNumber(data[1][0][1]);
  if ((where != atFurniture && where != fromClerk) || work[collected][where].asInt())
    throw Refusal(Refusal::wrong, "nothing is left there");
  if (!work[paid].asInt() && endOf(player, work) > player.now) throw Refusal(Refusal::wrong, "the work isn't done");
  const int64_t earned = where == atFurniture ? work[gold].asInt64() : 0;
  const int64_t learnt = where == fromClerk ? work[experience].asInt64() : 0;
  player.earn(Money::gold, earned);
  player.learn(learnt);
  work[collected][where] = 1;
  if (work[collected][atFurniture].asInt() && work[collected][fromClerk].asInt())
    removeWhere(player.file["work"], [key = work[id]](const Json::Value& other) { return other[id] == key; });
  return {.data = list(earned, learnt)};
}

/// [player, work, 1, price]: Finishes the work at once, for cash. Only the game knows how many customers are left, so
/// the server accepts its price if it is plausible.
Answer finishNow(Player& player, const Json::Value& data) {
  Json::Value& work = workOf(player, data[1]);
  const int price = smallNumber(data[3]);
  if (price < 1 || price > work[customers].asInt() / 10 + 1 || work[paid].asInt())
    throw Refusal(Refusal::wrong, "that is not its price");
  player.pay({Money::cash, price});
  work[paid] = 1;
  return {.data = list(work[id], 1, price)};
}

}  // namespace

/// A clerk is busy until the experience has been collected. Gold that is still at the furniture makes no difference.
bool clerk::isBusy(const Player& player, int id) {
  return std::ranges::any_of(player.file["work"], [&](const Json::Value& work) {
    return work[clerkId].asInt() == id && !work[collected][fromClerk].asInt();
  });
}

const Json::Value& clerk::begin(Player& player, int id, const TableRow& licence, int customers, int bonusPercent,
                                std::time_t secondsAgo) {
  const int64_t earned = int64_t{licence.number("Price")} * customers * (100 + bonusPercent) / 100;
  const int64_t learnt = int64_t{licence.number("EXP")} * customers;
  return player.file["work"].append(list(player.newKey(), id, licence.number("LicenseNum"), earned, learnt, customers,
                                         list(0, 0, 0, 0), stamp(player.now - secondsAgo), 0));
}

Modes workModes() {
  return {
      {"workset", giveWork},          {"worklistnew", allWork}, {"workcollect", collect},
      {"workdoneinstant", finishNow}, {"devaddbmitem", fine},
  };
}
