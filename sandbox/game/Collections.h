#pragma once

struct Player;

// During a collection event, players collect things and exchange them for furniture.

/// The number of the collection whose things a player gets for visiting friends. It is in the reply to a visit,
/// because the game has its own count of these things and has to add the new ones there, too.
inline constexpr int friendsCollection = 13;

/// Gives the player `count` things for each collection event that is running today.
void addCollectionThings(Player& player, int count);
