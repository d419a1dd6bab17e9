#include "engine/Clock.h"
#include "src/data/PlayState.h"
#include "src/net/Request.h"
#include "src/platform/JNIDrxMgr.h"
#include "src/play/hud/GameSceneUI.h"
#include "tests/game/EmptyShop.h"

namespace {

class ServerClock : public EmptyShop {
 protected:
  ServerClock() {
    player.serverTime = "261222120000";
    player.MakeTotalSec();
    player.UpdateServerSec(0);  // the frame in which the server's time has arrived
  }
  void tick(int times) {
    for (int i = 0; i < times; ++i) player.UpdateServerSec(1);
  }
  /// Checks that the next tick sends a request of that mode, and that nothing was sent before.
  void expectWithNextTick(const std::string& mode) {
    Request("nothing before").send(Procedure::user);
    tick(1);
    for (const std::string& expected : {std::string("nothing before"), mode})
      EXPECT_NE(posts.next(stage).find("\"mode\":\"" + expected + '"'), std::string::npos) << expected;
  }
};

TEST_F(ServerClock, RunsOnBetweenReplies) {
  const int64_t start = player.serverSeconds;
  player.CreateGameTimer();
  player.CreateGameTimer();
  stage.run(3.1);
  EXPECT_EQ(player.serverSeconds, start + 3);
  player.UpdateServerSec(2.5);
  EXPECT_EQ(player.serverSeconds, start + 4);
  const auto sleep = [] {
    gameClock::pause();
    gameClock::advance(3600);
    gameClock::resume();
  };
  sleep();
  tick(2);
  EXPECT_EQ(player.serverSeconds, start + 3605) << "the hour in which the machine was asleep must count";

  sleep();
  player.MakeTotalSec();
  player.UpdateServerSec(60);
  EXPECT_EQ(player.serverSeconds, start) << "the first frame after the server's time must not count";
  tick(1);
  EXPECT_EQ(player.serverSeconds, start + 1) << "a sleep before the server's time must not count again";
}

TEST_F(ServerClock, AsksForTheTimeEveryFiveMinutes) {
  play->setGamePopupState(inFront::furnitureShop);
  tick(300);
  expectWithNextTick("rdate");
  gameClock::advance(3600);  // the machine sleeps, perhaps past midnight
  expectWithNextTick("rdate");
}

TEST_F(ServerClock, LooksForJobsWhileTheShopIsInFront) {
  tick(50);
  PlayState::current().isFriendListOpen = true;
  tick(1);
  PlayState::current().isFriendListOpen = false;
  tick(30);
  PlayState::current().isTrainingPopupShown = true;
  tick(100);
  PlayState::current().isTrainingPopupShown = false;
  tick(30);
  expectWithNextTick("trainingorderlist");
}

TEST_F(ServerClock, LooksForJobsAfterAMessageToAFriend) {
  JNIDrxMgr::sendMessageComplete("3", "", "");
  play->setGamePopupState(inFront::friendSearch);
  tick(1);
  play->setGamePopupState(inFront::shop);
  expectWithNextTick("trainingorderlist");
}

TEST_F(ServerClock, PeopleSpeakAgainAfterAWhile) {
  tick(30);
  EXPECT_TRUE(player.areMentsPaused);
  tick(1);
  EXPECT_FALSE(player.areMentsPaused);
  player.CreateMentTimer();
  EXPECT_TRUE(player.areMentsPaused);
}

}  // namespace
