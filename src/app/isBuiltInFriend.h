#pragma once

#include <cstdint>

/// Whether a member or user is one of the friends who are part of the game. They have small numbers. The player can't
/// write to them or end the friendship.
constexpr bool isBuiltInFriend(int64_t number) {
  constexpr int64_t largestBuiltInNumber = 1000;
  return number <= largestBuiltInNumber;
}
