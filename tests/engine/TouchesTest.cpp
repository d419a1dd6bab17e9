#include "engine/Touches.h"

#include <gtest/gtest.h>

#include <functional>
#include <string>

#include "tests/Stage.h"

namespace {

std::string received;

/// Writes its touches into `received`: b, m, e and c stand for began, moved, ended and cancelled. Capital letters,
/// followed by the number of fingers, stand for the events of multi-touch handlers.
struct Listener : Node {
  Listener(std::string name, bool claimsTouches = true) : name(std::move(name)), claimsTouches(claimsTouches) {}
  void record(const std::string& what) { received += name + what + " "; }

  bool touchBegan(const Touch&) override { return record("b"), claimsTouches; }
  void touchMoved(const Touch& touch) override {
    record("m" + std::to_string(int(touch.point.x - touch.previousPoint.x)));
  }
  void touchEnded(const Touch&) override { record("e"); }
  void touchCancelled(const Touch&) override { record("c"); }
  void touchesBegan(const std::vector<Touch>& all) override { record("B" + std::to_string(all.size())); }
  void touchesMoved(const std::vector<Touch>& all) override { record("M" + std::to_string(all.size())); }
  void touchesEnded(const std::vector<Touch>& all) override { record("E" + std::to_string(all.size())); }
  void touchesCancelled(const std::vector<Touch>& all) override { record("C" + std::to_string(all.size())); }

  std::string name;
  bool claimsTouches;
};

class Touches : public testing::Test {
 protected:
  Touches() { received.clear(); }

  Listener* add(Listener* listener, int priority, bool swallows = true) {
    stage.scene().addChild(listener);
    touches::addHandler(listener, priority, swallows);
    return listener;
  }
  Listener* addMulti(Listener* listener) {
    stage.scene().addChild(listener);
    touches::addMultiTouchHandler(listener);
    return listener;
  }
  Node* openPopup() {
    auto* popup = new Node;
    stage.scene().addChild(popup);
    touches::setModal(popup);
    return popup;
  }

