#include "engine/Timers.h"

#include <gtest/gtest.h>

namespace {

constexpr float frame = 1 / 60.f;

struct Counter : Ref {
  void count(float seconds) {
    ++calls;
    secondsPassed += seconds;
  }
  void countOnce(float) {
    ++calls;
    timers::stop({this, &Counter::countOnce});
  }
  void countAndRestart(float) {
    ++calls;
    timers::callAfter(0.5f, {this, &Counter::countAndRestart});
  }
  int calls = 0;
  float secondsPassed = 0;
};

void run(float seconds) {
  for (float secondsPassed = 0; secondsPassed < seconds - frame / 2; secondsPassed += frame) {
    timers::advance(frame);
    Ref::destroyUnheldObjects();
  }
}

TEST(Timers, FirstCallComesAfterOneInterval) {
  const Ptr<Counter> counter = new Counter;
  timers::callEvery(0.5f, {counter.get(), &Counter::count});
  run(0.45f);
  EXPECT_EQ(counter->calls, 0);
  run(0.1f);
  EXPECT_EQ(counter->calls, 1);
}

TEST(Timers, KeepTheirAverageInterval) {
  const Ptr<Counter> counter = new Counter;
  timers::callEvery(0.03f, {counter.get(), &Counter::count});
  run(3);
  EXPECT_NEAR(counter->calls, 100, 1);
  EXPECT_NEAR(counter->secondsPassed, 3, 0.05);
}

TEST(Timers, SchedulingAgainOnlyChangesTheInterval) {
  const Ptr<Counter> counter = new Counter;
  timers::callEvery(1, {counter.get(), &Counter::count});
  run(0.5f);
  timers::callEvery(0.6f, {counter.get(), &Counter::count});
  run(0.2f);
  EXPECT_EQ(counter->calls, 1);
  run(0.6f);
  EXPECT_EQ(counter->calls, 2);
}

TEST(Timers, CanBeStoppedAndStartedInTheirCallback) {
  const Ptr<Counter> counter = new Counter;
  timers::callEvery(timers::eachFrame, {counter.get(), &Counter::countOnce});
  run(1);
  EXPECT_EQ(counter->calls, 1);

  counter->calls = 0;
  timers::callAfter(0.5f, {counter.get(), &Counter::countAndRestart});
  run(1.6f);
  EXPECT_EQ(counter->calls, 3);
}

struct SelfDeleting : Ref {
  explicit SelfDeleting(int& calls) : calls(calls) {}
  void deleteSelf(float) {
    ++calls;
    self = nullptr;
  }
  int& calls;
  Ptr<SelfDeleting> self = this;
};

TEST(Timers, EndWhenTheirObjectIsDeleted) {
  int calls = 0;
  timers::callEvery(timers::eachFrame, {new SelfDeleting(calls), &SelfDeleting::deleteSelf});
  run(1);
  EXPECT_EQ(calls, 1);
}

}  // namespace
