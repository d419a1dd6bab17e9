#pragma once

#include "src/play/GameScene.h"
#include "tests/Stage.h"

/// Replaces the running scene with the play scene, as the title does.
inline GameScene* enterPlay(Stage& stage) {
  Scene* scene = GameScene::scene();
  scene->addChild(new Layer, 1, GameScene::mapLayerTag);
  GameScene* play = GameScene::node();
  scene->addChild(play, 3, GameScene::stageTag);
  play->initVariable();
  director::changeSceneTo(scene);
  stage.frame();
  return play;
}
