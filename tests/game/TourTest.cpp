#include "host/robot/Tour.h"

#include <gtest/gtest.h>

#include "engine/Actions.h"
#include "engine/Files.h"
#include "engine/Label.h"
#include "engine/TextEntry.h"
#include "engine/Touches.h"
#include "src/play/GameScene.h"
#include "src/ui/TextEntryBar.h"
#include "src/ui/cZupIcon.h"
#include "tests/SampleShop.h"
#include "tests/Stage.h"

namespace {

/// Remembers where a finger has touched it first and last.
struct TouchRecorder : Node {
  bool touchBegan(const Touch& touch) override {
    from = touch.point;
    return true;
  }
  void touchMoved(const Touch&) override { ++moves; }
  void touchEnded(const Touch& touch) override { to = touch.point; }
  Point from;
  Point to;
  int moves = 0;
};

class Tours : public testing::Test {
 protected:
  Tour::State play(const std::string& steps) {
    files::write("/test.tour", steps);
    Tour tour(files::toDiskPath("/test.tour"), files::toDiskPath("/pictures"));
    Tour::State state = tour.advance();
    for (frames = 0; state == Tour::State::playing && frames < 1000; ++frames) {
      stage.frame();
      state = tour.advance();
    }
    return state;
  }

  Stage stage;
  int frames = 0;
};

TEST_F(Tours, DragAndTapOnTheScreen) {
  auto* recorder = new TouchRecorder;
  stage.scene().addChild(recorder);
  touches::addHandler(recorder, 0, true);
  EXPECT_EQ(play("drag 240 160 100 50 0.5\n"), Tour::State::finished);
  EXPECT_EQ(recorder->from, (Point{240, 160}));
  EXPECT_EQ(recorder->to, (Point{100, 50}));
  EXPECT_GT(recorder->moves, 20);
  EXPECT_EQ(play("# a remark\r\n\r\n  \n  # another\n  tap 5 6 \r\n"), Tour::State::finished);
  EXPECT_EQ(recorder->to, (Point{5, 6}));
}

TEST_F(Tours, WaitForScreensAndStates) {
  EXPECT_EQ(play("wait 0.5\n"), Tour::State::finished);
  EXPECT_NEAR(frames, 30, 1);
  EXPECT_EQ(play("until 101 1\n"), Tour::State::failed);
  auto* game = new GameScene;
  stage.scene().addChild(game, 0, GameScene::stageTag);
  EXPECT_EQ(play("until 101 1\nstate 0 1\npicture shop\n"), Tour::State::finished);
  EXPECT_TRUE(files::exists("/pictures/shop.png"));
  EXPECT_EQ(play("state 64 1\n"), Tour::State::failed);
}

TEST_F(Tours, KnockTapsUntilSomethingOpens) {
  struct Door : TouchRecorder {
    void touchEnded(const Touch&) override {
      if (++knocks == 3) parent()->addChild(new Node, 0, 101);
    }
    int knocks = 0;
  };
  auto* door = new Door;
  stage.scene().addChild(door);
  touches::addHandler(door, 0, true);
  EXPECT_EQ(play("knock 100 50 101 5\n"), Tour::State::finished);
  EXPECT_EQ(door->knocks, 3);
  EXPECT_EQ(play("knock 100 50 102 1\n"), Tour::State::failed);
}

TEST_F(Tours, PressButtonsByTheirTextOrFail) {
  auto* recorder = new TouchRecorder;
  stage.scene().addChild(recorder);
  touches::addHandler(recorder, 0, true);
  auto* sign = new Label("가구상점", "missing.ttf", 12);
  sign->setPosition({100, 50});
  stage.scene().addChild(sign);
  using namespace actions;
  sign->run(repeatForever(sequence({moveBy(0.1f, {2, 0}), moveBy(0.1f, {-2, 0})})));
  EXPECT_EQ(play("press 가구상점\n"), Tour::State::finished);
  EXPECT_TRUE(sign->containsWindowPoint(recorder->to));
  recorder->to = {};
  touches::ignoreHastyTaps(*sign);
  EXPECT_EQ(play("press 가구상점\n"), Tour::State::finished);
  EXPECT_TRUE(sign->containsWindowPoint(recorder->to));
  EXPECT_EQ(play("press 편집모드\n"), Tour::State::failed);
}

TEST_F(Tours, WaitWithTapsUntilPicturesHaveLoaded) {
  const SampleShop shop(stage);
  auto* loadingIcon = new cZupIcon;
  loadingIcon->run(actions::sequence({actions::delay(0.5f), actions::removeNode()}));
  shop.play->addChild(loadingIcon);
  EXPECT_EQ(play("tap 240 160\n"), Tour::State::finished);
  EXPECT_GT(frames, 28);
}

TEST_F(Tours, PlayOtherTours) {
  files::write("/rest.tour", "wait 0.5\n");
  EXPECT_EQ(play("play rest.tour\nwait 0.5\n"), Tour::State::finished);
  EXPECT_NEAR(frames, 60, 2);
  files::write("/rest.tour", "until 101 1\n");
  EXPECT_EQ(play("play rest.tour\nwait 0.5\n"), Tour::State::failed);
  EXPECT_EQ(play("play nothing.tour\n"), Tour::State::failed);
}

TEST_F(Tours, TypeIntoTheOpenTextEntry) {
  std::string nickname;
  textEntry::open([&](const std::string& text) { nickname = text; });
  EXPECT_EQ(play("  type 예쁜 미용실\n"), Tour::State::finished);
  EXPECT_EQ(nickname, "예쁜 미용실");
  EXPECT_EQ(play("type again\n"), Tour::State::failed);
}

TEST_F(Tours, CloseTheTextEntryByTappingElsewhere) {
  std::string answer;
  const auto storeAnswer = [&](const std::string& text) { answer = text; };
  textEntry::open(storeAnswer, {.answerText = "예", .staysOpenOnTouch = true});
  EXPECT_EQ(play("tap 240 160\n"), Tour::State::finished);
  EXPECT_TRUE(textEntry::isOpen());
  installResources(stage);
  director::setOverlay(new TextEntryBar);
  textEntry::open(storeAnswer, {.answerText = "단비"});
  EXPECT_EQ(play("picture field\ntap 240 20\n"), Tour::State::finished);
  EXPECT_TRUE(textEntry::isOpen()) << "a tap on the field itself must not close it";
  EXPECT_EQ(play("tap 240 160\n"), Tour::State::finished);
  EXPECT_EQ(answer, "단비");
}

TEST_F(Tours, FailIfTheGameEndsUnexpectedly) {
  const auto endsAt = [&](const std::string& steps) {
    files::write("/test.tour", steps);
    Tour tour(files::toDiskPath("/test.tour"), "");
    tour.advance();
    return tour.gameEnded();
  };
  EXPECT_EQ(endsAt("end 5\n"), Tour::State::finished);
  EXPECT_EQ(endsAt("wait 1\nend 5\n"), Tour::State::failed);
  EXPECT_EQ(endsAt("wait 1\n"), Tour::State::failed);
  EXPECT_EQ(play("end 0.1\n"), Tour::State::failed);
}

TEST_F(Tours, FailAtInvalidSteps) {
  for (const char* line : {"jump 3\n", "tap 240\n", "wait soon\n", "wait 0,5\n", "picture\n", "press\n", "speed 0\n"})
    EXPECT_EQ(play(line), Tour::State::failed) << line;
  EXPECT_EQ(Tour("/missing", "").advance(), Tour::State::failed);
}

}  // namespace
