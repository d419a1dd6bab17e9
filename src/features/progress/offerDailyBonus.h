#pragma once

/// Shows today's bonus, and lets the player collect it. `daysInARow` says on how many days the player has come
/// without a break, including today.
void offerDailyBonus(int daysInARow);
