#pragma once

struct Player;

// Collection events take place on some days of the year. Players then collect things and exchange them for furniture.

/// The number of the only collection that the reply to a visit contains. The game adds the things that the player has
/// found to this collection itself. The server counts the things of all collections.
inline constexpr int friendsCollection = 13;

/// Gives the player `count` things for each collection event that is running today.
void addCollectionThings(Player& player, int count);
