#include <algorithm>
#include <vector>

#include "engine/Texture.h"
#include "engine/sdl/Output.h"
#include "src/world/map/CIsometricMap.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"
#include "tools/bench/SdlCalls.h"

namespace {

struct FrameLoad {
  double average = 0, longest = 0;  // percentages of a frame's time
};

/// Measures two minutes in a full shop. Before that, people have a minute to find their places.
FrameLoad loadOfCrowd() {
  FullShop shop;
  shop.open(GCharacterManager::maxPeople);
  constexpr int minute = 60 * framesPerSecond;
  for (int i = 0; i < minute; ++i) shop.frame();
  FrameLoad load;
  for (int i = 0; i < 2 * minute; ++i) {
    const double percent = cpuSecondsFor([&] { shop.frame(); }) * framesPerSecond * 100;
    load.average += percent / (2 * minute);
    load.longest = std::max(load.longest, percent);
  }
  return load;
}

enum class DrawnBy { software, graphicsCard };

constexpr double milliseconds = 1000;
constexpr int onePercent = 10;  // of the 1,000 frames that are measured below

/// Returns the CPU times of 1,000 frames with `people` people in view, in seconds, beginning with the shortest.
/// Drawing the pixels isn't included.
std::vector<double> framesOfDrawnCrowd(size_t people, DrawnBy drawnBy) {
  FullShop shop;
  sdlScreen().isSoftwareRenderer = drawnBy == DrawnBy::software;
  textures::reloadAll();  // a graphics card needs them on other texture pages
  shop.open(people);
  CIsometricMap::sharedMap()->lookAt(grid::shopTile(9, 9), 0.6f);
  for (int i = 0; i < 60 * framesPerSecond; ++i) shop.frame();
  sdlCalls() = {.isPassedToSdl = false};
  const auto frame = [&] {
    shop.frame();
    director::draw();
  };
  // The first frames also load pictures and write the first balloons. They aren't measured.
  for (int i = 0; i < 10 * framesPerSecond; ++i) frame();
  std::vector<double> frames;
  for (int i = 0; i < 100 * onePercent; ++i) frames.push_back(cpuSecondsFor(frame));
  std::ranges::sort(frames);
  return frames;
}

}  // namespace

double measure::crowdUpdate() { return loadOfCrowd().average; }

double measure::longestCrowdUpdate() { return loadOfCrowd().longest; }

double measure::crowdDrawnBySoftware() {
  return milliseconds * framesOfDrawnCrowd(100, DrawnBy::software)[95 * onePercent];
}

double measure::crowdDrawnByGraphicsCard() {
  return milliseconds * framesOfDrawnCrowd(100, DrawnBy::graphicsCard)[95 * onePercent];
}

double measure::longestFrameBySoftware() {
  return milliseconds * framesOfDrawnCrowd(GCharacterManager::maxPeople, DrawnBy::software).back();
}

double measure::longestFrameByGraphicsCard() {
  return milliseconds * framesOfDrawnCrowd(GCharacterManager::maxPeople, DrawnBy::graphicsCard).back();
}

double measure::drawCallsPerPicture() {
  framesOfDrawnCrowd(100, DrawnBy::graphicsCard);
  return 100. * sdlCalls().calls / sdlCalls().pictures;
}
