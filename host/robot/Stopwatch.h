#pragma once

#include <optional>

#include "engine/Clock.h"

/// Seconds since the first time it was asked.
class Stopwatch {
 public:
  double passed() {
    if (!start_) start_ = gameClock::now();
    return gameClock::now() - *start_;
  }

 private:
  std::optional<double> start_;
};
