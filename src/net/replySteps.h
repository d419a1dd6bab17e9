#pragma once

#include <algorithm>
#include <type_traits>

#include "src/app/ZupUtility.h"
#include "src/net/Reply.h"
#include "src/play/GameScene.h"
#include "src/play/GameSceneUI.h"

// What most handlers of replies do. A reply may come when its screen is closed and the play scene gone: nothing is
// told then.

/// Null when it isn't open.
template <class Screen>
Screen* openScreen() {
  const GameScene* play = ZupUtility::getGameScene();
  return play ? play->childByTag<Screen>(Screen::sceneTag) : nullptr;
}

template <class Screen, class... Arguments>
void tellScreen(void (Screen::*what)(Arguments...), std::type_identity_t<Arguments>... arguments) {
  if (Screen* screen = openScreen<Screen>()) (screen->*what)(arguments...);
}

/// Writes a label anew: refreshHud(&GameSceneUI::LabelTTFWithGold).
inline void refreshHud(void (GameSceneUI::*label)()) {
  if (const GameScene* play = ZupUtility::getGameScene()) (play->getGameUI()->*label)();
}

/// What was paid or gained: never below 0, so that a missing number is nothing.
inline int amountIn(const Reply& value) { return std::max(value.asInt(), 0); }
