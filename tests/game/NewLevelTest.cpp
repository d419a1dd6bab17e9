#include <limits>

#include "engine/Settings.h"
#include "src/app/maxPlayerLevel.h"
#include "src/data/LevelUpManager.h"
#include "src/features/progress/CLevelUpNewItem.h"
#include "src/ui/FadingPages.h"
#include "src/ui/ZupBaseLayer.h"
#include "src/ui/messages/popups.h"
#include "tests/game/Tables.h"
#include "tests/net/ShopWithReplies.h"

namespace {

/// A player who reaches new levels, with the game's real tables.
class NewLevel : public ShopWithReplies {
 protected:
  NewLevel() { loadSampleTables(); }

  /// Raises the player from the previous level to `level`, as experience does.
  void reachLevel(int level) {
    levels.markAnnouncedUpTo(level - 1);
    player.setM_level(level);
    levels.setM_bLevelUp(true);
  }
  void waitForAnnouncement() {
    levels.LevelUp_update(0.6f);
    stage.frame();
  }
  static int frontState() { return PlayState::current().screenInFront; }

  LevelUpManager& levels = *LevelUpManager::getInstance();
};

TEST_F(NewLevel, ShowsACelebrationAndThenTheNewItems) {
  const struct {
    int level;
    std::vector<std::string> windows;  // a text from each window
    int stateAfterwards;
  } cases[] = {{2, {"첫 단골손님이 생겼어요!", "레이어드 컷"}, inFront::shop},
               {7, {"이제 펌을 할 수 있어요!", "기본 펌 기계"}, inFront::shopClasses},
               {41, {"온천 소문이 옆 도시까지 났어요!"}, inFront::shop}};  // brings a chair, but no new licence
  for (const auto& [level, windows, stateAfterwards] : cases) {
    SCOPED_TRACE(level);
    reachLevel(level);
    waitForAnnouncement();
    for (const std::string& text : windows) {
      EXPECT_EQ(frontState(), inFront::levelUp);
      EXPECT_TRUE(isShown(text)) << text;
      press(0);
    }
    EXPECT_EQ(frontState(), stateAfterwards);
    if (stateAfterwards != inFront::shop) play->childByTag<ZupBaseLayer>(stateAfterwards)->BackToGamePlay();
  }
}

TEST_F(NewLevel, IsAnnouncedInOrderIfSeveralAreReached) {
  PlayState::current().isVisitingFriend = true;  // players can reach a new level there by sweeping
  reachLevel(11);
  PlayState::current().isVisitingFriend = false;
  waitForAnnouncement();
  player.setM_level(13);  // as if a quest had brought more experience
  levels.setM_bLevelUp(true);
  for (const auto& [welcome, licence] : {std::pair{"샵에 귀여운 친구가 오고 싶대요!", "애즈 펌"},
                                         {"알록달록 염색 시간이에요!", "밀크 브라운 염색"},
                                         {"신비로운 색을 찾는 손님이 왔어요!", "애쉬 그레이 염색"}}) {
    EXPECT_TRUE(isShown(welcome));
    press(0);
    EXPECT_TRUE(isShown(licence));
    EXPECT_FALSE(isShown("왕자님 댄디 컷")) << "this licence can't be learnt";
    press(0);
    if (frontState() == inFront::shopClasses) play->childByTag<ZupBaseLayer>(frontState())->BackToGamePlay();
    waitForAnnouncement();
  }
  EXPECT_EQ(frontState(), inFront::shop) << "each level must be announced only once";
}

TEST_F(NewLevel, IsAnnouncedAtTheNextSignInIfStillDue) {
  const auto signInAt = [&](int level) {
    levels.clearPlayerData();
    player.setM_level(level);
    levels.announceMissedLevels();
    std::vector<int> announced;
    while (levels.isAnnouncementDue()) {
      waitForAnnouncement();
      announced.push_back(levels.newLevel);
      popups::closeAll();
    }
    return announced;
  };
  EXPECT_EQ(signInAt(10), std::vector<int>{})
      << "nothing may be announced on the player's first visit on this device";
  PlayState::current().isVisitingFriend = true;
  for (const int level : {11, 12}) {
    player.setM_level(level);
    levels.setM_bLevelUp(true);
  }
  PlayState::current().isVisitingFriend = false;
  EXPECT_EQ(signInAt(12), (std::vector{11, 12}));
  EXPECT_EQ(signInAt(12), std::vector<int>{});
  EXPECT_EQ(signInAt(20), std::vector{20})
      << "when several levels were reached on another device, only the last one must be announced";
  for (const int impossible : {std::numeric_limits<int>::min(), 0, std::numeric_limits<int>::max()}) {
    settings::setInt(player.settingKey("TOLD_LEVEL"), impossible);
    EXPECT_EQ(signInAt(20), std::vector<int>{}) << impossible;
    player.setM_level(21);
    levels.setM_bLevelUp(true);
    EXPECT_TRUE(levels.isAnnouncementDue()) << impossible;
  }
}

TEST_F(NewLevel, IsAnnouncedIfTheReplyToASaveReportsIt) {
  levels.markAnnouncedUpTo(6);
  player.setM_level(6);
  sendReply("saveactivity", R"({"return": "OK", "data": [0, "", 5],
                             "sdata": {"gold": 0, "cash": 0, "exp": 4, "level": 7}})");
  waitForAnnouncement();
  EXPECT_EQ(frontState(), inFront::levelUp);
}

