#include <gtest/gtest.h>

#include "engine/Application.h"
#include "engine/Clock.h"
#include "src/launch/AppDelegate.h"
#include "src/play/GameScene.h"
#include "src/ui/lists/VerticalScroll.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "tests/Stage.h"

namespace {

/// An item of 50 x 50 points that counts its taps.
class Item : public cUIScrollitem {
 public:
  Item() { setSize({50, 50}); }
  void loadSprite() override { ++shown; }
  void removeSprites() override { --shown; }
  bool touchEndedWithLocation(Point point) override {
    const bool isInside = containsWindowPoint(point);
    taps += isInside;
    return isInside;
  }
  void onChosen() { ++chosen; }

  inline static int shown = 0;
  int taps = 0;
  int chosen = 0;
};

class Lists : public testing::Test {
 protected:
  void SetUp() override { stage.scene().addChild(new GameScene, 3, GameScene::stageTag); }

  template <class List>
  List* fillList(List* list, int count, Point step) {
    list->setPosition({100, 100});
    stage.scene().addChild(list, 10);
    for (int i = 0; i < count; ++i) {
      auto* item = new Item;
      item->setPosition(step * static_cast<float>(i));
      list->addItem(item);
    }
    return list;
  }
  cUICustomScroll* createRow(int count) {
    auto* list = new cUICustomScroll({200, 60});
    list->initScroll(4, count);
    list->setUseSubScroll(false);
    return fillList(list, count, {50, 0});
  }
  static float itemX(const ScrollLayer& list, int item) { return list.getItemIdx(item)->toWindow().tx; }

