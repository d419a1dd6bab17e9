#include "engine/Node.h"

#include <gtest/gtest.h>

#include <string>

#include "engine/Timers.h"
#include "tests/Stage.h"

namespace {

std::vector<int> tags(const Node& node) {
  std::vector<int> tags;
  for (const auto& child : node.children()) tags.push_back(child->tag());
  return tags;
}

void expectNear(Point a, Point b) {
  EXPECT_NEAR(a.x, b.x, 1e-3);
  EXPECT_NEAR(a.y, b.y, 1e-3);
}

TEST(Node, ChildrenAreSortedByZThenByArrival) {
  const Ptr<Node> parent = new Node;
  parent->addChild(new Node, 5, 1);
  parent->addChild(new Node, 0, 2);
  parent->addChild(new Node, 5, 3);
  parent->addChild(new Node, -1, 4);
  parent->addChild(new Node, 0, 5);
  EXPECT_EQ(tags(*parent), (std::vector{4, 2, 5, 1, 3}));

  parent->childByTag(1)->setZ(0);
  EXPECT_EQ(tags(*parent), (std::vector{4, 2, 5, 1, 3}));
  parent->childByTag(2)->setZ(9);
  EXPECT_EQ(tags(*parent), (std::vector{4, 5, 1, 3, 2}));
}

TEST(Node, SortedChildrenKeepTheirOrder) {
  Stage stage;
  Node& parent = stage.scene();
  for (const int tag : {1, 2, 3, 4}) parent.addChild(new Node, 0, tag);
  parent.sortChildren([](const Node& a, const Node& b) { return a.tag() > b.tag(); });
  stage.run(0.1);
  EXPECT_EQ(tags(parent), (std::vector{4, 3, 2, 1}));
}

TEST(Node, ChildByTagFindsTheFirstAddedOfEqualTags) {
  const Ptr<Node> parent = new Node;
  auto* first = new Node;
  parent->addChild(first, 10, 64);
  parent->addChild(new Node, 0, 64);
  EXPECT_EQ(parent->childByTag(64), first);
  parent->removeChildByTag(64);
  EXPECT_EQ(parent->children().size(), 1u);
  EXPECT_NE(parent->childByTag(64), first);
}

TEST(Node, ChildPositionsCountFromTheBottomLeftCorner) {
  const Ptr<Node> parent = new Node;
  parent->setSize({100, 50});
  parent->setAnchor({0.5f, 0.5f});
  parent->setPosition({200, 100});
  parent->setScale(2, 3);
  auto* child = new Node;
  child->setPosition({10, 20});
  parent->addChild(child);
  expectNear(child->toWindow().apply({0, 0}), {200 - 100 + 20, 100 - 75 + 60});
  expectNear(child->fromWindow({120, 85}), {0, 0});
  expectNear(parent->fromWindowToAnchor({202, 103}), {1, 1});
}

TEST(Node, RotatesClockwiseAroundItsAnchor) {
  const Ptr<Node> node = new Node;
  node->setSize({10, 10});
  node->setAnchor({0.5f, 0.5f});
  node->setRotation(90);
  expectNear(node->toParent().apply({5, 10}), {5, 0});
}

TEST(Layer, IsPositionedByItsCornerButScaledAroundItsCentre) {
  const Ptr<Layer> layer = new Layer;
  layer->setPosition({10, 20});
  expectNear(layer->toWindow().apply({0, 0}), {10, 20});
  layer->setScale(0.5f);
  expectNear(layer->toWindow().apply({100, 60}), {10 + 100 + 140 * 0.5f, 20 + 60 + 100 * 0.5f});
}

/// Records that it enters (e) or leaves (x) the stage and that its timer runs (t).
struct Recorder : Node {
  void onEnter() override { history += 'e'; }
  void onExit() override { history += 'x'; }
  void tick(float) { history += 't'; }
  std::string history;
};

TEST(Node, TimersPauseWhileItIsOffTheStage) {
  Stage stage;
  const Ptr<Recorder> recorder = new Recorder;
  timers::callEvery(timers::eachFrame, {recorder.get(), &Recorder::tick});
  stage.frame();
  EXPECT_EQ(recorder->history, "");

  stage.scene().addChild(recorder);
  stage.frame();
  recorder->removeFromParent(Node::OnRemoval::pause);
  stage.frame();
  EXPECT_EQ(recorder->history, "etx");

  auto* group = new Node;
  group->addChild(recorder);
  stage.scene().addChild(group);
  stage.frame();
  group->removeFromParent();
  stage.scene().addChild(recorder);
  stage.frame();
  EXPECT_EQ(recorder->history, "etxetxe");
}

TEST(Node, ChildThatOutlivesItsParentHasNoParent) {
  Ptr<Node> parent = new Node;
  const Ptr<Node> child = new Node;
  parent->addChild(child);
  parent = nullptr;
  Ref::destroyUnheldObjects();
  EXPECT_EQ(child->parent(), nullptr);
}

/// Removes itself as soon as it is shown, like a screen that has nothing to show.
struct RemovesItselfOnEnter : Node {
  void onEnter() override { removeFromParent(); }
};

/// Behaves like a pop-up that is being closed: it removes itself once more, adds a node, and asks for the running
/// scene.
struct Closing : Node {
  void onExit() override {
    removeFromParent();
    addChild(new Recorder);
    runningSceneOnExit = director::runningScene();
  }
  const Scene* runningSceneOnExit = nullptr;
};

TEST(Node, CanRemoveItselfAgainInOnExit) {
  Stage stage;
  const Ptr<Closing> closing = new Closing;
  stage.scene().addChild(closing);
  closing->removeFromParent();
  ASSERT_EQ(closing->children().size(), 1u);
  EXPECT_EQ(static_cast<Recorder&>(*closing->children()[0]).history, "");
}

TEST(Node, OldSceneIsStillTheRunningOneInOnExit) {
  Stage stage;
  const Ptr<Scene> old = &stage.scene();
  const Ptr<Closing> closing = new Closing;
  old->addChild(closing);
  director::changeSceneTo(new Scene);
  stage.frame();
  EXPECT_EQ(closing->runningSceneOnExit, old);
  EXPECT_NE(&stage.scene(), old);
}

TEST(Node, CanRemoveItselfInOnEnter) {
  Stage stage;
  auto* group = new Node;
  group->addChild(new RemovesItselfOnEnter);
  group->addChild(new Recorder);
  stage.scene().addChild(group);
  ASSERT_EQ(group->children().size(), 1u);
  EXPECT_EQ(static_cast<Recorder&>(*group->children()[0]).history, "e");
}

/// Also removes its parent when it is removed, like a pop-up that cleans up.
struct RemovesParentOnExit : Recorder {
  void onExit() override {
    Recorder::onExit();
    parent()->removeFromParent();
    removeFromParent();
  }
};

TEST(Node, CanRemoveItsParentInOnExit) {
  Stage stage;
  const Ptr<RemovesParentOnExit> child = new RemovesParentOnExit;
  const Ptr<Recorder> group = new Recorder;
  group->addChild(child);
  stage.scene().addChild(group);
  group->removeFromParent();
  EXPECT_EQ(child->history, "ex");
  EXPECT_EQ(group->history, "ex");

  group->addChild(child);
  stage.scene().addChild(group);
  director::changeSceneTo(new Scene);
  stage.frame();
  EXPECT_EQ(child->history, "exex");
  EXPECT_EQ(group->history, "exex");
}

/// Removes all siblings before it as soon as it is shown.
struct RemovesEarlierSiblings : Node {
  void onEnter() override {
    while (parent()->children().front() != this) parent()->removeChild(parent()->children().front());
  }
};

TEST(Node, EntersTheStageEvenIfASiblingRemovesOthers) {
  Stage stage;
  auto* group = new Node;
  auto* last = new Recorder;
  for (Node* child : {new Node, new Node, static_cast<Node*>(new RemovesEarlierSiblings), static_cast<Node*>(last)})
    group->addChild(child);
  stage.scene().addChild(group);
  EXPECT_EQ(last->history, "e");
}

}  // namespace
