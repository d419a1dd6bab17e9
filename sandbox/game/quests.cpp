#include "sandbox/game/Jobs.h"
#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"
#include "src/app/DailyBonus.h"

namespace {

// The fields of a quest in a request. `cash` is a price that is paid once, so the player's file doesn't contain it.
enum Field { slot = 0, chain = 1, story = 2, first = 4, second = 5, rewarded = 8, cash = 9 };

// The results that the game understands
constexpr int isStored = -1, isRewarded = 0;

const TableRow& rowOf(const Player& player, const Json::Value& quest) {
  const int where = smallNumber(quest[slot]);
  if (where < 1 || where > 21) throw Refusal(Refusal::wrong, "no such quest slot");
  const std::string table = where <= 3    ? "story_quest" + std::to_string(where)
                            : where == 19 ? "event_quest1"
                                          : "story_quest" + std::to_string(smallNumber(quest[chain]));
  return player.tables.row(table, "story_no", smallNumber(quest[story]));
}

void reward(Player& player, const TableRow& quest) {
  enum { gold = 0, experience = 1, cash = 2, furniture = 3, hearts = 4 };
  const int value = quest.number("reward_value");
  switch (quest.number("reward_type")) {
    case gold: return player.earn(Money::gold, value);
    case experience: return player.learn(value);
    case cash: return player.earn(Money::cash, value);
    case furniture: return player.add("furniture", value);
    case hearts: return player.earn(Money::hearts, value);
  }
}

int update(Player& player, const Json::Value& quest) {
  const TableRow& row = rowOf(player, quest);
  Json::Value& kept = player.file["quests"][std::to_string(smallNumber(quest[slot]))];
  const bool isTheSame = kept.isArray() && kept[chain] == quest[chain] && kept[story] == quest[story];
  if (isTheSame && kept[rewarded].asInt()) throw Refusal(Refusal::wrong, "that quest is over");
  if (const int price = smallNumber(quest[cash])) {
    if (price != row.number("story_quest01_cash") && price != row.number("story_quest02_cash"))
      throw Refusal(Refusal::wrong, "that is not its price");
    if (isTheSame && kept[first] == quest[first] && kept[second] == quest[second])
      throw Refusal(Refusal::wrong, "that goal is reached");
    player.pay({Money::cash, price});
  }
  kept = list();
  for (int field = slot; field <= rewarded; ++field) kept.append(smallNumber(quest[field]));
  if (!kept[rewarded].asInt()) return isStored;
  reward(player, row);
  return isRewarded;
}

Json::Value rewardTotals(const Player& player) { return player.totals({"gold", "cash", "level", "exp", "heart"}); }

Answer quests(Player& player, const Json::Value&) {
  Json::Value all = list();
  for (const Json::Value& quest : player.file["quests"]) all.append(quest);
  return {.data = all};
}

/// [player, quest]
Answer updateOne(Player& player, const Json::Value& data) {
  const int result = update(player, data[1]);
  if (result == isRewarded) return {.data = list(result), .sdata = rewardTotals(player)};
  const bool wasPaid = smallNumber(data[1][cash]) > 0;
  return {.data = list(result), .sdata = wasPaid ? player.totals({"cash"}) : Json::Value()};
}

/// [player, [quest]]
Answer updateMany(Player& player, const Json::Value& data) {
  Json::Value results = list();
  bool isAnyRewarded = false;
  for (const Json::Value& quest : data[1]) {
    const int result = update(player, quest);
    isAnyRewarded |= result == isRewarded;
    results.append(list(quest[slot], 0, 0, result, 0));
  }
  // Totals are only sent if there was a reward. When the game gets them, it forgets the gains that it hasn't saved
  // yet.
  return {.data = results, .sdata = isAnyRewarded ? rewardTotals(player) : Json::Value()};
}

constexpr int aDay = 24 * 60 * 60;

/// Returns on how many days in a row the player has come, and whether today's present has been taken.
Answer days(Player& player, const Json::Value&) {
  Json::Value& visits = player.file["visits"];
  const std::string today = day(player.now);
  if (visits["last"] != today) {
    if (visits.isMember("last")) addMissingJobRequests(player);  // for players who are still playing after midnight
    const std::time_t noon = timeIn(today + "120000");           // at noon, because days can have 23 or 25 hours
    const bool cameYesterday = visits["last"] == day(noon - aDay);
    visits["days"] = cameYesterday ? visits["days"].asInt() + 1 : 1;
    visits["last"] = today;
    visits["isTaken"] = 0;
  }
  return {.data = list(visits["days"], visits["isTaken"])};
}

Answer dailyPresent(Player& player, const Json::Value& data) {
  constexpr int gold = 1, cash = 4, materials = 5;
  const DailyBonus& bonus = dailyBonus(days(player, data).data[0].asInt());
  Json::Value& isTaken = player.file["visits"]["isTaken"];
  if (isTaken.asInt()) throw Refusal(Refusal::wrong, "only once a day");
  isTaken = 1;
  player.earn(bonus.money, bonus.amount);
  player.earn(Money::beautyMaterials, bonus.beautyMaterials);
  const int kind = bonus.money == Money::cash ? cash : gold;
  return {.data = list(kind, 0, bonus.amount, materials, 0, bonus.beautyMaterials)};
}

}  // namespace

Modes questModes() {
  return {
      {"qstatus", quests}, {"qupdate", updateOne},           {"qupdatem", updateMany},
      {"dailycnt", days},  {"rewarddailynew", dailyPresent},
  };
}
