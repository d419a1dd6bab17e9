#pragma once

#include <cstdint>

/// Whether a friend is built into the game and not a real player. Such friends have small numbers, both in the
/// messenger and as users of the game. The player can't write to them or end the friendship.
constexpr bool isBuiltInFriend(int64_t memberOrUserNumber) {
  constexpr int64_t largestBuiltInNumber = 1000;
  return memberOrUserNumber <= largestBuiltInNumber;
}
