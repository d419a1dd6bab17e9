#include "tests/Stage.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <thread>

#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Entrance.h"
#include "engine/Touches.h"
#include "src/launch/AppDelegate.h"
#include "src/net/QJCurl.h"

namespace {

constexpr double frameSeconds = 1 / 60.;
/// 23 December 2026, 12:00 UTC.
constexpr int64_t noon = 1798027200000;

class EmptyScene : public ApplicationDelegate {
  bool finishedLaunching() override {
    director::run(new Scene);
    return true;
  }
};

}  // namespace

Stage::Stage(Show show) {
  gameClock::freeze(noon);
  entrance::setLongestWait(0);
  QJCurl::isAnswering = true;  // whatever the last test has done to its server
  prepareGame(device_.path, SAMPLE_PACKAGE);
  application::setDisplay(application::Display::offscreen);
  if (show == Show::emptyScene) application::setDelegate([] { return std::make_unique<EmptyScene>(); });
  application::surfaceCreated(960, 640);
}

Stage::~Stage() { application::finish(); }

void Stage::frame() {
  gameClock::advance(frameSeconds);
  application::frame();
}

void Stage::run(double seconds) {
  for (int i = 0; i < std::lround(seconds / frameSeconds); ++i) frame();
}

namespace {

bool wait(const std::function<bool()>& isSo, const std::function<void()>& frame) {
  for (int i = 0; i < 10000 && !isSo(); ++i) {
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    frame();
  }
  return isSo();
}

}  // namespace

bool Stage::waitFor(const std::function<bool()>& isSo) {
  return wait(isSo, [this] { frame(); });
}

void Stage::standStill() { application::frame(); }

bool Stage::standStillUntil(const std::function<bool()>& isSo) {
  return wait(isSo, [this] { standStill(); });
}

void Stage::tap(Point point) {
  touches::began({{0, point}});
  touches::ended({{0, point}});
}

void Stage::press(const Node& node) { tap(node.middleInWindow()); }

void Stage::drag(Point from, Point to, double seconds) {
  touches::began({{0, from}});
  const int frames = std::max(1, static_cast<int>(std::lround(seconds / frameSeconds)));
  for (int i = 1; i <= frames; ++i) {
    frame();
    touches::moved({{0, from + (to - from) * (static_cast<float>(i) / frames)}});
  }
  touches::ended({{0, to}});
}

Color Stage::colorAt(Point point) const {
  const Pixels picture = director::picture();
  const uint8_t* pixel =
      picture.at(static_cast<int>(point.x * 2), picture.height - 1 - static_cast<int>(point.y * 2));
  return {pixel[0], pixel[1], pixel[2]};
}
