#include "engine/Application.h"

#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "engine/Clock.h"
#include "engine/Director.h"
#include "engine/Scene.h"
#include "engine/Timers.h"

namespace {

struct TimeCounter : Layer {
  void addTime(float seconds) { secondsPassed += seconds; }
  float secondsPassed = 0;
};

/// An application that takes 0.2 seconds to show its first scene.
struct SlowDelegate : ApplicationDelegate {
  explicit SlowDelegate(Ptr<TimeCounter> counter) : counter(std::move(counter)) {}
  bool runFirstScene() override {
    auto* scene = new Scene;
    scene->addChild(counter);
    timers::callEvery(timers::eachFrame, {counter.get(), &TimeCounter::addTime});
    director::runFirstScene(scene);
    gameClock::advance(0.2);
    return true;
  }
  Ptr<TimeCounter> counter;
};

TEST(Application, TimeBeginsWhenTheFirstSceneIsReady) {
  gameClock::freeze(0);
  const Ptr<TimeCounter> counter = new TimeCounter;
  application::setDisplay(application::Display::offscreen);
  application::setDelegate([counter] { return std::make_unique<SlowDelegate>(counter); });
  application::onSurfaceCreated(960, 640);
  gameClock::advance(0.01);
  application::runFrame();
  EXPECT_FLOAT_EQ(counter->secondsPassed, 0.01f);
  application::shutDown();
}

TEST(Application, ClockStopsWhileThePhoneFreezesTheGame) {
  application::setDisplay(application::Display::offscreen);
  application::setDelegate([] { return std::make_unique<SlowDelegate>(new TimeCounter); });
  application::onSurfaceCreated(960, 640);
  application::runFrame();
  const double before = gameClock::now();
  std::this_thread::sleep_for(std::chrono::seconds(5));
  EXPECT_LT(gameClock::now() - before, 4)
      << "the clock must stop when no frames come, otherwise background threads would run into timeouts";
  application::runFrame();
  EXPECT_LT(gameClock::now() - before, 4);
  const double timeAfterReturn = gameClock::now();
  std::this_thread::sleep_for(std::chrono::milliseconds(20));
  EXPECT_GT(gameClock::now(), timeAfterReturn);
  application::shutDown();
}

}  // namespace
