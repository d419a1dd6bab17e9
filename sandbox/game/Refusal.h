#pragma once

#include <stdexcept>
#include <string>

/// Throw this to refuse a request. `code` tells the game why, and the reason is printed for developers. Everything
/// that the request has changed so far is undone.
struct Refusal : std::runtime_error {
  enum Code {
    invalid = 1,  // for example if something doesn't exist, or if it is too early
    notEnoughMoney = 2,
    noShop = 5,
    playsElsewhere = 6,        // the player has entered the game on another device
    friendDeletedToday = 119,  // a friend whom the player has deleted today can't be added again
    noPrizeLeft = 172,         // the player already owns everything that the mystery box could contain
    hasLeftGame = 181,         // the player has left the game, and can come back
    couponUsed = 191,
    couponUnknown = 194,
  };

  Refusal(int code, const std::string& reason) : std::runtime_error(reason), code(code) {}

  int code;
};
