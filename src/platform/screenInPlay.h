#pragma once

#include "src/app/ZupUtility.h"
#include "src/play/GameScene.h"

/// The screen or popup with that tag over the shop. Null when another one has it, or nobody plays.
template <class Screen>
Screen* screenInPlay(int tag) {
  const GameScene* game = ZupUtility::getGameScene();
  return game ? game->childByTag<Screen>(tag) : nullptr;
}
