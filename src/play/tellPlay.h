#pragma once

#include <type_traits>

#include "src/app/ZupUtility.h"
#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"

// Replies come with or without a play scene, and its screens come and go. These tell whoever is there.

/// Does nothing when the screen isn't open.
template <class Screen, class... Arguments>
void tellScreen(void (Screen::*what)(Arguments...), std::type_identity_t<Arguments>... arguments) {
  if (GameScene* play = ZupUtility::getGameScene()) play->tell(what, arguments...);
}

template <class... Arguments>
void tellHud(void (GameSceneUI::*what)(Arguments...), std::type_identity_t<Arguments>... arguments) {
  if (GameScene* play = ZupUtility::getGameScene()) (play->getGameUI()->*what)(arguments...);
}

/// Null when the screen isn't open.
template <class Screen>
Screen* findScreen() {
  GameScene* play = ZupUtility::getGameScene();
  return play ? play->childByTag<Screen>(Screen::sceneTag) : nullptr;
}

bool isVisitingFriend();

/// In the middle of the shop, for the player to pick up.
void dropReward(int gold, int experience);
