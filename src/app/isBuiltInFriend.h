#pragma once

#include <cstdint>

/// Whether a friend is one of the invented people who are part of the game, not a real player. They have small
/// numbers, both as members of the messenger and as users of the game. The player can't write to them or end the
/// friendship.
constexpr bool isBuiltInFriend(int64_t memberOrUserNumber) {
  constexpr int64_t largestBuiltInNumber = 1000;
  return memberOrUserNumber <= largestBuiltInNumber;
}
