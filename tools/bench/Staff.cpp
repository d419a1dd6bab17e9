#include <algorithm>

#include "src/data/PlayState.h"
#include "src/ui/Screen.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"

/// Measures the longest frame while the staff's cards are scrolled. Each card has a moving doll, and is created when
/// it comes into view.
double measure::staff() {
  FullShop shop;
  shop.open(0);
  Screen::open(inFront::staff);
  shop.stage.run(1);
  if (PlayState::current().screenInFront != inFront::staff) return failedMeasurement;
  constexpr Point left{60, 130}, right{440, 130};
  double longest = 0;
  for (const bool isForward : {true, true, true, false, false, false}) {
    shop.stage.drag(isForward ? right : left, isForward ? left : right);
    for (int i = 0; i < framesPerSecond; ++i) longest = std::max(longest, cpuSecondsFor([&] { shop.frame(); }));
  }
  constexpr double milliseconds = 1000;
  return longest * milliseconds;
}
