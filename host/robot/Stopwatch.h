#pragma once

#include <optional>

#include "engine/Clock.h"

/// Measures the seconds since secondsPassed() was called for the first time.
class Stopwatch {
 public:
  double secondsPassed() {
    if (!start_) start_ = gameClock::now();
    return gameClock::now() - *start_;
  }

 private:
  std::optional<double> start_;
};