TEST_F(NewLevel, IsAnnouncedOnceEvenIfTheServerReportsItAgain) {
  player.setM_level(2);
  levels.setM_bLevelUp(true);
  sendReply("confirmlevelup", R"({"return": "OK", "data": {}})");
  waitForAnnouncement();
  EXPECT_EQ(frontState(), inFront::levelUp);
  popups::closeAll();
  sendReply("confirmlevelup", R"({"return": "OK", "data": {}})");
  waitForAnnouncement();
  EXPECT_EQ(frontState(), inFront::shop);

  levels.markAnnouncedUpTo(4);
  player.setM_level(5);
  sendReply("confirmlevelup", R"({"return": "OK", "data": {}})");
  play->setGamePopupState(inFront::licences);
  waitForAnnouncement();
  EXPECT_EQ(frontState(), inFront::licences) << "the announcement must wait while another screen is open";
  play->setGamePopupState(inFront::shop);
  waitForAnnouncement();
  EXPECT_EQ(frontState(), inFront::message);
  EXPECT_TRUE(isShown("추가 배치 가능 아이템 목록"));
  stage.run(0.5);
  stage.press(*finger::findLabel(stage.scene(), "확인"));
  stage.run(0.1);
  EXPECT_TRUE(isShown("신규 아이템"));
  press(0);
  EXPECT_EQ(frontState(), inFront::shop) << "a level that only the server has reported must not be celebrated";
}

TEST_F(NewLevel, NewThingsAreNamedInFull) {
  for (int level = 2; level <= maxPlayerLevel; ++level) {
    CLevelUpNewItem::open(level, {});
    for (const Label* label : Stage::all<Label>(*play)) EXPECT_FALSE(label->text().ends_with("…")) << label->text();
    popups::closeAll();
  }
}

TEST_F(NewLevel, IconsAreShownPageByPage) {
  const auto showPages = [&](int count) {
    std::vector<int> createdNodes;
    auto* pages = new FadingPages(count, 50, [&](int number) {
      createdNodes.push_back(number);
      return new Node;
    });
    stage.scene().addChild(pages);
    stage.run(11);
    pages->removeFromParent();
    return createdNodes;
  };
  EXPECT_EQ(showPages(4), (std::vector{0, 1, 2, 3}));
  EXPECT_EQ(showPages(5), (std::vector{0, 1, 2, 3, 4, 0, 1, 2, 3}));
}

}  // namespace
