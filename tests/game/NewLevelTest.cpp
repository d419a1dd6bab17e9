#include "src/data/LevelUpManager.h"
#include "src/ui/FadingPages.h"
#include "src/ui/ZupBaseLayer.h"
#include "src/ui/messages/popups.h"
#include "tests/game/Tables.h"
#include "tests/net/Answers.h"

namespace {

/// A player rises, by the game's own tables.
class NewLevel : public Answers {
 protected:
  NewLevel() { loadSampleTables(); }

  void waitForNews() {
    LevelUpManager::getInstance()->LevelUp_update(0.6f);
    stage.frame();
  }
  static int inFrontNow() { return PlayState::current().popupState; }
};

TEST_F(NewLevel, IsCelebratedAndThenShowsWhatItBrings) {
  const struct {
    int level;
    std::vector<std::string> windows;  // by something that each says
    int then;
  } cases[] = {{2, {"첫 단골손님이 생겼어요!", "레이어드 컷"}, inFront::shop},
               {7, {"이제 펌을 할 수 있어요!", "기본 펌 기계"}, inFront::shopClasses},
               {41, {"온천 소문이 옆 도시까지 났어요!"}, inFront::shop}};  // a chair, but nothing to learn
  for (const auto& [level, windows, then] : cases) {
    SCOPED_TRACE(level);
    player.setM_level(level);
    LevelUpManager::getInstance()->setM_bLevelUp(true);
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

TEST_F(NewLevel, ProbeTellsOfItselfThoughAnotherFollows) {
  player.setM_level(11);
  LevelUpManager::getInstance()->setM_bLevelUp(true);
  waitForNews();
  player.setM_level(12);  // the next star was already on its way
  LevelUpManager::getInstance()->setM_bLevelUp(true);
  press(0);
  EXPECT_TRUE(isShown("애즈 펌"));
  EXPECT_FALSE(isShown("밀크 브라운 염색"));
  press(0);
  EXPECT_EQ(inFrontNow(), inFront::shopClasses);
  EXPECT_FALSE(isShown("협회등록"));
  play->childByTag<ZupBaseLayer>(inFront::shopClasses)->BackToGamePlay();
  waitForNews();
  EXPECT_TRUE(isShown("알록달록 염색 시간이에요!"));
  press(0);
  EXPECT_TRUE(isShown("밀크 브라운 염색"));
}

TEST_F(NewLevel, IsAnnouncedOnceWhoeverTellsOfIt) {
  player.setM_level(2);
  LevelUpManager::getInstance()->setM_bLevelUp(true);
  answer("confirmlevelup", R"({"return": "OK", "data": {}})");
  waitForNews();
  EXPECT_EQ(inFrontNow(), inFront::levelUp);
  popups::closeAll();
  answer("confirmlevelup", R"({"return": "OK", "data": {}})");
  waitForNews();
  EXPECT_EQ(inFrontNow(), inFront::shop);

  player.setM_level(5);
  answer("confirmlevelup", R"({"return": "OK", "data": {}})");
  play->setGamePopupState(inFront::licences);
  waitForNews();
  EXPECT_EQ(inFrontNow(), inFront::licences) << "the player is busy";
  play->setGamePopupState(inFront::shop);
  waitForNews();
  EXPECT_EQ(inFrontNow(), inFront::message);
  EXPECT_TRUE(isShown("추가 배치 가능 아이템 목록"));
  stage.run(0.5);
  stage.press(*saying(stage.scene(), "확인"));
  stage.run(0.1);
  EXPECT_TRUE(isShown("신규 아이템"));
  press(0);
  EXPECT_EQ(inFrontNow(), inFront::shop) << "he wasn't playing for it";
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
  EXPECT_EQ(show(6), (std::vector{0, 1, 2, 3, 4, 5, 0, 1, 2, 3}));
}

}  // namespace
