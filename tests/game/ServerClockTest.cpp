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
    player.UpdateServerSec(0);  // ends the frame in which the server's time has arrived
  }
  void tick(int times) {
    for (int i = 0; i < times; ++i) player.UpdateServerSec(1);
  }
  /// Checks that the next tick sends a request of that mode, and that nothing was sent before.
  void expectRequestAtNextTick(const std::string& mode) {
    Request("nothing before").send(ServerScript::user);
    tick(1);
    for (const std::string& expected : {std::string("nothing before"), mode})
      EXPECT_NE(posts.next(stage).find("\"mode\":\"" + expected + '"'), std::string::npos) << expected;
  }
};

TEST_F(ServerClock, KeepsRunningBetweenReplies) {
  const int64_t start = player.serverSeconds;
  player.CreateGameTimer();
  player.CreateGameTimer();
  stage.run(3.1);
  EXPECT_EQ(player.serverSeconds, start + 3);
  player.UpdateServerSec(2.5);
  EXPECT_EQ(player.serverSeconds, start + 4);
  const auto letMachineSleep = [] {
    gameClock::pause();
    gameClock::advance(3600);
    gameClock::resume();
  };
  letMachineSleep();
  tick(2);
  EXPECT_EQ(player.serverSeconds, start + 3605) << "the hour during which the machine slept must count";

  letMachineSleep();
  player.MakeTotalSec();
  player.UpdateServerSec(60);
  EXPECT_EQ(player.serverSeconds, start) << "the first frame after the server has sent its time must not count";
  tick(1);
  EXPECT_EQ(player.serverSeconds, start + 1) << "time that passed before the server sent its time must not count";
}

TEST_F(ServerClock, RequestsTheTimeEveryFiveMinutes) {
  play->setGamePopupState(inFront::furnitureShop);
  tick(300);
  expectRequestAtNextTick("rdate");
  gameClock::advance(3600);  // the machine sleeps, perhaps past midnight
  expectRequestAtNextTick("rdate");
}

TEST_F(ServerClock, ChecksForPartTimeJobsWhileTheShopIsInFront) {
  tick(50);
  PlayState::current().isFriendListOpen = true;
  tick(1);
  PlayState::current().isFriendListOpen = false;
  tick(30);
  PlayState::current().isJobRequestShown = true;
  tick(100);
  PlayState::current().isJobRequestShown = false;
  tick(30);
  expectRequestAtNextTick("trainingorderlist");
}

TEST_F(ServerClock, ChecksForPartTimeJobsAfterAMessageToAFriend) {
  JNIDrxMgr::sendMessageComplete("3", "", "");
  play->setGamePopupState(inFront::friendSearch);
  tick(1);
  play->setGamePopupState(inFront::shop);
  expectRequestAtNextTick("trainingorderlist");
}

TEST_F(ServerClock, LetsPeopleSpeakAgainAfterAPause) {
  tick(30);
  EXPECT_TRUE(player.arePeopleSilent);
  tick(1);
  EXPECT_FALSE(player.arePeopleSilent);
  player.CreateMentTimer();
  EXPECT_TRUE(player.arePeopleSilent);
}

}  // namespace
