#include "src/ui/PlayStage.h"

#include <utility>

#include "engine/Director.h"
#include "engine/Log.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"
#include "src/ui/ZupSpriteTouch.h"
#include "src/ui/messages/popups.h"

namespace {

/// Whether the player sees a shop without a screen in front of it. The notice that a licence can be raised doesn't
/// count as a screen, because the player can use the shop while it is open.
bool isShopState(int state) {
  return state == inFront::shop || state == inFront::licenceNotice || state == inFront::friendShop;
}

}  // namespace

PlayStage* PlayStage::current() {
  const Scene* scene = director::runningScene();
  return scene ? scene->childByTag<PlayStage>(stageTag) : nullptr;
}

Node* PlayStage::mapLayer() {
  const Scene* scene = director::runningScene();
  return current() ? scene->childByTag(mapLayerTag) : nullptr;
}

Node* PlayStage::objectLayer() {
  const Node* map = mapLayer();
  return map ? map->childByTag(objectLayerTag) : nullptr;
}

ZupBaseLayer* PlayStage::currentScreen() const {
  const int state = popups::stateBehindAllPopups();
  return isShopState(state) ? nullptr : childByTag<ZupBaseLayer>(state);
}

void PlayStage::setGamePopupState(int state) {
  if (ZupBaseLayer* oldScreen = currentScreen(); oldScreen && oldScreen->tag() != state) {
    // The player can't return to the old screen, so it is removed. If it has hidden the shop, BackToGamePlay() of the
    // base class shows the shop again. The version of the screen's own class isn't called, because it would also
    // change the state in front.
    oldScreen->ZupBaseLayer::BackToGamePlay();
    oldScreen->removeFromParent();
  }
  // A screen that has hidden the shop may have been removed without showing it again.
  if (isShopState(state)) notDrawCharacterAndMap(true, true);  // shows people and map
  if (!popups::setStateBehindAllPopups(state)) setFrontState(state);
}

void PlayStage::setFrontState(int state) {
  PlayState& playState = PlayState::current();
  // Between two states of the shop, nothing new comes to the front, so touches that have begun continue.
  if (!(isShopState(state) && isShopState(playState.screenInFront)) && state != playState.screenInFront)
    ZupSpriteTouch::forgetTouches();
  if (state != playState.screenInFront)
    playState.previousScreenInFront = std::exchange(playState.screenInFront, state);
}

void ZupUtility::setGamePopupState(int state) {
  logLine("the state in front is now %d", state);
  if (PlayStage* stage = PlayStage::current()) stage->setGamePopupState(state);
}
