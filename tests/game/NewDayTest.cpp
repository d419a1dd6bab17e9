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
  static constexpr int experienced = 12;

  NewDay() {
    server.setClock([] { return static_cast<std::time_t>(ZupUtility::getCurrentTimeSecond()); });
  }

  void begin() {
    moveIn(experienced);
    platform.init(nullptr);
    platform.setDRXState(ZMPManager::drxRunning);
  }
  /// Takes the day's bonus, visits a friend, and leaves the game until five seconds before midnight.
  void playUntilNight() {
    begin();
    show(friendOfMine);
    show(member);
    clearMessages();
    EXPECT_FALSE(canVisit());
    leaveFor(static_cast<double>(midnight() - 5 - ZupUtility::getCurrentTimeSecond()));
    settle();
    asked_ = bonusesAskedFor();
  }
  /// Puts the game into the background for that time. It doesn't count for the game's timeouts.
  void leaveFor(double seconds) {
    AppDelegate game;
    game.enteredBackground();
    gameClock::advance(seconds);
    game.willEnterForeground();
  }
  int64_t midnight() const { return ZupUtility::calcTotalSec(player.getM_sYYMMDD() + "240000"); }
  void passMidnight() {
    stage.run(7);
    settle();
  }

  size_t rubbish() const { return play->cleaning()->rubbish().size(); }
  void sweep() {
    const Ptr<DirtyThing> thing = play->cleaning()->rubbish().front();
    play->cleaning()->touchCleanEndedWithLocation(PlayStage::mapLayer()->toWindow().apply(thing->position()));
    stage.run(1);
  }

  size_t bonusesAskedFor() const { return server.recentRequests("dailycnt").size(); }
  /// Returns how often the game has asked for a new day's bonus since the evening.
  size_t days() const { return bonusesAskedFor() - asked_; }
  bool canVisit() const {
    const Friend person = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(friendOfMine);
    return person && !person->nVisitedToday && person->bCanClean;
  }

 private:
  size_t asked_ = 0;
};

TEST_F(NewDay, BeginsForWhoeverPlaysPastMidnight) {
  playUntilNight();
  EXPECT_EQ(days(), 0u);
  passMidnight();
  EXPECT_EQ(days(), 1u);
  EXPECT_TRUE(canVisit());
  stage.run(3);
  EXPECT_EQ(PlayState::current().popupState, inFront::dailyBonus);
  clearMessages();
  EXPECT_EQ(days(), 1u);
}

TEST_F(NewDay, BringsItsBonusAlsoWhenTheServerFirstRefusesIt) {
  playUntilNight();
  const auto taken = [&] { return server.recentRequests("rewarddailynew").size(); };
  const size_t before = taken();
  server.setFault("dailycnt", {GameServer::Fault::refused}, 2);
  passMidnight();
  EXPECT_TRUE(stage.waitFor([&] { return days() == 3; }));
  settle();
  clearMessages();
  EXPECT_EQ(taken(), before + 1);
}

TEST_F(NewDay, BringsItsBonusAlsoWhenTheAnswerIsLost) {
  playUntilNight();
  server.setFault("rewarddailynew", {GameServer::Fault::refusedWhenRepeated});
  passMidnight();
  stage.run(3);
  answersGetLost = true;
  clearMessages();
  stage.run(3);
  settle();
  EXPECT_EQ(player.getM_gold(), fileOnServer()["gold"].asInt64());
  EXPECT_EQ(player.beautyProducts, fileOnServer()["bmitem_qty"].asInt());
}

TEST_F(NewDay, BeginsAtHomeForWhoeverIsWithAFriend) {
  playUntilNight();
  show(friendOfMine);
  passMidnight();
  EXPECT_EQ(days(), 0u);
  show(member);
  clearMessages();  // closes messages about finished work, for which the new day waits
  EXPECT_EQ(days(), 1u);
  EXPECT_TRUE(canVisit());
}

TEST_F(NewDay, BringsACleanUpToWhoeverGoesOnFromFriendToFriend) {
  begin();
  constexpr int64_t another = 2002;
  show(friendOfMine);
  while (rubbish() > 0) sweep();
  EXPECT_EQ(server.recentRequests("fallclean").size(), 1u);
  show(another);
  leaveFor(static_cast<double>(midnight() - 5 - ZupUtility::getCurrentTimeSecond()));
  passMidnight();
  show(friendOfMine);
  EXPECT_EQ(rubbish(), 5u) << "the new day must bring new rubbish, although the player was here in the evening";
}

TEST_F(NewDay, AShopThatNobodyLooksAfterGetsDirty) {
  begin();
  while (rubbish() > 0) sweep();
  clearMessages();
  constexpr double anHour = 60 * 60;
  leaveFor(anHour);
  EXPECT_LT(rubbish(), 5u);
  leaveFor(3 * anHour);
  EXPECT_EQ(rubbish(), 5u);
  clearMessages();
  sweep();
  show(friendOfMine);
  ASSERT_EQ(rubbish(), 5u);
  sweep();
  sweep();
  show(member);
  EXPECT_EQ(rubbish(), 4u) << "the rubbish at home must still be there";
  show(friendOfMine);
  EXPECT_EQ(rubbish(), 3u) << "the friend's rubbish must still be there";
}

TEST_F(NewDay, BeginsForWhoeverComesBackInTheMorning) {
  playUntilNight();
  constexpr double night = 8 * 60 * 60;
  leaveFor(night);
  clearMessages();
  EXPECT_EQ(days(), 1u);
  EXPECT_TRUE(canVisit());
}

}  // namespace
