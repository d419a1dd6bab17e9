#pragma once

struct Player;

/// The number of the collection whose things a player gets for visiting friends. The game adds these to its own count
/// when it gets the reply.
inline constexpr int friendsCollection = 13;

/// Gives the player `count` things of each collection that is running today.
void addCollectionThings(Player& player, int count);
