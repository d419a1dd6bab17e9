#include <algorithm>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"

namespace {

// Work stands in the file as the game is told of it.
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

// What is collected of it, and where
constexpr int atFurniture = 0, fromClerk = 3;

/// The soonest the game can call it done: when nobody else works, and no decoration is missing that brings customers.
/// On some levels they come less often than on the one before, from which the work may be.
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

/// [player, clerk, licence, customers, materials, is hired for a time, bonus]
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

  // So many customers cost so many materials.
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

/// [player, [[work, 0 at the furniture or 3 from the clerk]]]: each once, then the work is over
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

/// [player, work, 1, price]: only the game knows how many customers are left, so its price holds within reason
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

/// Until he has told what he learnt. The gold may lie at the furniture for as long as it likes.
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
