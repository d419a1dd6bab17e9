#pragma once

#include <utility>

#include "engine/Clock.h"
#include "engine/Touches.h"

/// Tells the second tap of an impatient finger, which would take back what the first has done.
class DoubleTap {
 public:
  /// To be asked at each tap, once.
  bool isSecond(const void* button) {
    const double last = std::exchange(tappedAt_, gameClock::now());
    return std::exchange(button_, button) == button && tappedAt_ - last < touches::doubleTap;
  }

 private:
  const void* button_ = nullptr;
  double tappedAt_ = 0;
};
