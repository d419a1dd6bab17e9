#pragma once

/// Begins a new day while the game is running, for example when somebody plays past midnight. The player gets the
/// daily bonus and the gold key for mystery boxes. What is limited to once a day is possible again, such as helping
/// friends and writing to them.
void beginDay();
