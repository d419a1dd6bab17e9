#pragma once

#include <type_traits>

#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"

// Replies come with or without a play scene, and its screens come and go. These tell whoever is there.

/// Null when the screen isn't open.
template <class Screen>
Screen* findScreen() {
  const GameScene* play = ZupUtility::getGameScene();
  return play ? play->childByTag<Screen>(Screen::sceneTag) : nullptr;
}

/// Does nothing when the screen isn't open: tellScreen(&UIDecoShop::setDPList).
template <class Screen, class... Arguments>
void tellScreen(void (Screen::*what)(Arguments...), std::type_identity_t<Arguments>... arguments) {
  if (Screen* screen = findScreen<Screen>()) (screen->*what)(arguments...);
}

template <class... Arguments>
void tellHud(void (GameSceneUI::*what)(Arguments...), std::type_identity_t<Arguments>... arguments) {
  if (GameScene* play = ZupUtility::getGameScene()) (play->getGameUI()->*what)(arguments...);
}

/// In the middle of the shop, for the player to pick up.
void dropReward(int gold, int experience);
