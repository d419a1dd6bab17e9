#pragma once

#include <json/json.h>

#include <cstdint>
#include <span>
#include <string>

struct Player;

/// The other players of the sandbox. What passes between them and a player stands in his file.
struct Neighbour {
  enum At { start, asks, isRecommended, isLater, isUnknown };

  int64_t member;
  int user;
  const char* name;
  int level;
  int age;
  int sex;  // 0 women's, 1 men's
  const char* greeting;
  /// How the player gets to know him: a friend from the start, by a request, or among the recommended. Some are
  /// recommended once those are friends already; whoever starts on their level knows them by then. Others have to be
  /// looked for.
  At met;
  int daysAway = 0;
  /// Another game has made them friends. Only to such a friend the player may write in secret.
  bool cameFromOtherGame = false;
};

/// The first is the game's guide, who is everybody's friend.
std::span<const Neighbour> neighbours();
/// By member number or user id; null when it is nobody's.
const Neighbour* neighbourOfMember(int64_t member);
const Neighbour* neighbourOfUser(int user);

/// Whether the player has brought back today what his cabinet had sent away.
bool isRevived(const Neighbour& neighbour, const Player& player);
/// The address of somebody's photo; empty for those who come with the game, since it has theirs.
std::string photoOf(int64_t member, const Player& asker);

/// His shop as "finit" shows it.
Json::Value shopOf(const Neighbour& neighbour, const Player& visitor);
