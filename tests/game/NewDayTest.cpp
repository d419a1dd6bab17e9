#include "engine/Clock.h"
#include "src/data/cFriendManager.h"
#include "src/launch/AppDelegate.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/cleaning/DirtyThing.h"
#include "tests/game/SandboxShop.h"

namespace {

/// An evening in the shop. The server's clock follows the game's clock.
class NewDay : public SandboxShop {
 protected:
  static constexpr int experiencedLevel = 12;

  NewDay() {
    server.setClock([] { return static_cast<std::time_t>(ZupUtility::getCurrentTimeSecond()); });
  }

  void enterShop() {
    enterWithResources(experiencedLevel);
    platform.init(nullptr);
    platform.setDRXState(ZMPManager::sessionRunning);
  }
  /// Takes the day's bonus, visits a friend, and leaves the game until five seconds before midnight.
  void playUntilNight() {
    enterShop();
    openShopOf(friendMemberNo);
    openShopOf(playerMemberNo);
    clearMessages();
    EXPECT_FALSE(canVisit());
    pauseFor(static_cast<double>(midnight() - 5 - ZupUtility::getCurrentTimeSecond()));
    waitForReplies();
    bonusRequestsBefore_ = bonusRequests();
  }
  /// Puts the game into the background for some seconds. This time doesn't count for the game's timeouts.
  void pauseFor(double seconds) {
    AppDelegate game;
    game.onEnteredBackground();
    gameClock::advance(seconds);
    game.onReturnedToForeground();
  }
  int64_t midnight() const { return ZupUtility::calcTotalSec(player.getM_sYYMMDD() + "240000"); }
  void passMidnight() {
    stage.run(7);
    waitForReplies();
  }

  size_t rubbishCount() const { return play->cleaningController()->rubbish().size(); }
  void sweep() {
    const Ptr<DirtyThing> thing = play->cleaningController()->rubbish().front();
    play->cleaningController()->touchCleanEndedWithLocation(
        PlayStage::mapLayer()->toWindow().apply(thing->position()));
    stage.run(1);
  }

  size_t bonusRequests() const { return server.recentRequests("dailycnt").size(); }
  /// Returns how many requests for a daily bonus the game has sent since playUntilNight().
  size_t newBonusRequests() const { return bonusRequests() - bonusRequestsBefore_; }
  size_t takenBonuses() const { return server.recentRequests("rewarddailynew").size(); }
  bool canVisit() const {
    const Friend person = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(friendMemberNo);
    return person && !person->nVisitedToday && person->bCanClean;
  }

 private:
  size_t bonusRequestsBefore_ = 0;
};

TEST_F(NewDay, BeginsAtMidnightWhileThePlayerPlays) {
  playUntilNight();
  EXPECT_EQ(newBonusRequests(), 0u);
  passMidnight();
  EXPECT_EQ(newBonusRequests(), 1u);
  EXPECT_TRUE(canVisit());
  stage.run(3);
  EXPECT_EQ(PlayState::current().screenInFront, inFront::dailyBonus);
  clearMessages();
  EXPECT_EQ(newBonusRequests(), 1u);
}

TEST_F(NewDay, BringsItsBonusEvenIfTheServerRefusesAtFirst) {
  playUntilNight();
  const size_t takenBefore = takenBonuses();
  server.setFault("dailycnt", {GameServer::Fault::refused}, 2);
  passMidnight();
  EXPECT_TRUE(stage.waitFor([&] { return newBonusRequests() == 3; }));
  waitForReplies();
  clearMessages();
  EXPECT_EQ(takenBonuses(), takenBefore + 1);
}

TEST_F(NewDay, BringsItsBonusEvenIfTheReplyIsLost) {
  playUntilNight();
  const size_t takenBefore = takenBonuses();
  server.setFault("rewarddailynew", {GameServer::Fault::refusedWhenRepeated});
  passMidnight();
  stage.run(3);
  repliesGetLost = true;
  clearMessages();
  stage.run(3);
  waitForReplies();
  EXPECT_GT(takenBonuses(), takenBefore);
  EXPECT_EQ(player.getM_gold(), fileOnServer()["gold"].asInt64());
  EXPECT_EQ(player.beautyProducts, fileOnServer()["bmitem_qty"].asInt());
}

TEST_F(NewDay, BeginsAfterThePlayerReturnsFromAFriend) {
  playUntilNight();
  openShopOf(friendMemberNo);
  passMidnight();
  EXPECT_EQ(newBonusRequests(), 0u);
  openShopOf(playerMemberNo);
  clearMessages();  // closes messages about finished work, because the new day only begins after them
  EXPECT_EQ(newBonusRequests(), 1u);
  EXPECT_TRUE(canVisit());
}

TEST_F(NewDay, BringsNewRubbishWhileThePlayerVisitsFriends) {
  enterShop();
  constexpr int64_t anotherFriend = 2002;
  openShopOf(friendMemberNo);
  while (rubbishCount() > 0) sweep();
  EXPECT_EQ(server.recentRequests("fallclean").size(), 1u);
  openShopOf(anotherFriend);
  pauseFor(static_cast<double>(midnight() - 5 - ZupUtility::getCurrentTimeSecond()));
  passMidnight();
  openShopOf(friendMemberNo);
  EXPECT_EQ(rubbishCount(), 5u) << "the new day must bring new rubbish, although the player was here in the evening";
}

TEST_F(NewDay, RubbishGathersWhileThePlayerIsAway) {
  enterShop();
  while (rubbishCount() > 0) sweep();
  clearMessages();
  constexpr double anHour = 60 * 60;
  pauseFor(anHour);
  EXPECT_LT(rubbishCount(), 5u);
  pauseFor(3 * anHour);
  EXPECT_EQ(rubbishCount(), 5u);
  clearMessages();
  sweep();
  openShopOf(friendMemberNo);
  ASSERT_EQ(rubbishCount(), 5u);
  sweep();
  sweep();
  openShopOf(playerMemberNo);
  EXPECT_EQ(rubbishCount(), 4u) << "the rubbish at home must still be there";
  openShopOf(friendMemberNo);
  EXPECT_EQ(rubbishCount(), 3u) << "the friend's rubbish must still be there";
}

TEST_F(NewDay, BeginsEvenIfTheShopWasStillLoadingInTheEvening) {
  playUntilNight();
  returnToTitle();
  player.hasReturnedToTitle = false;
  const size_t requestsBefore = server.recentRequests("uinfo").size();
  enter();
  platform.init(nullptr);
  platform.setDRXState(ZMPManager::sessionRunning);
  // The game requests the list of friends before this, so the server has already sent the list.
  ASSERT_TRUE(stage.waitFor([&] { return server.recentRequests("uinfo").size() > requestsBefore; }));
  ASSERT_LT(play->getGameState(), GameScene::playing);
  constexpr double night = 8 * 60 * 60;
  pauseFor(night);
  ASSERT_TRUE(waitUntilPlaying());
  clearMessages();
  EXPECT_TRUE(canVisit());
}

TEST_F(NewDay, BeginsWhenThePlayerReturnsInTheMorning) {
  playUntilNight();
  constexpr double night = 8 * 60 * 60;
  pauseFor(night);
  clearMessages();
  EXPECT_EQ(newBonusRequests(), 1u);
  EXPECT_TRUE(canVisit());
}

}  // namespace
