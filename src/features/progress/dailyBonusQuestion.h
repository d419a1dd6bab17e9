#pragma once

/// What the player gets on the given day of coming back, from 1 on, to be taken.
void offerDailyBonus(int day);
