#include "src/play/balloons/Balloons.h"

Balloons& Balloons::current() {
  static Balloons balloons;
  return balloons;
}

namespace {
[[maybe_unused]] Balloons& first = Balloons::current();
}
