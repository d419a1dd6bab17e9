#pragma once

#include <json/json.h>

#include <cstdint>
#include <span>
#include <string>

struct Player;

/// A simulated player. Neighbours take the place of other people who play the game. What happens between them and a
/// real player is kept in the real player's file.
struct Neighbour {
  enum FirstContact { friendFromStart, asksForFriendship, recommended, recommendedOrFriend, foundByNickname };

  int64_t memberNumber;  // identifies a person in the messenger
  int userId;            // identifies a player on this server
  const char* name;
  int level;
  int age;
  int sex;  // 0 women, 1 men
  const char* greeting;
  /// How the player meets the neighbour. `friendFromStart`: they are friends from the beginning. `asksForFriendship`:
  /// the neighbour sends a friend request. `recommended`: the game recommends the neighbour. `recommendedOrFriend`:
  /// the same, but players who start at the neighbour's level or above are friends already. `foundByNickname`: the
  /// player has to search for the nickname.
  FirstContact firstContact;
  int daysAway = 0;  // since the neighbour last played
  /// Whether the two became friends in another game. Secret entries in the guest book can only be written to such
  /// friends.
  bool cameFromOtherGame = false;
};

/// All neighbours. The first one is the game's guide, who is a friend of every player.
std::span<const Neighbour> neighbours();
/// These search by member number or by user id. They return null if there is no such neighbour.
const Neighbour* findNeighbourByMember(int64_t member);
const Neighbour* findNeighbourByUser(int user);

/// Whether the player has saved the neighbour's delivery today. The neighbour never collects beauty products in time,
/// so they are sent back, and a visitor can have them delivered again.
bool isDeliverySaved(const Neighbour& neighbour, const Player& player);
/// The address of a member's photo, for a reply to `asker`. Empty for friends that are built into the game, because
/// the game has their photos.
std::string photoAddressOf(int64_t member, const Player& asker);

/// Returns the neighbour's shop as the data of a reply to the mode "finit", with which a player visits a shop.
Json::Value createNeighbourShop(const Neighbour& neighbour, const Player& visitor);
