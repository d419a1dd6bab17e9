#pragma once

struct Player;

/// Call this when a player enters the shop. If the clock was ahead for a while, some waiting times may end far in the
/// future, and some events seem to be still to come. This limits each waiting time to what its table says, and moves
/// past events back to now.
void limitEndTimes(Player& player);
