#pragma once

struct Player;

/// A clock that was ahead for a while has put ends where nobody can wait for them. From now on nothing takes longer
/// than its table says, and nothing has happened later than now.
void bringNearer(Player& player);
