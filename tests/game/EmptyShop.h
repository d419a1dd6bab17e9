#pragma once

#include <gtest/gtest.h>

#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/play/GameScene.h"
#include "tests/Stage.h"
#include "tests/net/Posts.h"

/// A play scene with the shop in front, before the game has begun. Its game server only receives requests.
class EmptyShop : public testing::Test {
 protected:
  EmptyShop() {
    stage.scene().addChild(play, 3, GameScene::stageTag);
    play->setGamePopupState(inFront::shop);
  }
  /// Lets the game accept touches again, as if all replies had arrived.
  void allowTouches() {
    play->setNetworkLock(false);
    stage.run(0.2);
  }

  Posts posts;
  Stage stage;
  ZupGameData& player = *ZupGameData::sharedData();
  GameScene* play = new GameScene;
};
