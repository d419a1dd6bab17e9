#pragma once

struct Player;

// Collection events take place on some days of the year. Players then collect things and exchange them for furniture.

/// The number of the collection whose things a player gets for visiting friends. The reply to a visit contains it,
/// because the game also counts these things itself.
inline constexpr int friendsCollection = 13;

/// Gives the player `count` things for each collection event that is running today.
void addCollectionThings(Player& player, int count);
