#pragma once

struct Player;

/// Call this when a player enters the shop. If the server's clock was ahead for a while and has been corrected, some
/// waiting times end far in the future, and some things that have happened seem to lie in the future. This limits
/// each waiting time to what its table says, and changes such times of past events to now.
void limitEndTimes(Player& player);
