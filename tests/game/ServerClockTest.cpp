#include <gtest/gtest.h>

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/play/GameScene.h"
#include "src/play/GameSceneUI.h"
#include "tests/Stage.h"
#include "tests/net/Posts.h"

namespace {

class ServerClock : public testing::Test {
 protected:
  ServerClock() {
    player.serverTime = "261222120000";
    player.MakeTotalSec();
    player.UpdateServerSec(0);  // the frame in which the time came
    stage.scene().addChild(game, 3, GameScene::sceneTag);
    game->setGamePopupState(1, false, false, false);
  }
  void tick(int times) {
    for (int i = 0; i < times; ++i) player.UpdateServerSec(1);
  }
  /// The next tick sends a request of that mode, and none before it did.
  void expectWithNextTick(const std::string& mode) {
    Request("nothing before").send(Procedure::user);
    tick(1);
    for (const std::string& expected : {std::string("nothing before"), mode})
      EXPECT_NE(posts.next(stage).find("\"mode\":\"" + expected + '"'), std::string::npos) << expected;
  }

  Posts posts;
  Stage stage;
  ZupGameData& player = *ZupGameData::sharedData();
  GameScene* game = new GameScene;
};

TEST_F(ServerClock, RunsOnBetweenReplies) {
  const int64_t start = player.serverSeconds;
  player.CreateGameTimer();
  player.CreateGameTimer();
  stage.run(3.1);
  EXPECT_EQ(player.serverSeconds, start + 3);
  player.UpdateServerSec(2.5);
  EXPECT_EQ(player.serverSeconds, start + 4);

  player.MakeTotalSec();
  player.UpdateServerSec(60);
  EXPECT_EQ(player.serverSeconds, start) << "the first frame after the server's time doesn't count";
}

TEST_F(ServerClock, AsksForTheTimeEveryFiveMinutes) {
  game->setGamePopupState(9, false, false, false);
  tick(300);
  expectWithNextTick("rdate");
}

TEST_F(ServerClock, LooksForJobsWhileTheShopIsInFront) {
  tick(50);
  game->getGameUI()->isFriendListOpen = true;
  tick(1);
  game->getGameUI()->isFriendListOpen = false;
  tick(30);
  game->getGameUI()->isTrainingPopupShown = true;
  tick(100);
  game->getGameUI()->isTrainingPopupShown = false;
  tick(30);
  expectWithNextTick("trainingorderlist");
}

TEST_F(ServerClock, PeopleSpeakAgainAfterAWhile) {
  tick(30);
  EXPECT_TRUE(player.isMentResting);
  tick(1);
  EXPECT_FALSE(player.isMentResting);
  player.CreateMentTimer();
  EXPECT_TRUE(player.isMentResting);
}

}  // namespace