  Stage stage;
};

TEST_F(Touches, ReachTheSmallestPriorityFirstThenTheNewestHandler) {
  add(new Listener("a", false), 0);
  add(new Listener("b", false), 0);
  add(new Listener("c", false), -127);
  stage.tap({});
  EXPECT_EQ(received, "cb bb ab ");
}

TEST_F(Touches, OnlyTheHandlerThatClaimsATouchReceivesTheRest) {
  add(new Listener("a"), 1);
  add(new Listener("b"), 0);
  addMulti(new Listener("m"));
  touches::began({{0, {10, 0}}});
  touches::moved({{0, {15, 0}}});
  touches::ended({{0, {15, 0}}});
  EXPECT_EQ(received, "bb bm5 be ");
}

TEST_F(Touches, MultiTouchHandlersReceiveFingersThatNobodyClaimed) {
  struct ClaimsLeftFingers : Listener {
    using Listener::Listener;
    bool touchBegan(const Touch& touch) override { return touch.point.x < 100; }
  };
  add(new ClaimsLeftFingers("l"), 0);
  addMulti(new Listener("m"));
  touches::began({{0, {10, 0}}, {1, {200, 0}}, {2, {300, 0}}});
  touches::moved({{0, {11, 0}}, {1, {201, 0}}, {2, {301, 0}}});
  touches::ended({{0, {11, 0}}, {2, {301, 0}}});
  EXPECT_EQ(received, "mB2 lm1 mM2 le mE1 ");
}

TEST_F(Touches, ReachOnlyTheInsideOfAnOpenPopup) {
  add(new Listener("covered"), -200);
  addMulti(new Listener("map"));
  Node* popup = openPopup();
  auto* button = new Listener("ok");
  popup->addChild(button);
  touches::addHandler(button, 0, true);
  stage.tap({});
  EXPECT_EQ(received, "okb oke ");

  received.clear();
  popup->removeFromParent();
  stage.run(1);
  stage.tap({});
  EXPECT_EQ(received, "coveredb coverede ");
}

TEST_F(Touches, EndWhenAPopupOpensOrCloses) {
  Listener* button = add(new Listener("button"), 0);
  addMulti(new Listener("map"));
  touches::began({{0, {}}});
  Node* popup = openPopup();
  touches::moved({{0, {}}});
  touches::ended({{0, {}}});
  EXPECT_EQ(received, "buttonb buttonc ");

  received.clear();
  touches::began({{0, {}}});
  popup->removeFromParent();
  touches::moved({{0, {}}});
  touches::ended({{0, {}}});
  EXPECT_EQ(received, "");

  constexpr Point onMap{100, 100};
  touches::removeHandler(button);
  touches::began({{0, onMap}});
  openPopup();
  touches::moved({{0, onMap}});
  touches::ended({{0, onMap}});
  EXPECT_EQ(received, "mapB1 mapC1 ");
}

TEST_F(Touches, HandlersCanBeRemovedWhileTheyAreCalled) {
  struct RemovesHandlers : Listener {
    using Listener::Listener;
    bool touchBegan(const Touch&) override {
      touches::removeHandler(this);
      touches::removeHandler(this);
      removeFromParent();
      touches::removeHandler(other);
      return record("b"), false;
    }
    Node* other = nullptr;
  };
  auto* other = add(new Listener("other"), 1);
  auto* remover = new RemovesHandlers("remover");
  remover->other = other;
  add(remover, 0);
  stage.tap({});
  stage.frame();
  stage.tap({});
  EXPECT_EQ(received, "removerb ");
}

TEST_F(Touches, MouseWheelActsLikeTwoFingersThatZoom) {
  struct Zoomer : Node {
    void touchesMoved(const std::vector<Touch>& all) override {
      distanceBefore = all.at(1).previousPoint.x - all.at(0).previousPoint.x;
      distanceAfter = all.at(1).point.x - all.at(0).point.x;
    }
    float distanceBefore = 0;
    float distanceAfter = 0;
  };
  auto* zoomer = new Zoomer;
  stage.scene().addChild(zoomer);
  touches::addMultiTouchHandler(zoomer);
  touches::wheelTurned({240, 160}, 2);
  EXPECT_GT(zoomer->distanceAfter, zoomer->distanceBefore);
  touches::wheelTurned({240, 160}, -2);
  EXPECT_LT(zoomer->distanceAfter, zoomer->distanceBefore);
}

TEST_F(Touches, MouseWheelPressesNoButton) {
  add(new Listener("button"), 0);
  touches::wheelTurned({240, 160}, 1);
  EXPECT_EQ(received, "");
  addMulti(new Listener("m"));
  touches::wheelTurned({240, 160}, 1);
  EXPECT_EQ(received, "mB2 mM2 mE2 ");
}

TEST_F(Touches, FingerThatLandsTwiceWithoutLiftingIsCancelledFirst) {
  add(new Listener("a"), 0, false);
  addMulti(new Listener("m"));
  touches::began({{0, {}}});
  touches::began({{0, {}}});
  touches::ended({{0, {}}});
  EXPECT_EQ(received, "ab mB1 ac mC1 ab mB1 ae mE1 ");
}

struct PopupButton : Listener {
  PopupButton(std::string name, std::function<void()> onTouch)
      : Listener(std::move(name), false), onTouch(std::move(onTouch)) {}
  bool touchBegan(const Touch& touch) override { return onTouch(), Listener::touchBegan(touch); }
  std::function<void()> onTouch;
};

TEST_F(Touches, TouchThatClosesAPopupDoesNotReachWhatItCovered) {
  add(new Listener("covered"), 0);
  addMulti(new Listener("map"));
  Node* popup = openPopup();
  auto* button = new PopupButton("ok", [popup] { popup->removeFromParent(); });
  popup->addChild(button);
  touches::addHandler(button, -1, true);
  stage.tap({});
  EXPECT_EQ(received, "okb ");
}

TEST_F(Touches, HandlersReceiveTheEndOfATouchThatOpensAPopup) {
  struct Button : Listener {
    using Listener::Listener;
    void touchEnded(const Touch& touch) override { onTouchEnded(), Listener::touchEnded(touch); }
    std::function<void()> onTouchEnded;
  };
  auto* button = new Button("button");
  button->onTouchEnded = [this] { openPopup(); };
  add(button, 0, false);
  addMulti(new Listener("map"));
  stage.tap({});
  EXPECT_EQ(received, "buttonb mapB1 buttone mapE1 ");
}

TEST_F(Touches, HandlersOffTheStageReceiveNothing) {
  const Ptr<Listener> listener = add(new Listener("a"), 0);
  listener->removeFromParent();
  stage.tap({});
  EXPECT_EQ(received, "");
  stage.scene().addChild(listener);
  stage.tap({});
  EXPECT_EQ(received, "ab ae ");
}

TEST_F(Touches, DoubleTapDoesNotReachWhatItsFirstTapUncovered) {
  constexpr Point place{50, 50}, beside{53, 48}, elsewhere{200, 50};
  add(new Listener("shop"), 0);
  Listener* closeButton = add(new Listener("close"), -1);
  stage.tap(place);
  closeButton->removeFromParent();
  stage.run(0.1);
  stage.tap(beside);
  EXPECT_EQ(received, "closeb closee ");
  stage.tap(elsewhere);
  stage.tap(beside);
  EXPECT_EQ(received, "closeb closee shopb shope shopb shope ");
}

TEST_F(Touches, RepeatedTapsBuyNothingBeneathAClosedQuestion) {
  constexpr Point place{50, 50};
  auto* goods = new Listener("goods");
  openPopup()->addChild(goods);
  touches::addHandler(goods, 0, true);
  Node* question = openPopup();
  auto* yes = new Listener("yes");
  question->addChild(yes);
  touches::addHandler(yes, 0, true);
  stage.tap(place);
  question->removeFromParent();
  touches::ignoreHastyTaps(stage.scene());
  for (const double pause : {0.1, 0.4, 0.4}) {
    stage.run(pause);
    stage.tap(place);
  }
  EXPECT_EQ(received, "yesb yese ");
  stage.run(0.6);
  stage.tap(place);
  EXPECT_EQ(received, "yesb yese goodsb goodse ");
}

TEST_F(Touches, RepeatedTapsDoNotAnswerAQuestionThatOpensBeneathThem) {
  constexpr Point place{50, 50}, besideIt{70, 65};
  add(new Listener("goods"), 0);
  stage.tap(place);
  Node* question = openPopup();
  touches::ignoreHastyTaps(*question);
  auto* yes = new Listener("yes");
  question->addChild(yes);
  touches::addHandler(yes, 0, true);
  for (const auto& [pause, finger] : {std::pair(0.1, besideIt), {0.1, place}, {0.4, place}, {0.4, place}}) {
    stage.run(pause);
    stage.tap(finger);
  }
  EXPECT_EQ(received, "goodsb goodse ");
  stage.run(0.6);
  stage.tap(place);
  EXPECT_EQ(received, "goodsb goodse yesb yese ");
}

TEST_F(Touches, QuickTapAtAnotherPlaceReachesANewWindow) {
  constexpr Point place{50, 50}, nextButton{65, 50};
  add(new Listener("card"), 0);
  stage.tap(place);
  touches::ignoreHastyTaps(*add(new Listener("choice"), -1));
  stage.run(0.25);
  stage.tap(nextButton);
  EXPECT_EQ(received, "cardb carde choiceb choicee ");
}

TEST_F(Touches, TapThatWasTooQuickWorksWhenItIsRepeated) {
  constexpr Point place{50, 50}, nextButton{70, 50};
  add(new Listener("card"), 0);
  stage.tap(place);
  touches::ignoreHastyTaps(*add(new Listener("choice"), -1));
  for (const double pause : {0.2, 0.3}) {
    EXPECT_EQ(received, "cardb carde ");
    stage.run(pause);
    stage.tap(nextButton);
  }
  EXPECT_EQ(received, "cardb carde choiceb choicee ");
}

TEST_F(Touches, TwoTapsPerSecondCountAsRepeatedTaps) {
  constexpr Point place{50, 50};
  add(new Listener("goods"), 0);
  stage.tap(place);
  touches::ignoreHastyTaps(*add(new Listener("yes"), -1));
  for (const double pause : {0.42, 0.42, 0.42, 0.58}) {  // nobody taps quite evenly
    stage.run(pause);
    touches::began({{0, place}});
    stage.run(0.1);
    touches::ended({{0, place}});
  }
  EXPECT_EQ(received, "goodsb goodse ");
  stage.run(0.8);
  stage.tap(place);
  EXPECT_EQ(received, "goodsb goodse yesb yese ");
}

TEST_F(Touches, LateQuestionIgnoresTapsOfPlayersWhoHaveNotSeenIt) {
  constexpr Point place{50, 50}, elsewhere{200, 50};
  const struct {
    const char* player;
    Point point;
    double secondsAfterQuestion;
    bool isAnswered;
  } cases[] = {
      {"taps repeatedly at the same place", place, 0.1, false},
      {"has had time to read the question", place, 0.4, true},
      {"tapped before the question appeared", elsewhere, -0.1, false},
      {"knows the question and taps elsewhere", elsewhere, 0.1, true},
  };
  add(new Listener("goods"), 0);
  for (const auto& [player, point, secondsAfterQuestion, isAnswered] : cases) {
    SCOPED_TRACE(player);
    stage.run(1);
    stage.tap(place);
    stage.run(0.6);
    Listener* question = add(new Listener("yes"), -1);
    touches::ignoreHastyTaps(*question);
    received.clear();
    touches::began({{0, point, {}, gameClock::now() + secondsAfterQuestion}});
    touches::ended({{0, point}});
    EXPECT_EQ(received, isAnswered ? "yesb yese " : "");
    question->removeFromParent();
  }
}

TEST_F(Touches, RepeatedTapsBuyNothingEvenIfTheFingerDrifts) {
  add(new Listener("goods"), 0);
  stage.tap({50, 50});
  touches::ignoreHastyTaps(*add(new Listener("yes"), -1));
  for (float x = 58; x < 200; x += 8) {
    stage.run(0.25);
    stage.tap({x, 50});
  }
  EXPECT_EQ(received, "goodsb goodse ");
}

TEST_F(Touches, UnexpectedPopupIgnoresOnlyRepeatedTapsAtItsOwnPlace) {
  constexpr char shopTap[] = "shopb shope ";
  add(new Listener("shop"), 0);
  for (const auto& [place, afterShortPause] : {std::pair(Point{50, 50}, ""), {Point{150, 50}, shopTap}}) {
    stage.tap(place);
    auto* popup = new Node;
    popup->setSize({100, 100});
    stage.scene().addChild(popup);
    touches::ignoreHastyTapsOn(*popup);
    for (const auto& [pause, expected] : {std::pair(0.4, afterShortPause), {0.6, shopTap}}) {
      stage.run(pause);
      received.clear();
      stage.tap(place);
      EXPECT_EQ(received, expected);
    }
    popup->removeFromParent();
  }
}

}  // namespace
