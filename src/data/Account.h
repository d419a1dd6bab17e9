#pragma once

#include <atomic>
#include <cstdint>
#include <string>

/// The account that is signed in. The platform layer fills it in.
struct Account {
  static Account& current();

  std::atomic<int64_t> memberNo = 0;  // any thread may read it
  std::string userId;                 // identifies the account to the game server
  std::string nickname;
};
