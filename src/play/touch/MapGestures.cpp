#include "src/play/touch/MapGestures.h"

#include <algorithm>

#include "src/data/PlayState.h"
#include "src/play/Decorating.h"
#include "src/play/effects/EffectManager.h"
#include "src/ui/PlayStage.h"
#include "src/world/map/CIsometricMap.h"

namespace {

/// A point outside the window. The furnishing mode gets it instead of the finger's position when the end of a touch
/// must not hit anything there: the touch has collected a reward, or touches aren't accepted now.
constexpr Point outsideWindow{-100, -100};

/// Moves and zooms the map so that the same place stays under the fingers, within the map's limits.
void moveAndZoomMap(Node& map, const Fingers& before, const Fingers& now) {
  constexpr float minScale = 0.6f, maxScale = 2.4f;
  const Point pointOnMap = map.fromWindow(before.averagePosition());
  const bool isPinch = before.spread() > 0 && now.spread() > 0;
  if (isPinch) map.setScale(std::clamp(map.scaleX() * now.spread() / before.spread(), minScale, maxScale));
  map.setPosition(map.position() + now.averagePosition() - map.toWindow().apply(pointOnMap));
  CIsometricMap::sharedMap()->SetMapLayerPositionByScale();  // keeps the map's edges outside the window
  CIsometricMap::sharedMap()->setIsometricMapVisiblility();  // draws only what is in the window
}

bool acceptsTouches() {
  const PlayState& playState = PlayState::current();
  return !playState.areTouchesLocked && !playState.isLoadingShown && playState.isAnyShopInFront();
}

bool isFurnishing() { return PlayState::current().isFurnishingShop; }

void endFurnishingTouch(Point point, bool isTap) {
  const bool hasCollectedReward = isTap && EffectManager::touchEndedWithLocation(point);
  Decorating::current().touchEnded(acceptsTouches() && !hasCollectedReward ? point : outsideWindow);
}

/// The friend list covers a part of the shop and handles its own touches.
bool isFriendListShown() { return PlayStage::current()->childByTag(inFront::friendListScreen); }

}  // namespace

MapGestures::MapGestures(const Callback<Point>& onTap) : onTap_(onTap) { touches::addMultiTouchHandler(this); }

void MapGestures::touchesBegan(const std::vector<Touch>& touches) {
  if (!acceptsTouches()) return;
  for (const Touch& touch : touches) {
    fingers_.land(touch);
    if (!isFurnishing()) continue;
    if (fingers_.count() == 1) Decorating::current().touchBegan(touch.point);
    else Decorating::current().stopCarrying();
  }
}

void MapGestures::touchesMoved(const std::vector<Touch>& touches) {
  const Fingers before = fingers_;
  for (const Touch& touch : touches) fingers_.move(touch);
  if (fingers_.count() == 0 || !acceptsTouches() || isFriendListShown()) return;
  const bool isCarrying = isFurnishing() && fingers_.count() == 1 && Decorating::current().isDisableMapTileMove();
  if (isCarrying) Decorating::current().touchMoved(fingers_.averagePosition());
  else moveAndZoomMap(*PlayStage::mapLayer(), before, fingers_);
}

void MapGestures::touchesEnded(const std::vector<Touch>& touches) {
  for (const Touch& touch : touches) {
    if (!fingers_.contains(touch)) continue;
    const bool isTap = fingers_.isTap() && acceptsTouches();
    fingers_.lift(touch);
    if (isFurnishing()) endFurnishingTouch(touch.point, isTap);
    else if (isTap && PlayState::current().gameState == PlayState::playing) onTap_(touch.point);
  }
}

void MapGestures::touchesCancelled(const std::vector<Touch>& touches) {
  for (const Touch& touch : touches) {
    if (!fingers_.contains(touch)) continue;
    fingers_.lift(touch);
    if (isFurnishing()) Decorating::current().stopCarrying();
  }
}
