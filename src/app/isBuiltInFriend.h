#pragma once

#include <cstdint>

/// Members and users with small numbers come with the game: nobody writes to them, or parts from them.
constexpr bool isBuiltInFriend(int64_t number) { return number <= 1000; }
