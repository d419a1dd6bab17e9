#pragma once

/// Begins a new day while the game is running, for example when somebody plays past midnight. The player gets the
/// daily bonus, the offers after it, and the gold key for mystery boxes. The player can also visit, help and write to
/// friends again, and thank those who have helped.
void beginDay();
