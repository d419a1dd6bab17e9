#pragma once

/// Shows the bonus for a day, and lets the player collect it. `day` counts the days without a break, from 1.
void offerDailyBonus(int day);
