#include "src/play/GameScene.h"

#include <utility>

#include "src/app/NotBuilt.h"

void GameScene::setGamePopupState(int state, bool updateHud, bool applyHud, bool /*extra*/) {
  if (state != m_gamePopupState) m_oldPopupState = std::exchange(m_gamePopupState, state);
  if (updateHud && applyHud) showHudFor(state);
}

void GameScene::showHudFor(int) { notBuilt("GameScene::showHudFor"); }
