#include "engine/Chance.h"

#include <random>

#include "engine/Clock.h"

namespace {

std::minstd_rand& generator() {
  static std::minstd_rand generator(static_cast<uint32_t>(gameClock::wallMilliseconds()));
  return generator;
}

}  // namespace

void chance::setSeed(uint32_t value) { generator().seed(value); }

int32_t chance::randomNumber() { return std::uniform_int_distribution<int32_t>(0, INT32_MAX)(generator()); }
