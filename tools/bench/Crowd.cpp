#include <ctime>

#include <algorithm>

#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"

namespace {

/// Of this thread alone: what the machine does meanwhile doesn't hold the game.
double workedSeconds() {
  timespec time;
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

struct Load {
  double average = 0, most = 0;  // in % of a frame
};

/// Three minutes of a full shop, once everybody has found his place.
Load loadOfCrowd() {
  FullShop shop;
  shop.open(GCharacterManager::most);
  constexpr int framesPerSecond = 60, frames = 180 * framesPerSecond;
  for (int i = 0; i < 60 * framesPerSecond; ++i) shop.frame();
  Load load;
  for (int i = 0; i < frames; ++i) {
    const double before = workedSeconds();
    shop.frame();
    const double percent = (workedSeconds() - before) * framesPerSecond * 100;
    load.average += percent / frames;
    load.most = std::max(load.most, percent);
  }
  return load;
}

}  // namespace

double measure::crowd() { return loadOfCrowd().average; }

double measure::crowdAtWorst() { return loadOfCrowd().most; }
