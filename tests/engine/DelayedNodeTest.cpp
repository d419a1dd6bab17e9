#include "engine/NodeLoading.h"

#include <gtest/gtest.h>

#include <atomic>
#include <thread>

#include "engine/Actions.h"
#include "engine/Sprite.h"
#include "engine/Touches.h"
#include "tests/Stage.h"

namespace {

constexpr Point position{100, 100};
constexpr Color red{255, 0, 0};

/// Puts a window onto the stage. Its picture isn't finished until the test sets `isPainted_`.
class DelayedNode : public ::testing::Test {
 protected:
  DelayedNode() {
    nodeLoading::setMaxDelay(0.3f);
    sprite_->setPosition(position);
    window_->addChild(sprite_);
    window_->run(actions::moveBy(0.1f, {50, 0}));
    stage_.scene().addChild(window_);
  }
  ~DelayedNode() override { isPainted_ = true; }

  Stage stage_;
  std::atomic<bool> isPainted_ = false;
  const Ptr<Node> window_ = new Node;
  const Ptr<Sprite> sprite_ = new Sprite(new Texture(20, 20, [this] {
    while (!isPainted_) std::this_thread::yield();
    return Pixels(20, 20, red);
  }));
};

TEST_F(DelayedNode, AppearsWhenItsPicturesAreReady) {
  nodeLoading::delayUntilReady(*window_);
  stage_.run(0.2);
  EXPECT_EQ(stage_.colorAt(position), Color(0, 0, 0));
  EXPECT_EQ(window_->position(), Point());
  isPainted_ = true;
  ASSERT_TRUE(stage_.waitFor([&] { return sprite_->texture()->isReady(); }));
  stage_.run(0.2);
  EXPECT_EQ(stage_.colorAt(position + Point{50, 0}), red);
}

TEST_F(DelayedNode, AppearsWithoutItsPicturesAfterTheLongestDelay) {
  nodeLoading::delayUntilReady(*window_);
  stage_.run(0.5);
  EXPECT_FALSE(nodeLoading::isInDelayedNode(*sprite_));
  EXPECT_EQ(window_->position(), Point(50, 0));
}

TEST_F(DelayedNode, WaitsOnlyForPicturesVisibleAtItsFinalPosition) {
  sprite_->setPosition({600, 100});
  nodeLoading::delayUntilReady(*window_);
  EXPECT_FALSE(nodeLoading::isInDelayedNode(*window_));
  window_->setPosition({480, 0});  // beside the stage, from where it would slide in
  sprite_->setPosition(position);
  nodeLoading::delayUntilReady(*window_, {});
  EXPECT_TRUE(nodeLoading::isInDelayedNode(*window_));
}

TEST_F(DelayedNode, IsNoLongerDelayedAfterItLeavesTheStage) {
  nodeLoading::delayUntilReady(*window_);
  window_->removeFromParent();
  stage_.frame();
  EXPECT_FALSE(nodeLoading::isInDelayedNode(*window_))
      << "a window that has left the stage must not stay delayed, because it may come back";
}

TEST_F(DelayedNode, StaysHiddenIfItWasHiddenMeanwhile) {
  nodeLoading::delayUntilReady(*window_);
  window_->setVisible(false);
  isPainted_ = true;
  stage_.run(0.5);
  EXPECT_FALSE(window_->isVisible());
  window_->setVisible(true);
  stage_.frame();
  EXPECT_EQ(stage_.colorAt(window_->toWindow().apply(position)), red);
}

TEST_F(DelayedNode, IgnoresRepeatedTapsFromBeforeItAppeared) {
  struct Button : Node {
    bool touchBegan(const Touch&) override { return ++taps; }
    int taps = 0;
  };
  auto* button = new Button;
  window_->addChild(button);
  touches::addHandler(button, 0, true);
  stage_.tap({});
  nodeLoading::setMaxDelay(0.8f);
  nodeLoading::delayUntilReady(*window_);
  touches::ignoreHastyTaps(*window_);
  for (const double pause : {0.7, 0.3}) {
    stage_.run(pause);
    stage_.tap({});
  }
  EXPECT_EQ(button->taps, 1);
}

}  // namespace