  Stage stage{Stage::Show::emptyScene};
};

TEST_F(Lists, LoadPicturesOnlyForNearbyItems) {
  const auto* list = createRow(500);
  EXPECT_LE(Item::shown, 4 + 4);
  for (int i = 0; i < 20; ++i) stage.drag({280, 130}, {120, 130}, 0.05);
  stage.run(5);
  EXPECT_GT(list->currentColumn(), 20);
  EXPECT_LE(Item::shown, 4 + 5);
}

TEST_F(Lists, GlideAfterAFlickAndStopWithinTheirEnds) {
  const auto* list = createRow(12);
  stage.drag({250, 130}, {200, 130}, 0.1);
  const float released = itemX(*list, 0);
  stage.run(3);
  EXPECT_LT(itemX(*list, 0), released);
  // A list that is pulled far beyond one of its ends must come back. This must also work if the finger rests there
  // before it leaves, or moves back a little.
  for (const float to : {299.f, 101.f}) {
    const int end = to > 200 ? 0 : 11;
    const float place = to > 200 ? 100 : 250;
    for (int i = 0; i < 6; ++i) stage.drag({200, 130}, {to, 130}, 0.2);
    stage.run(8);
    EXPECT_NEAR(itemX(*list, end), place, 0.01) << end;
    for (const float slip : {0.f, to > 200 ? -3.f : 3.f}) {
      const Point last{to + slip, 130};
      touches::began({{0, {200, 130}}});
      touches::moved({{0, {to, 130}}});
      stage.run(0.3);
      if (slip != 0) touches::moved({{0, last}});
      touches::ended({{0, last}});
      stage.run(3);
      EXPECT_NEAR(itemX(*list, end), place, 0.01) << end << " by " << slip;
    }
  }
}

TEST_F(Lists, GlideAsFastAsTheFingerMovedWhenItLeft) {
  auto* list = createRow(60);
  // Moves the finger by 180 points in 0.2 seconds, in `moves` touch events and `frames` frames, and then waits for
  // `rest` seconds. Returns how far the list glides when the finger has left.
  const auto glideAfter = [&](int moves, int frames, double rest) {
    constexpr double seconds = 0.2;
    list->setMoveCurrentIndex(20);
    const double landed = gameClock::now();
    Point finger{280, 130};
    touches::began({{0, finger}});
    for (int i = 0; i < moves; ++i) {
      if (i % (moves / frames) == 0) gameClock::advance(seconds / frames), application::runFrame();
      finger.x -= 180.f / static_cast<float>(moves);
      touches::moved({{0, finger, {}, landed + seconds * (i + 1) / moves}});
    }
    gameClock::advance(rest);
    application::runFrame();
    const float released = list->scrollPosition();
    touches::ended({{0, finger}});
    stage.run(3);
    return released - list->scrollPosition();
  };
  constexpr double noRest = 0.005;
  EXPECT_NEAR(glideAfter(12, 12, noRest), 97, 20);
  EXPECT_NEAR(glideAfter(192, 12, noRest), 97, 20)
      << "the speed must not depend on the number of events, because some mice send a thousand a second";
  EXPECT_NEAR(glideAfter(12, 1, noRest), 97, 20)
      << "the speed must be the same if all events arrive in one slow frame";
  EXPECT_EQ(glideAfter(12, 12, 0.1), 0);
}

TEST_F(Lists, GlideSmoothlyAtAnyFrameRate) {
  auto* list = createRow(12);
  for (const int framesASecond : {30, 60, 120}) {
    list->setMoveCurrentIndex(0);
    touches::wheelTurned({200, 130}, -3);
    for (int i = 0; i < framesASecond * 3 / 10; ++i) {
      const float before = list->scrollPosition();
      gameClock::advance(1. / framesASecond);
      application::runFrame();
      EXPECT_LT(list->scrollPosition(), before) << framesASecond;
    }
    EXPECT_NEAR(list->scrollPosition(), -90, 6) << framesASecond;
    stage.run(0.7);
    EXPECT_FALSE(list->isGliding()) << framesASecond;
  }
}

TEST_F(Lists, StopGlidingWhileAFingerHoldsAnItem) {
  struct TouchTakingItem : Item {
    TouchTakingItem() { setSize({1500, 50}); }
    bool touchBeganWithLocation(Point) override { return true; }
  };
  auto* list = createRow(30);
  list->addItem(new TouchTakingItem);
  stage.drag({250, 130}, {200, 130}, 0.1);
  touches::began({{0, {150, 130}}});
  touches::moved({{0, {190, 130}}});
  const float held = itemX(*list, 0);
  stage.run(0.5);
  EXPECT_EQ(itemX(*list, 0), held);
}

TEST_F(Lists, PassATapOnlyToTheVisibleItemUnderIt) {
  const auto* list = createRow(12);
  stage.tap({175, 110});
  stage.tap({175, 170});
  stage.tap({325, 110});  // the fifth item is there, but outside of the visible part
  touches::began({{0, {175, 110}}, {1, {175, 110}}});
  touches::cancelAll();  // neither finger has tapped
  for (const float slip : {0.f, 1.f}) {
    touches::began({{0, {175, 110}}, {1, {175, 110}}});
    touches::cancelled({{1, {175, 110}}});
    if (slip != 0) touches::moved({{0, {175 + slip, 110}}});
    touches::ended({{0, {175 + slip, 110}}});  // the finger that stayed hasn't tapped, either
  }
  stage.drag({190, 110}, {180, 110});  // a short flick
  EXPECT_EQ(dynamic_cast<Item*>(list->getItemIdx(1))->taps, 1);
  EXPECT_EQ(dynamic_cast<Item*>(list->getItemIdx(4))->taps, 0);
}

TEST_F(Lists, DoNotScrollIfAllItemsFit) {
  const auto* list = createRow(4);
  stage.drag({250, 130}, {150, 130}, 0.1);
  EXPECT_FLOAT_EQ(itemX(*list, 0), 100);
  stage.run(2);
  EXPECT_FLOAT_EQ(itemX(*list, 0), 100);
}

TEST_F(Lists, CanBeClearedAndFilledAgain) {
  auto* list = createRow(12);
  list->setMoveCurrentIndex(5);
  EXPECT_EQ(list->currentColumn(), 5);
  list->setMoveCurrentIndex(12);
  EXPECT_EQ(list->currentColumn(), 5);
  list->resizeScroll(1);
  EXPECT_EQ(Item::shown, 0);
  list->addItem(new Item);
  EXPECT_FLOAT_EQ(itemX(*list, 0), 100);
  EXPECT_EQ(list->itemCount(), 1);
}

TEST_F(Lists, ScrollToAColumnDespiteGapsBetweenColumns) {
  auto* list = new cUICustomScroll({200, 60});
  list->initScroll(3, 30);
  list->setUseSubScroll(true);
  fillList(list, 30, {60, 0});
  list->setMoveCurrentIndex(20);
  EXPECT_EQ(list->currentColumn(), 20);
  EXPECT_FLOAT_EQ(itemX(*list, 20), 100);
}

TEST_F(Lists, IgnoreASecondFingerOnListOrScrollBar) {
  const auto* list = createRow(12);
  const Point thumb{105, 110};
  const Point beyond{400, 110};
  const Point item{250, 140};
  touches::began({{0, item}});
  touches::began({{1, thumb}});
  touches::moved({{1, beyond}});
  touches::ended({{1, beyond}, {0, item}});
  EXPECT_EQ(list->currentColumn(), 0);

  touches::began({{0, thumb}});
  touches::began({{1, item}});
  touches::moved({{1, {200, 140}}});
  EXPECT_FLOAT_EQ(itemX(*list, 0), 100);
  touches::moved({{0, beyond}});
  touches::ended({{0, beyond}, {1, item}});
  EXPECT_EQ(list->currentColumn(), 8);
}

TEST_F(Lists, FollowTheScrollBarEvenWhileGliding) {
  const auto* list = createRow(12);
  stage.drag({280, 130}, {200, 130}, 0.05);
  touches::began({{0, {105, 110}}});
  touches::moved({{0, {400, 110}}});
  stage.run(0.2);
  touches::ended({{0, {400, 110}}});
  stage.run(3);
  EXPECT_EQ(list->currentColumn(), 8);
}

TEST_F(Lists, GlideEvenlyToAnItem) {
  auto* list = new UICustomAlterScroll({200, 60});
  list->initScroll(4, 12);
  fillList(list, 12, {50, 0});
  list->setAniMoveCurrentIndex(6);
  stage.run(1);
  EXPECT_NEAR(itemX(*list, 6), 250, 10);
  stage.run(1.1);
  EXPECT_FLOAT_EQ(itemX(*list, 6), 100);
  list->setAniMoveCurrentIndex(11);
  stage.run(2);
  EXPECT_FLOAT_EQ(itemX(*list, 11), 100) << "it must be possible to move the last item to the beginning, too";
}

TEST_F(Lists, ReachTheLastColumnAfterAFlick) {
  auto* list = createRow(12);
  for (float pulled = 0; pulled < 10; pulled += 0.37f) {
    list->setMoveCurrentIndex(7);
    stage.drag({250, 130}, {170 + pulled, 130}, 0.05);
    stage.run(5);
    EXPECT_EQ(list->currentColumn(), 8) << pulled;
  }
}

TEST_F(Lists, IgnoreTapsOnButtonsOfHiddenItems) {
  auto* list = createRow(12);
  std::vector<ZupSpriteTouch*> buttons;
  for (const int item : {1, 4}) {  // the fifth one is outside of the visible part
    auto* button = new ZupSpriteTouch(new Texture(Pixels(40, 40, {255, 0, 0})), 0);
    button->setAnchor({0, 0});
    list->getItemIdx(item)->addChild(button);
    buttons.push_back(button);
  }
  stage.tap({170, 110});
  stage.tap({320, 110});
  EXPECT_TRUE(buttons[0]->isSelected());
  EXPECT_FALSE(buttons[1]->isSelected());
}

/// A finger that moves, or stops a gliding list, must not buy the card under it.
TEST_F(Lists, PassTapsToCardsOnlyIfTheFingerHasNotMoved) {
  auto* list = createRow(12);
  auto* button = new ZupSpriteTouch(new Texture(Pixels(40, 120, {255, 0, 0})), 0);
  button->setAnchor({0, 0});
  list->getItemIdx(2)->addChild(button);
  const auto* card = dynamic_cast<Item*>(list->getItemIdx(1));
  struct Gesture {
    Point by;
    bool isTap;
  };
  for (const Gesture& gesture : {Gesture{{3, -10}, true}, Gesture{{0, -22}, false}, Gesture{{-30, 0}, false}}) {
    for (const float x : {170.f, 215.f}) {
      const Point from{x, 145}, to = from + gesture.by;
      const int before = card->taps;
      touches::began({{0, from}});
      touches::moved({{0, to}});
      touches::moved({{0, to}});  // the finger stands still before it leaves
      touches::ended({{0, to}});
      const bool isTapped = x < 200 ? card->taps > before : button->isSelected();
      EXPECT_EQ(isTapped, gesture.isTap) << x << " by " << gesture.by.x << ", " << gesture.by.y;
      list->setMoveCurrentIndex(0);
    }
  }
  list->setMoveCurrentIndex(8);
  stage.drag({120, 145}, {180, 145}, 0.05);
  stage.run(0.1);
  const float stopped = itemX(*list, 0);
  const auto taps = [&] {
    int all = 0;
    for (int i = 0; i < list->itemCount(); ++i) all += dynamic_cast<Item*>(list->getItemIdx(i))->taps;
    return all;
  };
  const int before = taps();
  stage.tap({170, 145});
  stage.run(0.2);
  EXPECT_FLOAT_EQ(itemX(*list, 0), stopped);
  EXPECT_EQ(taps(), before);
  stage.tap({170, 145});
  EXPECT_EQ(taps(), before + 1);
}

TEST_F(Lists, ScrollInsteadOfPressingAButtonThatIsDragged) {
  auto* list = createRow(12);
  Ptr<cUIButtonAction> button = new cUIButtonAction("");
  button->setTexture(new Texture(Pixels(80, 80, {255, 0, 0})));
  button->setAnchor({0, 0});
  list->getItemIdx(3)->addChild(button);
  stage.drag({270, 130}, {210, 130}, 0.1);
  EXPECT_LT(itemX(*list, 0), 60);
  EXPECT_FALSE(button->isSelected());
  EXPECT_FLOAT_EQ(button->scaleX(), 1) << "the button must not look pressed";
  stage.run(5);
  EXPECT_GT(list->currentColumn(), 1) << "the list must go on gliding";

  list->setMoveCurrentIndex(0);
  touches::began({{0, {270, 130}}});
  button->removeFromParent();  // as if its card had been replaced meanwhile
  touches::ended({{0, {270, 130}}});
  const auto* card = dynamic_cast<Item*>(list->getItemIdx(1));
  stage.tap({175, 130});
  EXPECT_EQ(card->taps, 1);
}

TEST_F(Lists, ScrollWithTheMouseWheelUnderThePointer) {
  const auto* list = createRow(12);
  const auto turnWheel = [&](Point at, std::initializer_list<float> steps) {
    for (const float step : steps) touches::wheelTurned(at, step);
    stage.run(3);
    return list->currentColumn();
  };
  constexpr Point inside{200, 130}, beside{200, 250};
  EXPECT_EQ(turnWheel(inside, {-1, -1, -1}), 3) << "each step must count, also while the list is gliding";
  EXPECT_EQ(turnWheel(beside, {-2}), 3);
  EXPECT_EQ(turnWheel(inside, {-0.5f, -0.25f, -0.25f}), 4) << "small steps must add up";
  EXPECT_EQ(turnWheel(inside, {-50}), 8);
  EXPECT_FLOAT_EQ(itemX(*list, 11), 250) << "the last item must be at the end of the visible part";
  EXPECT_EQ(turnWheel(inside, {50}), 0);
  const Ptr<Node> popup = new Node;
  stage.scene().addChild(popup);
  touches::setModal(popup);
  EXPECT_EQ(turnWheel(inside, {-2}), 0) << "a list beneath a pop-up must not move";
  popup->removeFromParent();

  auto* rows = new QDScroll({200, 100});
  rows->initScroll(50);
  fillList(rows, 12, {0, -50});
  turnWheel({200, 180}, {-2});
  EXPECT_EQ(rows->currentRow(), 2);
}

TEST_F(Lists, TextListFollowsAFingerBesideIt) {
  auto* list = new cUITextScroll({200, 100});
  list->initScroll(50);
  fillList(list, 12, {0, -50});
  stage.drag({400, 100}, {400, 200});
  EXPECT_EQ(list->currentRow(), 2);
  const float place = list->getItemIdx(0)->toWindow().ty;
  touches::began({{0, {200, 100}}});
  touches::moved({{0, {200, 120}}});
  stage.run(0.3);
  touches::ended({{0, {200, 120}}});
  stage.run(1);
  EXPECT_FLOAT_EQ(list->getItemIdx(0)->toWindow().ty, place + 20) << "a list must stay where the finger has held it";
}

TEST_F(Lists, RowsStayWithinTheVisibleArea) {
  constexpr float foot = 100, top = 250;
  for (const auto& [count, perRow] : {std::pair(1, 1), {4, 1}, {12, 1}, {11, 2}}) {
    auto* list = new cUITextScroll({200, 200});
    list->initScroll(50, perRow);
    fillList(list, count, {0, -50});
    for (int i = 0; i < count; ++i)
      list->getItemIdx(i)->setPosition({0, 150 - 50.f * static_cast<float>(i / perRow)});
    for (int i = 0; i < 9; ++i) stage.drag({200, 120}, {200, 190}, 0.1);
    stage.run(3);
    const float last = list->getItemIdx(count - 1)->toWindow().ty;
    EXPECT_FLOAT_EQ(last, count < 4 ? top : foot) << count;
    list->removeFromParent();
  }
}

TEST_F(Lists, PickerReturnsToItsRowAfterAnInterruptedDrag) {
  auto* picker = new cUIPickerScroll({60, 50});
  picker->initScroll(50);
  fillList(picker, 5, {0, -50});
  AppDelegate game;
  for (const bool isAppInBackground : {false, true}) {
    touches::began({{0, {130, 110}}});
    touches::moved({{0, {130, 130}}});
    if (!isAppInBackground) touches::cancelled({{0, {130, 130}}});
    else game.onEnteredBackground(), game.onReturnedToForeground();
    stage.run(1);
    EXPECT_FLOAT_EQ(picker->getItemIdx(0)->toWindow().ty, 100) << isAppInBackground;
  }
}

TEST_F(Lists, PickerStopsOnARowAndReportsItOnce) {
  auto* picker = new cUIPickerScroll({60, 50});
  picker->initScroll(50);
  fillList(picker, 5, {0, -50});
  for (int i = 0; i < 5; ++i) {
    auto* item = dynamic_cast<Item*>(picker->getItemIdx(i));
    item->setCommand({item, &Item::onChosen});
  }
  const auto chosen = [&](int i) { return dynamic_cast<Item*>(picker->getItemIdx(i))->chosen; };
  struct Pull {
    float by;
    bool isHeldStill;
    int row;
  };
  // A finger that is still moving when it leaves must pull further to reach the next row than one that has stopped.
  for (const Pull& pull :
       {Pull{40, false, 1}, Pull{20, false, 1}, Pull{30, false, 1}, Pull{30, true, 2}, Pull{-20, true, 2}}) {
    touches::began({{0, {130, 110}}});
    touches::moved({{0, {130, 110 + pull.by}}});
    if (pull.isHeldStill) touches::moved({{0, {130, 110 + pull.by}}});
    touches::ended({{0, {130, 110 + pull.by}}});
    stage.run(2);
    EXPECT_EQ(picker->currentRow(), pull.row) << pull.by;
  }
  EXPECT_EQ(chosen(1), 1);
  EXPECT_EQ(chosen(2), 1);
  touches::wheelTurned({130, 110}, -9);
  stage.run(3);
  EXPECT_EQ(chosen(4), 1) << "it must be possible to choose the last row";
  picker->setItem(0);
  EXPECT_EQ(picker->currentRow(), 0);
  EXPECT_EQ(chosen(0), 0);
}

}  // namespace
