#include "src/data/PlayState.h"

PlayState& PlayState::current() {
  static auto& state = *new PlayState;
  return state;
}

bool ZupUtility::IsGamePlaying() {
  const PlayState& state = PlayState::current();
  return state.isPlaySceneRunning && state.gameState != PlayState::leavingForTitle;
}

int ZupUtility::getGamePopupState() {
  return PlayState::current().isPlaySceneRunning ? PlayState::current().screenInFront : inFront::nothing;
}
