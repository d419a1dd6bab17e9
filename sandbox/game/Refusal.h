#pragma once

#include <stdexcept>
#include <string>

/// Ends a request with a code for the game and a reason for its developer. What the request had changed by then is
/// forgotten.
struct Refusal : std::runtime_error {
  enum Code {
    wrong = 1,  // there is no such thing, or its time has not come
    tooDear = 2,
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
