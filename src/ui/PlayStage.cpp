#include "src/ui/PlayStage.h"

#include <utility>

#include "engine/Director.h"
#include "engine/Log.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"
#include "src/ui/ZupSpriteTouch.h"
#include "src/ui/messages/popups.h"

namespace {

/// The licence notice counts as the shop, because the player can use the shop while it is open.
bool isShop(int state) {
  return state == inFront::shop || state == inFront::licenceNotice || state == inFront::friendShop;
}

}  // namespace

PlayStage* PlayStage::current() {
  const Scene* scene = director::runningScene();
  return scene ? scene->childByTag<PlayStage>(sceneTag) : nullptr;
}

Node* PlayStage::mapLayer() {
  const Scene* scene = director::runningScene();
  return current() ? scene->childByTag(mapTag) : nullptr;
}

Node* PlayStage::objectLayer() {
  const Node* map = mapLayer();
  return map ? map->childByTag(objectTag) : nullptr;
}

ZupBaseLayer* PlayStage::currentScreen() const {
  const int state = popups::stateBehindAll();
  return isShop(state) ? nullptr : childByTag<ZupBaseLayer>(state);
}

void PlayStage::setGamePopupState(int state) {
  if (ZupBaseLayer* covered = currentScreen(); covered && covered->tag() != state) {
    // The player can't return to the covered screen, so it is closed.
    covered->ZupBaseLayer::BackToGamePlay();
    covered->removeFromParent();
  }
  // A screen that has hidden the shop may have been removed without showing it again.
  if (isShop(state)) notDrawCharacterAndMap(true, true);  // shows people and map
  if (!popups::setStateBehindAll(state)) setFrontState(state);
}

void PlayStage::setFrontState(int state) {
  PlayState& play = PlayState::current();
  // Between two states of the shop, nothing new comes to the front, so touches that have begun continue.
  if (!(isShop(state) && isShop(play.popupState)) && state != play.popupState) ZupSpriteTouch::forgetTouches();
  if (state != play.popupState) play.popupStateBefore = std::exchange(play.popupState, state);
}

void ZupUtility::setGamePopupState(int state) {
  logLine(">> _nGamePopupState = %d", state);
  if (PlayStage* stage = PlayStage::current()) stage->setGamePopupState(state);
}
