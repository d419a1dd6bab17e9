#include "src/data/applyTotals.h"

#include <algorithm>
#include <stdexcept>
#include <tuple>
#include <utility>
#include <vector>

#include "src/data/ZupGameData.h"

namespace {

/// How a total is read and stored. `key` is its name in the reply, and `set` stores it in the player's data.
struct TotalField {
  const char* key;
  void (*set)(int64_t value);
};

const TotalField& fieldOf(Total total) {
  static constexpr TotalField fields[] = {
      {"gold", [](int64_t value) { player().setGold(value); }},
      {"cash", [](int64_t value) { player().setCash(static_cast<int>(value)); }},
      {"exp", [](int64_t value) { player().experience = static_cast<int>(value); }},
      {"heart", [](int64_t value) { player().hearts = static_cast<int>(value); }},
      {"bmitem_qty", [](int64_t value) { player().setM_BMP(static_cast<int>(value)); }},
      {"level", [](int64_t value) { player().setM_level(static_cast<int>(value)); }},
  };
  return fields[static_cast<size_t>(total)];
}

/// Adds what the player has earned since the last save, because the server's total doesn't include it.
void addUnsaved(Total total) {
  // The indices in PlayerRecord::Amounts
  enum Amount : size_t { gold, experience, beautyProducts, hearts };
  const auto unsaved = [&activity = player().activity](Amount amount) {
    return activity.earned[amount] + activity.save.amounts[amount];  // the second part is being saved now
  };
  switch (total) {
    case Total::gold: return player().addGold(unsaved(gold));
    case Total::experience: return player().addEXP(unsaved(experience));
    case Total::beautyProducts: return player().addM_BMP(unsaved(beautyProducts));
    case Total::hearts: return player().addHearts(unsaved(hearts));
    default: return;
  }
}

/// Returns a total as a number. The result is below 0 if the total is missing or isn't a number.
int64_t readNumber(Total total, const Reply& value) {
  if (!value.isNumber()) return -1;
  const int64_t number = value.asInt64();
  if (total != Total::gold && !std::in_range<int>(number)) throw std::range_error("a total is too large");
  return number;
}

/// Takes over the totals that `readTotal` returns. All of them are read before anything changes, so that a damaged
/// reply has no effect. Returns whether the level has risen.
template <class ReadTotal>
bool apply(std::initializer_list<Total> wanted, ReadTotal readTotal) {
  std::vector<std::pair<Total, int64_t>> totals;
  const bool isSaveInDoubt = player().activity.save.isInDoubt();
  for (const Total total : wanted) {
    const int64_t value = readTotal(total);
    // A save is in doubt if the game doesn't know whether the server has received it. If it has, these totals already
    // include the earnings, and addUnsaved() adds them a second time. The next totals correct the gold and so on. But
    // a level never falls again, so experience and level aren't taken over now.
    const bool canRaiseLevel = total == Total::experience || total == Total::level;
    if (value >= 0 && !(isSaveInDoubt && canRaiseLevel)) totals.emplace_back(total, value);
  }
  if (totals.empty()) return false;
  FlyingRewards::current().addAllToTotals();
  const std::pair oldLevelAndExperience(player().level, player().experience);
  for (const auto& [total, value] : totals) fieldOf(total).set(value);
  for (const auto& [total, value] : totals) addUnsaved(total);
  // The level never falls. The experience is counted from the beginning of a level, so both old values are kept
  // together.
  if (player().level < oldLevelAndExperience.first)
    std::tie(player().level, player().experience) = oldLevelAndExperience;
  return player().level > oldLevelAndExperience.first;
}

}  // namespace

bool hasTotals(const Reply& sdata, std::initializer_list<Total> wanted) {
  return std::ranges::all_of(wanted, [&](Total total) { return readNumber(total, sdata[fieldOf(total).key]) >= 0; });
}

bool applyTotals(const Reply& sdata, std::initializer_list<Total> wanted) {
  return apply(wanted, [&](Total total) { return readNumber(total, sdata[fieldOf(total).key]); });
}

bool applyTotalsOrZero(const Reply& sdata, std::initializer_list<Total> wanted) {
  return apply(wanted, [&](Total total) {
    const Reply value = sdata[fieldOf(total).key];
    return value.isMissing() ? 0 : readNumber(total, value);
  });
}

bool applyListedTotals(const Reply& list, std::initializer_list<Total> order, size_t firstIndex) {
  return apply(order, [&, next = firstIndex](Total total) mutable { return readNumber(total, list.at(next++)); });
}
