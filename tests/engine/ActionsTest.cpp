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

TEST_F(Actions, SequenceRunsItsActionsInOrder) {
  sprite->run(sequence({moveBy(0.2f, {115, 0}), moveBy(0.2f, {-15, 0})}));
  stage.run(0.1);
  expectAt(67.5f, 20);
  stage.run(0.1);
  expectAt(125, 20);
  stage.run(0.2);
  expectAt(110, 20);
  EXPECT_FALSE(sprite->hasActions());
}

/// Opens a screen that takes 0.2 seconds to build.
struct SlowOpener : Node {
  void open() {
    gameClock::advance(0.2);
    screen = new Node;
    parent()->addChild(screen);
    screen->run(moveBy(0.2f, {100, 0}));
  }
  Ptr<Node> screen;
};

TEST_F(Actions, StartedInASlowFrameShowTheirBeginning) {
  auto* opener = new SlowOpener;
  stage.scene().addChild(opener);
  timers::callAfter(0, {opener, &SlowOpener::open});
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

TEST_F(Actions, CurvesAndJumpsFollowTheirPathToItsEnd) {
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

TEST_F(Actions, TogetherEndsWithItsLongestAction) {
  int calls = 0;
  sprite->run(sequence({together({fadeOut(0.1f), rotateTo(0.5f, 90)}), call([&](Node&) { ++calls; })}));
  stage.run(0.3);
  EXPECT_EQ(sprite->opacity(), 0);
  EXPECT_EQ(calls, 0);
  stage.run(0.3);
  EXPECT_FLOAT_EQ(sprite->rotation(), 90);
  EXPECT_EQ(calls, 1);
}

TEST_F(Actions, RepeatedActionsKeepTheirInterval) {
  int threeTimes = 0;
  int withoutEnd = 0;
  sprite->run(repeat(sequence({delay(0.055f), call([&](Node&) { ++threeTimes; })}), 3));
  sprite->run(repeatForever(sequence({delay(0.055f), call([&](Node&) { ++withoutEnd; })})));
  stage.run(5.5);
  EXPECT_EQ(threeTimes, 3);
  EXPECT_NEAR(withoutEnd, 100, 1);
  sprite->stopActions();
  EXPECT_FALSE(sprite->hasActions());
}

TEST_F(Actions, AnimationShowsFramesInTurnAndRestoresTheFirst) {
  const auto animationFrames = frames::split(new Texture(Pixels(42, 10, Color{})), 4);
  ASSERT_EQ(animationFrames.size(), 4u);
  sprite->run(animate(animationFrames, 0.1f, true));
  for (const float left : {0.f, 10.f, 20.f, 30.f, 0.f}) {
    stage.run(0.05);
    EXPECT_EQ(sprite->frame().textureArea, (Rect{left, 0, 10, 10}));
    stage.run(0.05);
  }
}

TEST_F(Actions, InvalidAnimationsDoNotHangTheGame) {
  const auto texture = Ptr<Texture>(new Texture(Pixels(42, 10, Color{})));
  for (const int columns : {0, -3, INT32_MAX})
    for (const float seconds : {0.f, -1.f, 1e-9f, NAN}) {
      const auto animationFrames = frames::split(texture, columns, columns);
      ASSERT_FALSE(animationFrames.empty());
      sprite->run(repeatForever(animate(animationFrames, seconds / static_cast<float>(animationFrames.size()))));
    }
  stage.run(0.1);
}

struct CallReceiver : Ref {
  void receive() { ++calls; }
  static inline int calls = 0;
};

TEST_F(Actions, CallSkipsDeletedObjects) {
  const Ptr<CallReceiver> receiver = new CallReceiver;
  sprite->run(sequence({delay(0.1f), call({new CallReceiver, &CallReceiver::receive}),
                        call({receiver.get(), &CallReceiver::receive}), removeNode()}));
  stage.run(0.2);
  EXPECT_EQ(CallReceiver::calls, 1);
  EXPECT_EQ(sprite->parent(), nullptr);
}

TEST_F(Actions, KeptActionCanRunAgain) {
  const Ptr<Action> action = moveBy(0.1f, {10, 0});
  for (int i = 0; i < 2; ++i) {
    sprite->run(action);
    stage.run(0.2);
  }
  expectAt(30, 20);
}

TEST_F(Actions, ActionMayRemoveItsNodeFromTheStage) {
  int calls = 0;
  sprite->run(
      sequence({call([](Node& node) { node.removeFromParent(); }), delay(0.1f), call([&](Node&) { ++calls; })}));
  stage.run(0.5);
  EXPECT_EQ(sprite->parent(), nullptr);
  EXPECT_EQ(calls, 0);
}

TEST_F(Actions, CallThatStopsAllActionsEndsItsSequence) {
  int calls = 0;
  const auto stopAndMove = [](Node& node) {
    node.stopActions();
    node.run(moveTo(0.1f, {50, 50}));
  };
  sprite->run(sequence({delay(0.1f), call(stopAndMove), moveTo(0, {0, 0}), call([&](Node&) { ++calls; })}));
  stage.run(0.5);
  EXPECT_EQ(calls, 0);
  expectAt(50, 50);
}

}  // namespace
