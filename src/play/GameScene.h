#pragma once

#include "engine/Scene.h"

/// The shop being played: the running scene's child with tag 101.
class GameScene : public Layer {
 public:
  static constexpr int sceneTag = 101;
  static constexpr int leavingForTitle = 7;

  int getGameState() const { return m_gameState; }

  /// Which screen or popup is in front; 1 is the shop itself.
  int getGamePopupState() const { return m_gamePopupState; }
  /// The state before the last change.
  int getGameOldPopupState() const { return m_oldPopupState; }
  void setGamePopupState(int state, bool updateHud, bool applyHud, bool extra);

 private:
  void showHudFor(int popupState);

  int m_gameState = 0;
  int m_gamePopupState = 0;
  int m_oldPopupState = 0;
};
