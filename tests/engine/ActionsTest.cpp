#include "engine/Actions.h"

#include <gtest/gtest.h>

#include <cmath>
#include <cstdint>

#include "engine/Clock.h"
#include "engine/Sprite.h"
#include "engine/Timers.h"
#include "tests/Stage.h"

namespace {

using namespace actions;

class Actions : public testing::Test {
 protected:
  Actions() {
    stage.scene().addChild(sprite);
    sprite->setPosition({10, 20});
  }
  void expectAt(float x, float y) {
    EXPECT_NEAR(sprite->position().x, x, 0.01);
    EXPECT_NEAR(sprite->position().y, y, 0.01);
  }

  Stage stage;
  const Ptr<Sprite> sprite = new Sprite;
};

TEST_F(Actions, SlideOvershootsAndSettles) {
  sprite->run(sequence({moveBy(0.2f, {115, 0}), moveBy(0.2f, {-15, 0})}));
  stage.run(0.1);
  expectAt(67.5f, 20);
  stage.run(0.1);
  expectAt(125, 20);
  stage.run(0.2);
  expectAt(110, 20);
  EXPECT_FALSE(sprite->hasActions());
}

/// Opens a screen that takes long to build.
struct Opener : Node {
  void open() {
    gameClock::advance(0.2);
    screen = new Node;
    parent()->addChild(screen);
    screen->run(moveBy(0.2f, {100, 0}));
  }
  Ptr<Node> screen;
};

TEST_F(Actions, WhatEntersAfterASlowFrameIsSeenToMove) {
  auto* opener = new Opener;
  stage.scene().addChild(opener);
  timers::once(0, {opener, &Opener::open});
  stage.frame();
  stage.frame();
  EXPECT_LT(opener->screen->position().x, 20);
}

TEST_F(Actions, ScaleByMultiplies) {
  sprite->setScale(0.4f, 0.2f);
  sprite->run(sequence({scaleBy(0.2f, 3), scaleBy(0.2f, 0.84f)}));
  stage.run(0.5);
  EXPECT_NEAR(sprite->scaleX(), 1.008, 1e-4);
  EXPECT_NEAR(sprite->scaleY(), 0.504, 1e-4);
}

TEST_F(Actions, CurvesAndJumpsEndWhereTheyShould) {
  sprite->run(bezierTo(1, {10, 120}, {110, 120}, {110, 20}));
  stage.run(0.5);
  expectAt(60, 95);
  stage.run(0.5);
  expectAt(110, 20);
  sprite->run(jumpBy(1, {-100, 0}, 40, 2));
  stage.run(0.25);
  expectAt(85, 60);
  stage.run(0.75);
  expectAt(10, 20);
}

TEST_F(Actions, TogetherEndsWithTheLongest) {
  int calls = 0;
  sprite->run(sequence({together({fadeOut(0.1f), rotateTo(0.5f, 90)}), call([&](Node&) { ++calls; })}));
  stage.run(0.3);
  EXPECT_EQ(sprite->opacity(), 0);
  EXPECT_EQ(calls, 0);
  stage.run(0.3);
  EXPECT_FLOAT_EQ(sprite->rotation(), 90);
  EXPECT_EQ(calls, 1);
}

TEST_F(Actions, RepeatsKeepTheirPace) {
  int threeTimes = 0;
  int always = 0;
  sprite->run(repeat(sequence({delay(0.055f), call([&](Node&) { ++threeTimes; })}), 3));
  sprite->run(forever(sequence({delay(0.055f), call([&](Node&) { ++always; })})));
  stage.run(5.5);
  EXPECT_EQ(threeTimes, 3);
  EXPECT_NEAR(always, 100, 1);
  sprite->stopActions();
  EXPECT_FALSE(sprite->hasActions());
}

TEST_F(Actions, AnimationShowsFramesInTurnAndRestoresTheFirst) {
  const auto strip = frames::split(new Texture(Pixels(42, 10, Color{})), 4);
  ASSERT_EQ(strip.size(), 4u);
  sprite->run(animate(strip, 0.1f, true));
  for (const float left : {0.f, 10.f, 20.f, 30.f, 0.f}) {
    stage.run(0.05);
    EXPECT_EQ(sprite->frame().pixels, (Rect{left, 0, 10, 10}));
    stage.run(0.05);
  }
}

TEST_F(Actions, ATableWithNonsenseKeepsNoFrameBusy) {
  const auto texture = Ptr<Texture>(new Texture(Pixels(42, 10, Color{})));
  for (const int columns : {0, -3, INT32_MAX})
    for (const float seconds : {0.f, -1.f, 1e-9f, NAN}) {
      const auto strip = frames::split(texture, columns, columns);
      ASSERT_FALSE(strip.empty());
      sprite->run(forever(animate(strip, seconds / static_cast<float>(strip.size()))));
    }
  stage.run(0.1);
}

struct Flight : Ref {
  void arrive() { ++arrivals; }
  static inline int arrivals = 0;
};

TEST_F(Actions, CallNobodyWhoIsGone) {
  const Ptr<Flight> kept = new Flight;
  sprite->run(sequence(
      {delay(0.1f), call({new Flight, &Flight::arrive}), call({kept.get(), &Flight::arrive}), removeNode()}));
  stage.run(0.2);
  EXPECT_EQ(Flight::arrivals, 1);
  EXPECT_EQ(sprite->parent(), nullptr);
}

TEST_F(Actions, MayRunAgainWhenKept) {
  const Ptr<Action> open = moveBy(0.1f, {10, 0});
  for (int i = 0; i < 2; ++i) {
    sprite->run(open);
    stage.run(0.2);
  }
  expectAt(30, 20);
}

TEST_F(Actions, TheActorMayLeaveInItsOwnAction) {
  int calls = 0;
  sprite->run(
      sequence({call([](Node& node) { node.removeFromParent(); }), delay(0.1f), call([&](Node&) { ++calls; })}));
  stage.run(0.5);
  EXPECT_EQ(sprite->parent(), nullptr);
  EXPECT_EQ(calls, 0);
}

TEST_F(Actions, NothingFollowsACallThatStopsThem) {
  int calls = 0;
  const auto stop = [](Node& node) {
    node.stopActions();
    node.run(moveTo(0.1f, {50, 50}));
  };
  sprite->run(sequence({delay(0.1f), call(stop), moveTo(0, {0, 0}), call([&](Node&) { ++calls; })}));
  stage.run(0.5);
  EXPECT_EQ(calls, 0);
  expectAt(50, 50);
}

}  // namespace
