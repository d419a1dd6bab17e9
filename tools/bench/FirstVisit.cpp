#include <algorithm>
#include <chrono>
#include <thread>

#include "src/data/PlayState.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"

/// Measures the longest frame of a visit to a neighbour's shop, from the server's reply on. None of its pictures has
/// been loaded before. Between the frames the background threads have as much time to load them as in the real game.
double measure::firstVisit() {
  using namespace std::chrono;
  FullShop shop;
  PlayState::current().isVisitingFriend = true;
  shop.shop.employEverybody();
  shop.gameScene->initAfterDBLoad();
  double longest = 0;
  auto next = steady_clock::now();
  for (int i = 0; i < 4 * framesPerSecond; ++i) {
    longest = std::max(longest, cpuSecondsFor([&] { shop.frame(); }));
    std::this_thread::sleep_until(next += microseconds(1'000'000 / framesPerSecond));
  }
  constexpr double milliseconds = 1000;
  return shop.shop.characters.getM_charInstance().size() < 40 ? failedMeasurement : longest * milliseconds;
}
