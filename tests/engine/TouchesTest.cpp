#include "engine/Touches.h"

#include <gtest/gtest.h>

#include <functional>
#include <string>

#include "tests/Stage.h"

namespace {

std::string story;

/// Writes its touches into `story`: b, m, e and c stand for began, moved, ended and cancelled. Capital letters,
/// followed by the number of fingers, stand for the events of multi-touch handlers.
struct Listener : Node {
  Listener(std::string name, bool claims = true) : name(std::move(name)), claims(claims) {}
  void write(const std::string& what) { story += name + what + " "; }

  bool touchBegan(const Touch&) override { return write("b"), claims; }
  void touchMoved(const Touch& touch) override { write("m" + std::to_string(int(touch.point.x - touch.previous.x))); }
  void touchEnded(const Touch&) override { write("e"); }
  void touchCancelled(const Touch&) override { write("c"); }
  void touchesBegan(const std::vector<Touch>& all) override { write("B" + std::to_string(all.size())); }
  void touchesMoved(const std::vector<Touch>& all) override { write("M" + std::to_string(all.size())); }
  void touchesEnded(const std::vector<Touch>& all) override { write("E" + std::to_string(all.size())); }
  void touchesCancelled(const std::vector<Touch>& all) override { write("C" + std::to_string(all.size())); }

  std::string name;
  bool claims;
};

class Touches : public testing::Test {
 protected:
  Touches() { story.clear(); }

