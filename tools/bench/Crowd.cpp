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
  double average = 0, most = 0;  // percentages of a frame's time
};

/// Measures two minutes in a full shop. Before that, people have a minute to find their places.
Load loadOfCrowd() {
  FullShop shop;
  shop.open(GCharacterManager::maxPeople);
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
constexpr int hundredth = 10;  // 1 % of the frames that are measured below

/// Returns the CPU times of 1,000 frames with `people` people in view, in seconds, beginning with the shortest.
/// Drawing the pixels isn't included.
std::vector<double> framesOfDrawnCrowd(size_t people, By by) {
  FullShop shop;
  output().isSoftware = by == By::software;
  textures::reloadAll();  // a graphics card needs them on other texture pages
  shop.open(people);
  CIsometricMap::sharedMap()->lookAt(grid::shopTile(9, 9), 0.6f);
  for (int i = 0; i < 60 * framesPerSecond; ++i) shop.frame();
  sdlCalls() = {.isHeard = false};
  const auto frame = [&] {
    shop.frame();
    director::draw();
  };
  // The first frames also load pictures and write the first balloons. They aren't measured.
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
  return milliseconds * framesOfDrawnCrowd(GCharacterManager::maxPeople, By::software).back();
}

double measure::largestCrowdFed() {
  return milliseconds * framesOfDrawnCrowd(GCharacterManager::maxPeople, By::graphicsCard).back();
}

double measure::callsForCrowd() {
  framesOfDrawnCrowd(100, By::graphicsCard);
  return 100. * sdlCalls().calls / sdlCalls().drawn;
}
