#include "engine/Timers.h"

#include <gtest/gtest.h>

namespace {

constexpr float frame = 1 / 60.f;

struct Counter : Ref {
  void count(float seconds) {
    ++calls;
    passed += seconds;
  }
  void countOnce(float) {
    ++calls;
    timers::stop({this, &Counter::countOnce});
  }
  void countAndGoOn(float) {
    ++calls;
    timers::once(0.5f, {this, &Counter::countAndGoOn});
  }
  int calls = 0;
  float passed = 0;
};

void run(float seconds) {
  for (float passed = 0; passed < seconds - frame / 2; passed += frame) {
    timers::advance(frame);
    Ref::endFrame();
  }
}

TEST(Timers, FirstCallComesAfterTheInterval) {
  const Ptr<Counter> counter = new Counter;
  timers::every(0.5f, {counter.get(), &Counter::count});
  run(0.45f);
  EXPECT_EQ(counter->calls, 0);
  run(0.1f);
  EXPECT_EQ(counter->calls, 1);
}

TEST(Timers, WhatIsLeftOfAnIntervalCounts) {
  const Ptr<Counter> counter = new Counter;
  timers::every(0.03f, {counter.get(), &Counter::count});
  run(3);
  EXPECT_NEAR(counter->calls, 100, 1);
  EXPECT_NEAR(counter->passed, 3, 0.05);
}

TEST(Timers, SchedulingAgainOnlyChangesTheInterval) {
  const Ptr<Counter> counter = new Counter;
  timers::every(1, {counter.get(), &Counter::count});
  run(0.5f);
  timers::every(0.6f, {counter.get(), &Counter::count});
  run(0.2f);
  EXPECT_EQ(counter->calls, 1);
  run(0.6f);
  EXPECT_EQ(counter->calls, 2);
}

TEST(Timers, MayBeStoppedAndStartedInsideTheirCall) {
  const Ptr<Counter> counter = new Counter;
  timers::every(0, {counter.get(), &Counter::countOnce});
  run(1);
  EXPECT_EQ(counter->calls, 1);

  counter->calls = 0;
  timers::once(0.5f, {counter.get(), &Counter::countAndGoOn});
  run(1.6f);
  EXPECT_EQ(counter->calls, 3);
}

struct Mortal : Ref {
  explicit Mortal(int& calls) : calls(calls) {}
  void die(float) {
    ++calls;
    self = nullptr;
  }
  int& calls;
  Ptr<Mortal> self = this;
};

TEST(Timers, EndWithTheirOwner) {
  int calls = 0;
  timers::every(0, {new Mortal(calls), &Mortal::die});
  run(1);
  EXPECT_EQ(calls, 1);
}

}  // namespace
