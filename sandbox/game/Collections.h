#pragma once

struct Player;

/// Visits bring things of this collection, and the game counts those by itself.
inline constexpr int friendsCollection = 13;

/// The player comes upon so many things of each collection that runs today.
void findThings(Player& player, int count);
