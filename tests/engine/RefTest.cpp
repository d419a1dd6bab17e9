#include <gtest/gtest.h>

#include "engine/Callback.h"

namespace {

struct Thing : Ref {
  explicit Thing(int& alive) : alive(alive) { ++alive; }
  ~Thing() override { --alive; }
  void hear(int number) { heard = number; }
  void forget() { heard = 0; }

  int& alive;
  int heard = 0;
  Ptr<Thing> friendOfMine;
};

TEST(Ref, WhatNobodyHoldsLivesUntilTheFrameEnds) {
  int alive = 0;
  Ptr<Thing> held = new Thing(alive);
  new Thing(alive);
  Ref::endFrame();
  EXPECT_EQ(alive, 1);

  held = nullptr;
  EXPECT_EQ(alive, 1);
  Ref::endFrame();
  EXPECT_EQ(alive, 0);
}

TEST(Ref, LettingGoAndHoldingAgainInOneFrameKeepsIt) {
  int alive = 0;
  Ptr<Thing> held = new Thing(alive);
  Thing* thing = held;
  held = nullptr;
  held = thing;
  Ref::endFrame();
  EXPECT_EQ(alive, 1);
}

TEST(Ref, AChainGoesInOneFrame) {
  int alive = 0;
  Ptr<Thing> first = new Thing(alive);
  first->friendOfMine = new Thing(alive);
  first->friendOfMine->friendOfMine = new Thing(alive);
  first = nullptr;
  Ref::endFrame();
  EXPECT_EQ(alive, 0);
}

struct SaysGoodbye : Ref {
  ~SaysGoodbye() override { Callback<>(this, &SaysGoodbye::wave)(); }
  void wave() {}
};

TEST(Ref, MayBeHeldDuringItsOwnDestruction) {
  new SaysGoodbye;
  Ref::endFrame();
  Ref::endFrame();
}

TEST(Weak, IsEmptyOnceTheObjectIsGone) {
  int alive = 0;
  Weak<Thing> weak = new Thing(alive);
  const Weak<Thing> other = weak;
  EXPECT_TRUE(weak);
  Ref::endFrame();
  EXPECT_FALSE(weak);
  EXPECT_FALSE(other);
}

TEST(Callback, CallsItsTargetWhileThereIsOne) {
  int alive = 0;
  Ptr<Thing> thing = new Thing(alive);
  const Callback<int> callback(thing.get(), &Thing::hear);
  callback(7);
  EXPECT_EQ(thing->heard, 7);
  Callback<int>(thing.get(), &Thing::forget)(9);
  EXPECT_EQ(thing->heard, 0);
  thing = nullptr;
  Ref::endFrame();
  callback(8);
  EXPECT_FALSE(callback);
}

}  // namespace
