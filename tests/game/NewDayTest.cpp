#include "engine/Clock.h"
#include "src/data/cFriendManager.h"
#include "src/launch/comeBack.h"
#include "tests/game/SandboxShop.h"

namespace {

/// An evening in the shop, with a server whose clock goes on as the game's does.
class NewDay : public SandboxShop {
 protected:
  static constexpr int experienced = 12;

  NewDay() {
    server.setClock([] { return static_cast<std::time_t>(ZupUtility::getCurrentTimeSecond()); });
  }

  /// The day's bonus is taken, and a friend has been visited.
  void playUntilNight() {
    moveIn(experienced);
    show(friendOfMine);
    show(member);
    clearMessages();
    EXPECT_FALSE(canVisit());
    const int64_t untilNight = midnight() - 5 - ZupUtility::getCurrentTimeSecond();
    gameClock::advance(static_cast<double>(untilNight));
    ZupSendDataUser::callGetServerTime();
    settle();
    asked_ = bonusesAskedFor();
  }
  int64_t midnight() const { return ZupUtility::calcTotalSec(player.getM_sYYMMDD() + "240000"); }
  void passMidnight() {
    stage.run(7);
    settle();
  }

  size_t bonusesAskedFor() const { return server.asked("dailycnt").size(); }
  /// Since the evening.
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
  const auto taken = [&] { return server.asked("rewarddailynew").size(); };
  const size_t before = taken();
  server.fail("dailycnt", {GameServer::Fault::refused}, 2);
  passMidnight();
  stage.run(20);
  settle();
  clearMessages();
  EXPECT_EQ(days(), 3u);
  EXPECT_EQ(taken(), before + 1);
}

TEST_F(NewDay, BeginsAtHomeForWhoeverIsWithAFriend) {
  playUntilNight();
  show(friendOfMine);
  passMidnight();
  EXPECT_EQ(days(), 0u);
  show(member);
  settle();
  EXPECT_EQ(days(), 1u);
  EXPECT_TRUE(canVisit());
}

TEST_F(NewDay, BeginsForWhoeverComesBackInTheMorning) {
  playUntilNight();
  constexpr double night = 8 * 60 * 60;
  gameClock::advance(night);
  platform.setDRXState(ZMPManager::drxRunning);
  platform.init(nullptr);
  platform.setDRXState(ZMPManager::drxRunning);
  comeBack();
  settle();
  EXPECT_EQ(days(), 1u);
  EXPECT_TRUE(canVisit());
}

}  // namespace
