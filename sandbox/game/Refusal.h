#pragma once

#include <stdexcept>
#include <string>

/// An exception that refuses a request. Everything that the request has changed so far is undone. `code` tells the
/// game why, and `reason` is printed for developers.
struct Refusal : std::runtime_error {
  enum Code {
    invalid = 1,  // for all reasons without a code of their own, such as a wrong number
    notEnoughMoney = 2,
    noShop = 5,                // the player hasn't created a shop yet
    playsElsewhere = 6,        // the player has entered the game on another device
    friendDeletedToday = 119,  // a friend whom the player has deleted today can't be added again
    noPrizeLeft = 172,         // the player already owns everything that the mystery box could contain
    hasLeftGame = 181,         // the player has closed the account, but can open it again
    couponUsed = 191,          // the player has already had this reward
    couponUnknown = 194,
  };

  Refusal(int code, const std::string& reason) : std::runtime_error(reason), code(code) {}

  int code;
};
