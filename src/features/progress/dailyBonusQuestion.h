#pragma once

/// What the player gets on the given day of coming back, 1 to 7, to be taken.
void offerDailyBonus(int day);
