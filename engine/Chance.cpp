#include "engine/Chance.h"

#include <random>

#include "engine/Clock.h"

namespace {

std::minstd_rand& source() {
  static std::minstd_rand source(static_cast<uint32_t>(gameClock::wallMilliseconds()));
  return source;
}

}  // namespace

void chance::seed(uint32_t value) { source().seed(value); }

int32_t chance::next() { return std::uniform_int_distribution<int32_t>(0, INT32_MAX)(source()); }
