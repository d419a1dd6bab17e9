#include "src/ui/PlayStage.h"

#include <utility>

#include "engine/Director.h"
#include "engine/Log.h"
#include "src/data/PlayState.h"

PlayStage* PlayStage::current() {
  const Scene* scene = director::runningScene();
  return scene ? scene->childByTag<PlayStage>(sceneTag) : nullptr;
}

Node* PlayStage::mapLayer() {
  const Scene* scene = director::runningScene();
  return current() ? scene->childByTag(mapTag) : nullptr;
}

void ZupUtility::setGamePopupState(int state, bool updateHud, bool applyHud, bool /*extra*/) {
  logLine(">> _nGamePopupState = %d", state);
  PlayStage* stage = PlayStage::current();
  if (!stage) return;
  PlayState& play = PlayState::current();
  if (state != play.popupState) play.popupStateBefore = std::exchange(play.popupState, state);
  if (updateHud && applyHud) stage->showHudFor(state);
}
