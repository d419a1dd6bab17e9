#include <algorithm>

#include "src/world/map/CIsometricMap.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"

namespace {

struct Load {
  double average = 0, most = 0;  // in % of a frame
};

/// Two minutes of a full shop, once everybody has found his place.
Load loadOfCrowd() {
  FullShop shop;
  shop.open(GCharacterManager::most);
  constexpr int minute = 60 * framesPerSecond;
  for (int i = 0; i < minute; ++i) shop.frame();
  Load load;
  for (int i = 0; i < 2 * minute; ++i) {
    const double percent = workFor([&] { shop.frame(); }) * framesPerSecond * 100;
    load.average += percent / (2 * minute);
    load.most = std::max(load.most, percent);
  }
  return load;
}

}  // namespace

double measure::crowd() { return loadOfCrowd().average; }

double measure::crowdAtWorst() { return loadOfCrowd().most; }

double measure::crowdDrawn() {
  FullShop shop;
  constexpr size_t people = 100;
  shop.open(people);
  CIsometricMap::sharedMap()->lookAt(grid::shopTile(9, 9), 0.6f);
  for (int i = 0; i < 60 * framesPerSecond; ++i) shop.frame();
  std::vector<double> frames;
  for (int i = 0; i < 10 * framesPerSecond; ++i)
    frames.push_back(workFor([&] {
      shop.frame();
      director::draw();
    }));
  std::ranges::sort(frames);
  constexpr double milliseconds = 1000;
  return frames[frames.size() * 95 / 100] * milliseconds;
}
