#include <algorithm>
#include <vector>

#include "engine/Texture.h"
#include "engine/sdl/Output.h"
#include "src/world/map/CIsometricMap.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"
#include "tools/bench/SdlCalls.h"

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

enum class By { software, graphicsCard };

constexpr double milliseconds = 1000;
constexpr int hundredth = 10;  // of the frames below

/// What frames with so many people in view take, from the shortest to the longest. The pixels aren't counted.
std::vector<double> framesOfDrawnCrowd(size_t people, By by) {
  FullShop shop;
  output().isSoftware = by == By::software;
  textures::reloadAll();  // a card has them on other pages
  shop.open(people);
  CIsometricMap::sharedMap()->lookAt(grid::shopTile(9, 9), 0.6f);
  for (int i = 0; i < 60 * framesPerSecond; ++i) shop.frame();
  sdlCalls() = {.isHeard = false};
  const auto frame = [&] {
    shop.frame();
    director::draw();
  };
  // The first decode what stands there, and write the first balloons.
  for (int i = 0; i < 10 * framesPerSecond; ++i) frame();
  std::vector<double> frames;
  for (int i = 0; i < 100 * hundredth; ++i) frames.push_back(workFor(frame));
  std::ranges::sort(frames);
  return frames;
}

}  // namespace

double measure::crowd() { return loadOfCrowd().average; }

double measure::crowdAtWorst() { return loadOfCrowd().most; }

double measure::crowdDrawn() { return milliseconds * framesOfDrawnCrowd(100, By::software)[95 * hundredth]; }

double measure::crowdFed() { return milliseconds * framesOfDrawnCrowd(100, By::graphicsCard)[95 * hundredth]; }

double measure::largestCrowdDrawn() {
  return milliseconds * framesOfDrawnCrowd(GCharacterManager::most, By::software).back();
}

double measure::largestCrowdFed() {
  return milliseconds * framesOfDrawnCrowd(GCharacterManager::most, By::graphicsCard).back();
}

double measure::callsForCrowd() {
  framesOfDrawnCrowd(100, By::graphicsCard);
  return 100. * sdlCalls().calls / sdlCalls().drawn;
}
