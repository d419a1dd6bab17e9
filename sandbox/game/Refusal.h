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
    playsElsewhere = 6,
    deletedToday = 119,
    boxError = 172,
    hasLeft = 181,
    couponUsed = 191,
    couponUnknown = 194,
  };

  Refusal(int code, const std::string& reason) : std::runtime_error(reason), code(code) {}

  int code;
};
