#pragma once

#include <algorithm>
#include <array>

#include "src/app/Money.h"

/// The bonus that the player gets for one day. It grows as long as he plays every day.
struct DailyBonus {
  Money money;
  int amount;  // of gold or cash
  int beautyProducts;
};

/// The bonuses for the first seven days in a row.
inline constexpr std::array<DailyBonus, 7> dailyBonuses{{{Money::gold, 100, 10},
                                                         {Money::gold, 500, 20},
                                                         {Money::gold, 1500, 30},
                                                         {Money::gold, 3000, 40},
                                                         {Money::gold, 5000, 50},
                                                         {Money::cash, 1, 100},
                                                         {Money::cash, 3, 200}}};

/// Returns the bonus for a day. `day` counts the days in a row on which the player has played. The first is day 1.
/// After day 7, the player gets the bonus of day 7 every day.
constexpr const DailyBonus& dailyBonus(int day) {
  return dailyBonuses[std::clamp<int>(day, 1, dailyBonuses.size()) - 1];
}
