#pragma once

#include <atomic>
#include <cstdint>
#include <string>

/// Who is signed in. The platform fills it in; the game server knows him by it.
struct Account {
  static Account& current();

  std::atomic<int64_t> memberNo = 0;  // any thread may read it
  std::string userId;                 // how the game server knows the account
  std::string nickname;
};
