#pragma once

/// Shows today's bonus, and lets the player collect it. `day` is the number of days in a row on which the player has
/// come, from 1.
void offerDailyBonus(int day);
