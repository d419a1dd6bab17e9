#include "src/data/PlayState.h"

PlayState& PlayState::current() {
  static auto& state = *new PlayState;
  return state;
}

bool ZupUtility::IsGamePlaying() {
  constexpr int leavingForTitle = 7;
  const PlayState& state = PlayState::current();
  return state.isPlaying && state.gameState != leavingForTitle;
}

int ZupUtility::getGamePopupState() {
  return PlayState::current().isPlaying ? PlayState::current().popupState : inFront::nothing;
}
