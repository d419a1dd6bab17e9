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

  int64_t memberNumber;
  int userId;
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
  int daysAway = 0;
  /// Whether they became friends in another game. Secret guest book entries can only be written to such friends.
  bool cameFromOtherGame = false;
};

/// All neighbours. The first one is the game's guide, who is a friend of every player.
std::span<const Neighbour> neighbours();
/// These search by member number or by user id. They return null if there is no such neighbour.
const Neighbour* neighbourOfMember(int64_t member);
const Neighbour* neighbourOfUser(int user);

/// Whether the player has saved the delivery for this neighbour's cabinet today.
bool isDeliveryRestored(const Neighbour& neighbour, const Player& player);
/// The address of a member's photo. Empty for friends that are built into the game, because the game has their
/// photos.
std::string photoAddressOf(int64_t member, const Player& asker);

/// The neighbour's shop in the form of a reply to "finit".
Json::Value shopOf(const Neighbour& neighbour, const Player& visitor);
