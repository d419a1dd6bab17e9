#include <limits>

#include "engine/Settings.h"
#include "src/data/LevelUpManager.h"
#include "src/ui/FadingPages.h"
#include "src/ui/ZupBaseLayer.h"
#include "src/ui/messages/popups.h"
#include "tests/game/Tables.h"
#include "tests/net/Answers.h"

namespace {

/// A player who reaches new levels, with the game's real tables.
class NewLevel : public Answers {
 protected:
  NewLevel() { loadSampleTables(); }

  /// Raises the player from the level before, as experience does.
  void riseTo(int level) {
    levels.markAnnounced(level - 1);
    player.setM_level(level);
    levels.setM_bLevelUp(true);
  }
  void waitForNews() {
    levels.LevelUp_update(0.6f);
    stage.frame();
  }
  static int inFrontNow() { return PlayState::current().popupState; }

  LevelUpManager& levels = *LevelUpManager::getInstance();
};

TEST_F(NewLevel, IsCelebratedAndThenShowsWhatItBrings) {
  const struct {
    int level;
    std::vector<std::string> windows;  // a text from each window
    int then;
  } cases[] = {{2, {"첫 단골손님이 생겼어요!", "레이어드 컷"}, inFront::shop},
               {7, {"이제 펌을 할 수 있어요!", "기본 펌 기계"}, inFront::shopClasses},
               {41, {"온천 소문이 옆 도시까지 났어요!"}, inFront::shop}};  // a chair, but nothing to learn
  for (const auto& [level, windows, then] : cases) {
    SCOPED_TRACE(level);
    riseTo(level);
    waitForNews();
    for (const std::string& text : windows) {
      EXPECT_EQ(inFrontNow(), inFront::levelUp);
      EXPECT_TRUE(isShown(text)) << text;
      press(0);
    }
    EXPECT_EQ(inFrontNow(), then);
    if (then != inFront::shop) play->childByTag<ZupBaseLayer>(then)->BackToGamePlay();
  }
}

TEST_F(NewLevel, IsToldOfInItsTurnThoughOthersFollow) {
  PlayState::current().isVisitingFriend = true;  // a new level can also be reached there, by sweeping
  riseTo(11);
  PlayState::current().isVisitingFriend = false;
  waitForNews();
  player.setM_level(13);  // as if a quest brought experience meanwhile
  levels.setM_bLevelUp(true);
  for (const auto& [welcome, licence] : {std::pair{"샵에 귀여운 친구가 오고 싶대요!", "애즈 펌"},
                                         {"알록달록 염색 시간이에요!", "밀크 브라운 염색"},
                                         {"신비로운 색을 찾는 손님이 왔어요!", "애쉬 그레이 염색"}}) {
    EXPECT_TRUE(isShown(welcome));
    press(0);
    EXPECT_TRUE(isShown(licence));
    EXPECT_FALSE(isShown("왕자님 댄디 컷")) << "this licence can't be learnt";
    press(0);
    if (inFrontNow() == inFront::shopClasses) play->childByTag<ZupBaseLayer>(inFrontNow())->BackToGamePlay();
    waitForNews();
  }
  EXPECT_EQ(inFrontNow(), inFront::shop) << "each level must be announced only once";
}

TEST_F(NewLevel, IsToldOfThoughHeLeavesBefore) {
  const auto signInAt = [&](int level) {
    levels.forgetPlayer();
    player.setM_level(level);
    levels.announceMissedLevels();
    std::vector<int> told;
    while (levels.isAnnouncementDue()) {
      waitForNews();
      told.push_back(levels.newLevel);
      popups::closeAll();
    }
    return told;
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

TEST_F(NewLevel, IsToldOfWhenOnlyTheNextRunSavesWhatLedToIt) {
  levels.markAnnounced(6);
  player.setM_level(6);
  answer("saveactivity", R"({"return": "OK", "data": [0, "", 5],
                             "sdata": {"gold": 0, "cash": 0, "exp": 4, "level": 7}})");
  waitForNews();
  EXPECT_EQ(inFrontNow(), inFront::levelUp);
}

TEST_F(NewLevel, IsAnnouncedOnceWhoeverTellsOfIt) {
  player.setM_level(2);
  levels.setM_bLevelUp(true);
  answer("confirmlevelup", R"({"return": "OK", "data": {}})");
  waitForNews();
  EXPECT_EQ(inFrontNow(), inFront::levelUp);
  popups::closeAll();
  answer("confirmlevelup", R"({"return": "OK", "data": {}})");
  waitForNews();
  EXPECT_EQ(inFrontNow(), inFront::shop);

  levels.markAnnounced(4);
  player.setM_level(5);
  answer("confirmlevelup", R"({"return": "OK", "data": {}})");
  play->setGamePopupState(inFront::licences);
  waitForNews();
  EXPECT_EQ(inFrontNow(), inFront::licences) << "the announcement must wait while another screen is open";
  play->setGamePopupState(inFront::shop);
  waitForNews();
  EXPECT_EQ(inFrontNow(), inFront::message);
  EXPECT_TRUE(isShown("추가 배치 가능 아이템 목록"));
  stage.run(0.5);
  stage.press(*finger::written(stage.scene(), "확인"));
  stage.run(0.1);
  EXPECT_TRUE(isShown("신규 아이템"));
  press(0);
  EXPECT_EQ(inFrontNow(), inFront::shop) << "a level that only the server has reported must not be celebrated";
}

TEST_F(NewLevel, PagesOfIconsFollowOneAnother) {
  const auto show = [&](int count) {
    std::vector<int> made;
    auto* pages = new FadingPages(count, 50, [&](int number) {
      made.push_back(number);
      return new Node;
    });
    stage.scene().addChild(pages);
    stage.run(11);
    pages->removeFromParent();
    return made;
  };
  EXPECT_EQ(show(4), (std::vector{0, 1, 2, 3}));
  EXPECT_EQ(show(5), (std::vector{0, 1, 2, 3, 4, 0, 1, 2, 3}));
}

}  // namespace
