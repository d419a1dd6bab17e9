#include "engine/Clock.h"

#include <gtest/gtest.h>

#include <atomic>
#include <thread>

#include "tests/Stage.h"

using namespace std::chrono_literals;

TEST(Clock, LetsBackgroundThreadsWaitForGameTime) {
  const Stage stage;
  std::atomic<int> waits = 0;
  std::jthread worker([&](std::stop_token stop) {
    while (gameClock::wait(6, stop)) ++waits;
  });
  for (int expected = 1; expected <= 3; ++expected) {
    std::this_thread::sleep_for(20ms);
    gameClock::advance(4);
    std::this_thread::sleep_for(20ms);
    EXPECT_EQ(waits, expected - 1);
    const auto before = static_cast<float>(gameClock::now());
    gameClock::pause();
    gameClock::advance(60);
    gameClock::pause();  // some phones report it twice
    std::this_thread::sleep_for(20ms);
    EXPECT_EQ(waits, expected - 1) << "no waiting time may end while the game is paused";
    EXPECT_FLOAT_EQ(static_cast<float>(gameClock::now()), before);
    gameClock::resume();
    EXPECT_FLOAT_EQ(static_cast<float>(gameClock::now()), before);
    // This takes two seconds of the game's clock, or more if the background thread began to wait late.
    for (; waits < expected; std::this_thread::sleep_for(1ms)) gameClock::advance(1);
  }
}
