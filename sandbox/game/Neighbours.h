#pragma once

#include <json/json.h>

#include <cstdint>
#include <span>
#include <string>

struct Player;

/// A simulated player. Neighbours are the friends and visitors of the real players. What happens between a neighbour
/// and a real player is kept in the real player's file.
struct Neighbour {
  /// How a new player meets the neighbour.
  enum FirstContact {
    friendFromStart,    // they are friends from the beginning
    asksForFriendship,  // the neighbour sends a friend request
    recommended,        // the game recommends the neighbour
    // Players who begin at the neighbour's level or above are friends with the neighbour from the start. To all other
    // players, the game recommends the neighbour.
    recommendedOrFriend,
    foundByNickname,  // the player finds the neighbour by the nickname or in the messenger
  };

  int64_t memberNumber;  // identifies a person in the messenger
  int userId;            // identifies a player on this server
  const char* name;
  int level;
  int age;
  int sex;  // 0 women, 1 men
  const char* greeting;
  FirstContact firstContact;
  int daysAway = 0;  // the number of days since the neighbour last played
  /// Whether the neighbour and the player became friends in another game. The player can write secret entries only in
  /// the guest books of such friends.
  bool cameFromOtherGame = false;
};

/// All neighbours. The first one is the game's guide, who is a friend of every player.
std::span<const Neighbour> neighbours();
/// These return the neighbour with this member number or user id, or null if there is none.
const Neighbour* findNeighbourByMember(int64_t memberNumber);
const Neighbour* findNeighbourByUser(int userId);

/// Whether the player has saved the neighbour's delivery today. Neighbours never collect their beauty products in
/// time, so the products are sent back. A visitor can save them, so that they are delivered again.
bool isDeliverySaved(const Neighbour& neighbour, const Player& player);
/// Returns the web address of a member's photo. It is empty for the friends that are built into the game, because the
/// game contains their photos. `asker` is the player who gets the address.
std::string photoAddressOf(int64_t memberNumber, const Player& asker);

/// Returns the neighbour's shop as "data" for the reply to "finit". The game sends this request when a player visits
/// a shop.
Json::Value createNeighbourShop(const Neighbour& neighbour, const Player& visitor);
