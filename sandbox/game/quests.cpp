#include "sandbox/game/Jobs.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"
#include "src/app/DailyBonus.h"

namespace {

// The elements of a quest in a request. Those without a name here are only stored for the game. A player has several
// quests at the same time, one in each slot. Quests that follow each other form a chain.
enum Field {
  slot = 0,
  chain = 1,           // the chain's number; 0 for a story
  questNumber = 2,     // the quest's place in its chain, from 1
  firstProgress = 4,   // the progress of the first goal
  secondProgress = 5,  // the progress of the second goal, if the quest has one
  isRewarded = 8,
  cashForGoal = 9,  // the price if the player now pays for completing a goal, otherwise 0; not stored
};

// What a reply says about a quest: whether it was only stored, or also finished and rewarded
constexpr int storedResult = -1, rewardedResult = 0;

/// Returns the table row of a quest. The first three slots and the slot for events have a table each. In all other
/// slots, the table depends on the chain.
const TableRow& findQuestRow(const Player& player, const Json::Value& quest) {
  constexpr int lastStorySlot = 3, eventSlot = 19, lastSlot = 21;
  const int slotNumber = toSmallNumber(quest[slot]);
  if (slotNumber < 1 || slotNumber > lastSlot) throw Refusal(Refusal::invalid, "no such quest slot");
  const std::string table = slotNumber <= lastStorySlot ? "story_quest" + std::to_string(slotNumber)
                            : slotNumber == eventSlot   ? "event_quest1"
                                                        : "story_quest" + std::to_string(toSmallNumber(quest[chain]));
  return player.tables.row(table, "story_no", toSmallNumber(quest[questNumber]));
}

void giveReward(Player& player, const TableRow& quest) {
  enum { gold = 0, experience = 1, cash = 2, furniture = 3, hearts = 4 };
  const int value = quest.number("reward_value");  // an amount, or the number of a piece of furniture
  switch (quest.number("reward_type")) {
    case gold: return player.earn(Money::gold, value);
    case experience: return player.addExperience(value);
    case cash: return player.earn(Money::cash, value);
    case furniture: return player.addOwned("furniture", value);
    case hearts: return player.earn(Money::hearts, value);
  }
}

/// Stores a quest's progress, takes the cash that the player pays for a goal, and gives the reward if the quest is
/// finished. Returns `storedResult` or `rewardedResult`.
int updateQuest(Player& player, const Json::Value& quest) {
  const TableRow& row = findQuestRow(player, quest);
  Json::Value& savedQuest = player.file["quests"][std::to_string(toSmallNumber(quest[slot]))];
  const bool isSameQuest =
      savedQuest.isArray() && savedQuest[chain] == quest[chain] && savedQuest[questNumber] == quest[questNumber];
  if (isSameQuest && savedQuest[isRewarded].asInt()) throw Refusal(Refusal::invalid, "the quest is finished already");
  if (const int price = toSmallNumber(quest[cashForGoal])) {
    if (price != row.number("story_quest01_cash") && price != row.number("story_quest02_cash"))
      throw Refusal(Refusal::invalid, "the price is wrong");
    // The request contains the progress after the payment. If it was the same before, there is nothing to pay for.
    if (isSameQuest && savedQuest[firstProgress] == quest[firstProgress] &&
        savedQuest[secondProgress] == quest[secondProgress])
      throw Refusal(Refusal::invalid, "the goal is reached already");
    player.pay({Money::cash, price});
  }
  savedQuest = list();
  for (int field = slot; field <= isRewarded; ++field) savedQuest.append(toSmallNumber(quest[field]));
  if (!savedQuest[isRewarded].asInt()) return storedResult;
  giveReward(player, row);
  return rewardedResult;
}

Json::Value rewardTotals(const Player& player) { return player.totals({"gold", "cash", "level", "exp", "heart"}); }

ReplyContent listQuests(Player& player, const Json::Value&) {
  Json::Value all = list();
  for (const Json::Value& quest : player.file["quests"]) all.append(quest);
  return {.data = all};
}

/// [player, quest]: Updates one quest. The enum Field above lists the elements of `quest`.
ReplyContent updateOneQuest(Player& player, const Json::Value& data) {
  const int result = updateQuest(player, data[1]);
  if (result == rewardedResult) return {.data = list(result), .sdata = rewardTotals(player)};
  const bool wasPaid = toSmallNumber(data[1][cashForGoal]) > 0;
  return {.data = list(result), .sdata = wasPaid ? player.totals({"cash"}) : Json::Value()};
}

/// [player, list of quests]: Updates several quests.
ReplyContent updateSeveralQuests(Player& player, const Json::Value& data) {
  Json::Value results = list();
  bool isAnyRewarded = false;
  for (const Json::Value& quest : data[1]) {
    const int result = updateQuest(player, quest);
    isAnyRewarded |= result == rewardedResult;
    results.append(list(quest[slot], 0, 0, result, 0));  // the game only reads the slot and the result
  }
  // The game needs new totals only if there was a reward.
  return {.data = results, .sdata = isAnyRewarded ? rewardTotals(player) : Json::Value()};
}

constexpr int secondsPerDay = 24 * 60 * 60;

/// Records that the player has played today. Returns [days, isTaken]: on how many days in a row the player has
/// played, and 1 if the player has already taken today's bonus.
ReplyContent recordDailyVisit(Player& player, const Json::Value&) {
  Json::Value& visits = player.file["visits"];
  const std::string today = dayStamp(player.now);
  if (visits["last"] != today) {
    addMissingJobRequests(player);
    const std::time_t noon = parseTimeStamp(today + "120000");  // because days can have 23 or 25 hours
    const bool playedYesterday = visits["last"] == dayStamp(noon - secondsPerDay);
    visits["days"] = playedYesterday ? visits["days"].asInt() + 1 : 1;
    visits["last"] = today;
    visits["isTaken"] = 0;
  }
  return {.data = list(visits["days"], visits["isTaken"])};
}

/// Gives the player today's bonus. Returns two rewards, each as three numbers: kind, 0 and amount.
ReplyContent takeDailyBonus(Player& player, const Json::Value& data) {
  constexpr int goldKind = 1, cashKind = 4, beautyProductsKind = 5;
  const DailyBonus& bonus = dailyBonus(recordDailyVisit(player, data).data[0].asInt());
  Json::Value& isTaken = player.file["visits"]["isTaken"];
  if (isTaken.asInt()) throw Refusal(Refusal::invalid, "this was given already today");
  isTaken = 1;
  player.earn(bonus.money, bonus.amount);
  player.earn(Money::beautyProducts, bonus.beautyProducts);
  const int kind = bonus.money == Money::cash ? cashKind : goldKind;
  return {.data = list(kind, 0, bonus.amount, beautyProductsKind, 0, bonus.beautyProducts)};
}

}  // namespace

RequestHandlers questHandlers() {
  return {
      {"qstatus", listQuests},        {"qupdate", updateOneQuest},        {"qupdatem", updateSeveralQuests},
      {"dailycnt", recordDailyVisit}, {"rewarddailynew", takeDailyBonus},
  };
}
