#pragma once

#include <json/json.h>

#include <cstdint>
#include <span>

struct Player;

/// The other players of the sandbox. What passes between them and a player stands in his file.
struct Neighbour {
  enum At { start, asks, isRecommended };

  int64_t member;
  int user;
  const char* name;
  int level;
  int sex;  // 0 women's, 1 men's
  int shopSize;
  const char* greeting;
  /// How the player gets to know him: a friend from the start, by a request, or among the recommended.
  At met;
};

/// The first is the game's guide, who is everybody's friend.
std::span<const Neighbour> neighbours();
/// By member number or user id; null when it is nobody's.
const Neighbour* neighbourOfMember(int64_t member);
const Neighbour* neighbourOfUser(int user);

/// His shop as "finit" shows it.
Json::Value shopOf(const Neighbour& neighbour, const Player& visitor);
