#pragma once

/// Begins a new day while the game is running, for example when somebody plays past midnight. The player gets what
/// comes once a day: the daily bonus with the offers after it, and the gold key for mystery boxes. The player can
/// also thank friends for their help, and can visit friends, help them and write to them again.
void beginDay();
