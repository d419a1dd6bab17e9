#include "src/data/applyTotals.h"

#include <algorithm>
#include <stdexcept>
#include <tuple>
#include <utility>
#include <vector>

#include "src/data/ZupGameData.h"

namespace {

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

/// Adds what was earned but isn't saved yet, because the server's total doesn't include it.
void addUnsaved(Total total) {
  enum Amount : size_t { gold, experience, beautyProducts, hearts };  // the order in PlayerRecord::Amounts
  const auto unsaved = [&activity = player().activity](Amount amount) {
    return activity.earned[amount] + activity.save.amounts[amount];
  };
  switch (total) {
    case Total::gold: return player().addGold(unsaved(gold));
    case Total::experience: return player().addEXP(unsaved(experience));
    case Total::beautyProducts: return player().addM_BMP(unsaved(beautyProducts));
    case Total::hearts: return player().addHearts(unsaved(hearts));
    default: return;
  }
}

/// Returns a number below 0 if the total is missing or isn't a number.
int64_t readNumber(Total total, const Reply& value) {
  if (!value.isNumber()) return -1;
  const int64_t number = value.asInt64();
  if (total != Total::gold && !std::in_range<int>(number)) throw std::range_error("a total is too large");
  return number;
}

/// Reads all totals before it changes anything, so that a damaged reply has no effect.
template <class ReadTotal>
bool apply(std::initializer_list<Total> wanted, ReadTotal readTotal) {
  std::vector<std::pair<Total, int64_t>> totals;
  const bool isInDoubt = player().activity.save.isInDoubt();
  for (const Total total : wanted) {
    const int64_t value = readTotal(total);
    // While a save is in doubt, its gains may count twice. Later totals correct that, but a level is never taken
    // back. So experience and level aren't taken over now.
    const bool canRaiseLevel = total == Total::experience || total == Total::level;
    if (value >= 0 && !(isInDoubt && canRaiseLevel)) totals.emplace_back(total, value);
  }
  if (totals.empty()) return false;
  FlyingRewards::current().addAllToTotals();
  const std::pair before(player().level, player().experience);
  for (const auto& [total, value] : totals) fieldOf(total).set(value);
  for (const auto& [total, value] : totals) addUnsaved(total);
  // The level never falls. Experience belongs to a level, so the old value is kept with it.
  if (player().level < before.first) std::tie(player().level, player().experience) = before;
  return player().level > before.first;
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

bool applyListedTotals(const Reply& list, std::initializer_list<Total> order, size_t first) {
  return apply(order, [&, next = first](Total total) mutable { return readNumber(total, list.at(next++)); });
}
