#pragma once

/// Begins a new day for a player who hasn't restarted the game, for example because he plays past midnight. He gets
/// what comes once a day: the daily bonus with the offers after it, and the gold key. He can thank friends who have
/// helped him, and can visit friends, help them and write to them again.
void beginDay();