  Listener* add(Listener* listener, int priority, bool swallows = true) {
    stage.scene().addChild(listener);
    touches::add(listener, priority, swallows);
    return listener;
  }
  Listener* addMulti(Listener* listener) {
    stage.scene().addChild(listener);
    touches::addMultiTouch(listener);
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

TEST_F(Touches, TheSmallestPriorityIsAskedFirstThenTheLatest) {
  add(new Listener("a", false), 0);
  add(new Listener("b", false), 0);
  add(new Listener("c", false), -127);
  stage.tap({});
  EXPECT_EQ(story, "cb bb ab ");
}

TEST_F(Touches, OnlyTheClaimerHearsTheRest) {
  add(new Listener("a"), 1);
  add(new Listener("b"), 0);
  addMulti(new Listener("m"));
  touches::began({{0, {10, 0}}});
  touches::moved({{0, {15, 0}}});
  touches::ended({{0, {15, 0}}});
  EXPECT_EQ(story, "bb bm5 be ");
}

TEST_F(Touches, MultiTouchHandlersHearTheFingersNobodyTook) {
  struct Left : Listener {
    using Listener::Listener;
    bool touchBegan(const Touch& touch) override { return touch.point.x < 100; }
  };
  add(new Left("l"), 0);
  addMulti(new Listener("m"));
  touches::began({{0, {10, 0}}, {1, {200, 0}}, {2, {300, 0}}});
  touches::moved({{0, {11, 0}}, {1, {201, 0}}, {2, {301, 0}}});
  touches::ended({{0, {11, 0}}, {2, {301, 0}}});
  EXPECT_EQ(story, "mB2 lm1 mM2 le mE1 ");
}

TEST_F(Touches, APopupLetsFingersReachOnlyWhatIsInIt) {
  add(new Listener("covered"), -200);
  addMulti(new Listener("map"));
  Node* popup = openPopup();
  auto* button = new Listener("ok");
  popup->addChild(button);
  touches::add(button, 0, true);
  stage.tap({});
  EXPECT_EQ(story, "okb oke ");

  story.clear();
  popup->removeFromParent();
  stage.run(1);
  stage.tap({});
  EXPECT_EQ(story, "coveredb coverede ");
}

TEST_F(Touches, AFingerIsSpentWhenAPopupOpensOrClosesUnderIt) {
  Listener* button = add(new Listener("button"), 0);
  addMulti(new Listener("map"));
  touches::began({{0, {}}});
  Node* popup = openPopup();
  touches::moved({{0, {}}});
  touches::ended({{0, {}}});
  EXPECT_EQ(story, "buttonb buttonc ");

  story.clear();
  touches::began({{0, {}}});
  popup->removeFromParent();
  touches::moved({{0, {}}});
  touches::ended({{0, {}}});
  EXPECT_EQ(story, "");

  constexpr Point onMap{100, 100};
  touches::remove(button);
  touches::began({{0, onMap}});
  openPopup();
  touches::moved({{0, onMap}});
  touches::ended({{0, onMap}});
  EXPECT_EQ(story, "mapB1 mapC1 ");
}

TEST_F(Touches, HandlersMayGoWhileTheyAreCalled) {
  struct Leaver : Listener {
    using Listener::Listener;
    bool touchBegan(const Touch&) override {
      touches::remove(this);
      touches::remove(this);
      removeFromParent();
      touches::remove(other);
      return write("b"), false;
    }
    Node* other = nullptr;
  };
  auto* other = add(new Listener("other"), 1);
  auto* leaver = new Leaver("leaver");
  leaver->other = other;
  add(leaver, 0);
  stage.tap({});
  stage.frame();
  stage.tap({});
  EXPECT_EQ(story, "leaverb ");
}

TEST_F(Touches, TheWheelIsTwoFingers) {
  struct Zoomer : Node {
    void touchesMoved(const std::vector<Touch>& all) override {
      before = all.at(1).previous.x - all.at(0).previous.x;
      after = all.at(1).point.x - all.at(0).point.x;
    }
    float before = 0;
    float after = 0;
  };
  auto* zoomer = new Zoomer;
  stage.scene().addChild(zoomer);
  touches::addMultiTouch(zoomer);
  touches::wheel({240, 160}, 2);
  EXPECT_GT(zoomer->after, zoomer->before);
  touches::wheel({240, 160}, -2);
  EXPECT_LT(zoomer->after, zoomer->before);
}

TEST_F(Touches, TheWheelPressesNothing) {
  add(new Listener("button"), 0);
  touches::wheel({240, 160}, 1);
  EXPECT_EQ(story, "");
  addMulti(new Listener("m"));
  touches::wheel({240, 160}, 1);
  EXPECT_EQ(story, "mB2 mM2 mE2 ");
}

TEST_F(Touches, AFingerThatLandsAgainWithoutLiftingIsCancelledFirst) {
  add(new Listener("a"), 0, false);
  addMulti(new Listener("m"));
  touches::began({{0, {}}});
  touches::began({{0, {}}});
  touches::ended({{0, {}}});
  EXPECT_EQ(story, "ab mB1 ac mC1 ab mB1 ae mE1 ");
}

/// Opens or closes a pop-up as soon as it is touched.
struct Opener : Listener {
  Opener(std::string name, std::function<void()> act) : Listener(std::move(name), false), act(std::move(act)) {}
  bool touchBegan(const Touch& touch) override { return act(), Listener::touchBegan(touch); }
  std::function<void()> act;
};

TEST_F(Touches, WhatAPopupCoveredDoesNotHearTheFingerThatClosedIt) {
  add(new Listener("covered"), 0);
  addMulti(new Listener("map"));
  Node* popup = openPopup();
  auto* button = new Opener("ok", [popup] { popup->removeFromParent(); });
  popup->addChild(button);
  touches::add(button, -1, true);
  stage.tap({});
  EXPECT_EQ(story, "okb ");
}

TEST_F(Touches, WhatFollowedAFingerHearsItsEndAlsoWhenAPopupOpens) {
  struct Button : Listener {
    using Listener::Listener;
    void touchEnded(const Touch& touch) override { open(), Listener::touchEnded(touch); }
    std::function<void()> open;
  };
  auto* button = new Button("button");
  button->open = [this] { openPopup(); };
  add(button, 0, false);
  addMulti(new Listener("map"));
  stage.tap({});
  EXPECT_EQ(story, "buttonb mapB1 buttone mapE1 ");
}

TEST_F(Touches, HandlersSleepOffTheStage) {
  const Ptr<Listener> listener = add(new Listener("a"), 0);
  listener->removeFromParent();
  stage.tap({});
  EXPECT_EQ(story, "");
  stage.scene().addChild(listener);
  stage.tap({});
  EXPECT_EQ(story, "ab ae ");
}

TEST_F(Touches, TheSecondHalfOfADoubleTapIsForWhatTheFirstHasClosed) {
  constexpr Point place{50, 50}, beside{53, 48}, elsewhere{200, 50};
  add(new Listener("shop"), 0);
  Listener* cross = add(new Listener("cross"), -1);
  stage.tap(place);
  cross->removeFromParent();
  stage.run(0.1);
  stage.tap(beside);
  EXPECT_EQ(story, "crossb crosse ");
  stage.tap(elsewhere);
  stage.tap(beside);
  EXPECT_EQ(story, "crossb crosse shopb shope shopb shope ");
}

TEST_F(Touches, WhoTapsOnAndOnWhereAQuestionWasBuysNothingBeneath) {
  constexpr Point place{50, 50};
  auto* goods = new Listener("goods");
  openPopup()->addChild(goods);
  touches::add(goods, 0, true);
  Node* question = openPopup();
  auto* yes = new Listener("yes");
  question->addChild(yes);
  touches::add(yes, 0, true);
  stage.tap(place);
  question->removeFromParent();
  touches::mustBeRead(stage.scene());
  for (const double pause : {0.1, 0.4, 0.4}) {
    stage.run(pause);
    stage.tap(place);
  }
  EXPECT_EQ(story, "yesb yese ");
  stage.run(0.6);
  stage.tap(place);
  EXPECT_EQ(story, "yesb yese goodsb goodse ");
}

TEST_F(Touches, WhoTapsOnAndOnWhereAQuestionOpensHasNotReadIt) {
  constexpr Point place{50, 50}, besideIt{70, 65};
  add(new Listener("goods"), 0);
  stage.tap(place);
  Node* question = openPopup();
  touches::mustBeRead(*question);
  auto* yes = new Listener("yes");
  question->addChild(yes);
  touches::add(yes, 0, true);
  for (const auto& [pause, finger] : {std::pair(0.1, besideIt), {0.1, place}, {0.4, place}, {0.4, place}}) {
    stage.run(pause);
    stage.tap(finger);
  }
  EXPECT_EQ(story, "goodsb goodse ");
  stage.run(0.6);
  stage.tap(place);
  EXPECT_EQ(story, "goodsb goodse yesb yese ");
}

TEST_F(Touches, WhoKnowsAWindowByHeartIsHeardBesideWhereHeHasOpenedIt) {
  constexpr Point place{50, 50}, nextButton{65, 50};
  add(new Listener("card"), 0);
  stage.tap(place);
  touches::mustBeRead(*add(new Listener("choice"), -1));
  stage.run(0.25);
  stage.tap(nextButton);
  EXPECT_EQ(story, "cardb carde choiceb choicee ");
}

TEST_F(Touches, WhoAimsTooQuicklyIsHeardWhenHeTapsThereAgain) {
  constexpr Point place{50, 50}, nextButton{70, 50};
  add(new Listener("card"), 0);
  stage.tap(place);
  touches::mustBeRead(*add(new Listener("choice"), -1));
  for (const double pause : {0.2, 0.3}) {
    EXPECT_EQ(story, "cardb carde ");
    stage.run(pause);
    stage.tap(nextButton);
  }
  EXPECT_EQ(story, "cardb carde choiceb choicee ");
}

TEST_F(Touches, WhoTapsTwiceASecondHasNotPaused) {
  constexpr Point place{50, 50};
  add(new Listener("goods"), 0);
  stage.tap(place);
  touches::mustBeRead(*add(new Listener("yes"), -1));
  for (const double pause : {0.42, 0.42, 0.42, 0.58}) {  // nobody taps quite evenly
    stage.run(pause);
    touches::began({{0, place}});
    stage.run(0.1);
    touches::ended({{0, place}});
  }
  EXPECT_EQ(story, "goodsb goodse ");
  stage.run(0.8);
  stage.tap(place);
  EXPECT_EQ(story, "goodsb goodse yesb yese ");
}

TEST_F(Touches, WhatComesLateIsMeantByThoseWhoCanHaveSeenIt) {
  constexpr Point place{50, 50}, elsewhere{200, 50};
  const struct {
    const char* who;
    Point at;
    double afterItCame;
    bool isHeard;
  } cases[] = {
      {"taps again as it comes", place, 0.1, false},
      {"has looked at it", place, 0.4, true},
      {"meant something else when he landed", elsewhere, -0.1, false},
      {"knows it by heart", elsewhere, 0.1, true},
  };
  add(new Listener("goods"), 0);
  for (const auto& [who, at, afterItCame, isHeard] : cases) {
    SCOPED_TRACE(who);
    stage.run(1);
    stage.tap(place);
    stage.run(0.6);
    Listener* question = add(new Listener("yes"), -1);
    touches::mustBeRead(*question);
    story.clear();
    touches::began({{0, at, {}, gameClock::now() + afterItCame}});
    touches::ended({{0, at}});
    EXPECT_EQ(story, isHeard ? "yesb yese " : "");
    question->removeFromParent();
  }
}

TEST_F(Touches, WhoHammersBuysNothingHoweverFarHisFingerDrifts) {
  add(new Listener("goods"), 0);
  stage.tap({50, 50});
  touches::mustBeRead(*add(new Listener("yes"), -1));
  for (float x = 58; x < 200; x += 8) {
    stage.run(0.25);
    stage.tap({x, 50});
  }
  EXPECT_EQ(story, "goodsb goodse ");
}

TEST_F(Touches, WhatComesUnaskedIsKeptOnlyFromWhoTapsOnAndOnThere) {
  constexpr char heard[] = "shopb shope ";
  add(new Listener("shop"), 0);
  for (const auto& [place, atOnce] : {std::pair(Point{50, 50}, ""), {Point{150, 50}, heard}}) {
    stage.tap(place);
    auto* request = new Node;
    request->setSize({100, 100});
    stage.scene().addChild(request);
    touches::protectFromHastyTaps(*request);
    for (const auto& [pause, expected] : {std::pair(0.4, atOnce), {0.6, heard}}) {
      stage.run(pause);
      story.clear();
      stage.tap(place);
      EXPECT_EQ(story, expected);
    }
    request->removeFromParent();
  }
}

}  // namespace
