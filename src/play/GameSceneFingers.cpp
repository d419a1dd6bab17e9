#include <algorithm>

#include "src/play/Decorating.h"
#include "src/play/GameScene.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudParts.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/world/map/CIsometricMap.h"

namespace {

/// Where a finger that was taken away lets go: over nothing.
constexpr Point nowhere{-100, -100};

/// What is under the fingers follows them, as far as the map goes.
void followFingers(Node& map, const Fingers& before, const Fingers& now) {
  constexpr float smallest = 0.6f, largest = 2.4f;
  const Point held = map.fromWindow(before.middle());
  const bool isPinch = before.spread() > 0 && now.spread() > 0;
  if (isPinch) map.setScale(std::clamp(map.scaleX() * now.spread() / before.spread(), smallest, largest));
  map.setPosition(map.position() + now.middle() - map.toWindow().apply(held));
  CIsometricMap::sharedMap()->SetMapLayerPositionByScale();
  CIsometricMap::sharedMap()->setIsometricMapVisiblility();
}

}  // namespace

bool GameScene::hearsFingers() const {
  const PlayState& now = PlayState::current();
  return !now.isNetworkLocked && !now.isLoadingShown && now.isAnyShopInFront();
}

void GameScene::touchesBegan(const std::vector<Touch>& touches) {
  if (!hearsFingers()) return;
  for (const Touch& touch : touches) {
    fingers_.land(touch);
    if (getGameState() == decorating) Decorating::current().touchBegan(touch.point);
  }
}

void GameScene::touchesMoved(const std::vector<Touch>& touches) {
  const Fingers before = fingers_;
  for (const Touch& touch : touches) fingers_.move(touch);
  if (fingers_.count() == 0 || !hearsFingers() || childByTag(inFront::friendListScreen)) return;
  const bool isCarrying =
      getGameState() == decorating && fingers_.count() == 1 && Decorating::current().isDisableMapTileMove();
  if (isCarrying) Decorating::current().touchMoved(fingers_.middle());
  else followFingers(*getLayerMap(), before, fingers_);
}

void GameScene::touchesEnded(const std::vector<Touch>& touches) {
  for (const Touch& touch : touches) {
    if (!fingers_.has(touch)) continue;
    const bool isTap = fingers_.isTap() && hearsFingers();
    fingers_.lift(touch);
    const bool isTaken = isTap && EffectManager::touchEndedWithLocation(touch.point);
    if (getGameState() == decorating)
      Decorating::current().touchEnded(hearsFingers() && !isTaken ? touch.point : nowhere, 1);
    else if (isTap && !isTaken && getGameState() == playing) tap(touch.point);
  }
}

void GameScene::touchesCancelled(const std::vector<Touch>& touches) {
  for (const Touch& touch : touches) {
    if (!fingers_.has(touch)) continue;
    fingers_.lift(touch);
    if (getGameState() == decorating) Decorating::current().touchEnded(nowhere, 1);
  }
}

void GameScene::tap(Point point) {
  if (friendShopPanel_->isStripOpen()) return friendShopPanel_->touchEnded(point);  // it lies over the shop
  if (isCleaning_ && cleaning_->touchCleanEndedWithLocation(point)) return;
  if (!isHudOpen() && gameSceneTouch_->touchEndedGameTouch(point)) return;
  if (isShopInFront()) gameUI_->touchEnded(point);
  else friendShopPanel_->touchEnded(point);
}
