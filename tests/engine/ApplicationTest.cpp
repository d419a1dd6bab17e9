#include "engine/Application.h"

#include <gtest/gtest.h>

#include <chrono>
#include <thread>

#include "engine/Clock.h"
#include "engine/Director.h"
#include "engine/Scene.h"
#include "engine/Timers.h"

namespace {

struct Guest : Layer {
  void hear(float seconds) { passed += seconds; }
  float passed = 0;
};

/// An application that takes 0.2 seconds to show its first scene.
struct Slow : ApplicationDelegate {
  explicit Slow(Ptr<Guest> guest) : guest(std::move(guest)) {}
  bool finishedLaunching() override {
    auto* scene = new Scene;
    scene->addChild(guest);
    timers::every(0, {guest.get(), &Guest::hear});
    director::run(scene);
    gameClock::advance(0.2);
    return true;
  }
  Ptr<Guest> guest;
};

TEST(Application, TimeBeginsWhenTheFirstSceneIsReady) {
  gameClock::freeze(0);
  const Ptr<Guest> guest = new Guest;
  application::setDisplay(application::Display::offscreen);
  application::setDelegate([guest] { return std::make_unique<Slow>(guest); });
  application::surfaceCreated(960, 640);
  gameClock::advance(0.01);
  application::runFrame();
  EXPECT_FLOAT_EQ(guest->passed, 0.01f);
  application::finish();
}

TEST(Application, NobodysPatienceEndsWhileThePhoneHasFrozenTheGame) {
  application::setDisplay(application::Display::offscreen);
  application::setDelegate([] { return std::make_unique<Slow>(new Guest); });
  application::surfaceCreated(960, 640);
  application::runFrame();
  const double before = gameClock::now();
  std::this_thread::sleep_for(std::chrono::seconds(5));
  EXPECT_LT(gameClock::now() - before, 4)
      << "the clock must stop when no frames come, otherwise background threads would run into timeouts";
  application::runFrame();
  EXPECT_LT(gameClock::now() - before, 4);
  const double back = gameClock::now();
  std::this_thread::sleep_for(std::chrono::milliseconds(20));
  EXPECT_GT(gameClock::now(), back);
  application::finish();
}

}  // namespace
