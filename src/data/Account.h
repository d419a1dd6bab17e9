#pragma once

#include <atomic>
#include <cstdint>
#include <string>

/// The account of the player who is signed in. The platform layer fills it in.
struct Account {
  static Account& current();

  std::atomic<int64_t> memberNo = 0;  // identifies the player in the messenger; any thread may read it
  std::string userId;                 // `memberNo` as text; player().userId() is another number
  std::string nickname;
};
