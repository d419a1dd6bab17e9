#include <algorithm>
#include <cstdlib>
#include <stdexcept>
#include <string>

#include "content/publish/Validation.h"
#include "src/data/quests/QuestData.h"

namespace {

int numberIn(const std::string& text) { return std::atoi(text.c_str()); }

/// Checks that a piece of furniture which is for sale has exactly one price, in the currency of its Price_type. With
/// several prices, the game would show one and take another. Without any, it couldn't be bought.
void expectOnePrice(Row piece) {
  const bool isForSale = numberIn(piece["view"]) == 0;
  const std::string prices[] = {"Price", "Price_cash", "heart"};  // for the types 1, 2 and 3
  for (int type = 1; const std::string& price : prices) {
    const bool isMeant = piece["Price_type"] == std::to_string(type++), isThere = numberIn(piece[price]) > 0;
    if (isForSale && isMeant != isThere)
      throw std::runtime_error("ShopItems: " + piece["ObjectNum"] +
                               " needs the price of its Price_type and no other");
  }
}

void expectItsPicture(Row garment) {
  if (!garment["ItemName"].ends_with("_" + garment["Type"]))
    throw std::runtime_error("CharacItems: " + garment["ItemName"] + " doesn't end with its Type " + garment["Type"]);
}

void expectAllOfEachReward(Row collection) {
  const auto rewardsIn = [&](const char* key) { return std::ranges::count(collection[key], ','); };
  for (const char* key : {"rewardname", "rewardvalue", "cash", "pop"})
    if (collection.contains(key) && rewardsIn(key) != rewardsIn("reward"))
      throw std::runtime_error("collect: each reward of " + collection["num"] + " needs its " + key);
}

/// Checks the first and the last day of a period. Days are written as YYMMDD, or as MMDD if the period comes every
/// year. Such a period may include New Year.
void expectDays(const std::string& table, Row row, bool mayComeEveryYear) {
  constexpr int firstDay = 101, lastOfAYear = 9999, last = 999999;
  const int start = numberIn(row["start"]), end = numberIn(row["end"]);
  const bool isEveryYear = std::max(start, end) <= lastOfAYear;
  const bool isSound = isEveryYear ? mayComeEveryYear && std::min(start, end) >= firstDay
                                   : start > lastOfAYear && start <= end && end <= last;
  if (!isSound)
    throw std::runtime_error(table + ": from " + row["start"] + " to " + row["end"] + "? Days are YYMMDD" +
                             (mayComeEveryYear ? ", or MMDD every year" : "") + ", the first before the last");
}

void expectGoals(const std::string& table, Row quest) {
  for (const std::string goal : {"story_quest01", "story_quest02"}) {
    const std::string kind = quest[goal + "_kind"];
    const bool isThere = !kind.empty() && kind != "-1";
    if (isThere && (numberIn(kind) >= QuestKind::end || quest[goal + "_value"].empty()))
      throw std::runtime_error(table + ": quest " + quest["story_no"] + " needs a " + goal +
                               "_value, and a _kind below " + std::to_string(QuestKind::end));
  }
}

}  // namespace

void validateRows(const Tables& tables) {
  for (const Row& piece : tables.at("ShopItems")) expectOnePrice(piece);
  for (const Row& garment : tables.at("CharacItems")) expectItsPicture(garment);
  for (const Row& collection : tables.at("collect")) {
    expectAllOfEachReward(collection);
    expectDays("collect", collection, true);
  }
  for (const Row& notice : tables.at("notice")) expectDays("notice", notice, false);
  for (const auto& [table, rows] : tables)
    for (const Row& quest : rows) expectGoals(table, quest);
}
