#include "src/world/map/CIsometricMap.h"
#include "src/world/map/underFinger.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"

double measure::tappedFurniture() {
  FullShop shop;
  shop.open(0);
  CIsometricMap::sharedMap()->lookAt(grid::shopTile(9, 9), 0.6f);
  int taps = 0, hits = 0;
  const auto tapEverywhere = [&] {
    for (float y = 2; y < 320; y += 4)
      for (float x = 2; x < 480; x += 4, ++taps) hits += furnitureUnderFinger({x, y}) != nullptr;
  };
  tapEverywhere();  // reads the shapes of the pictures, which is only done once
  taps = 0;
  const double seconds = cpuSecondsFor(tapEverywhere);
  return hits ? seconds / taps * framesPerSecond * 100 : failedMeasurement;
}
