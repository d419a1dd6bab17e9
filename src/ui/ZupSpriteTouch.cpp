#include "src/ui/ZupSpriteTouch.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/platform/fitToScreen.h"
#include "src/ui/PlayStage.h"
#include "src/ui/lists/ScrollLayer.h"
#include "src/ui/mayTouch.h"

namespace {

bool isOnMap(const Node& widget) {
  const Node* map = PlayStage::mapLayer();
  for (const Node* node = &widget; node; node = node->parent())
    if (node == map) return true;
  return false;
}

/// The buttons that were tapped, and whose screen hasn't called isSelected() since.
std::vector<Weak<ZupSpriteTouch>>& tappedButtons() {
  static auto& buttons = *new std::vector<Weak<ZupSpriteTouch>>;
  return buttons;
}

}  // namespace

ZupSpriteTouch::ZupSpriteTouch(Texture* texture, int minTouchSize)
    : cZupSprite(texture), minTouchSize_(minTouchSize) {}

ZupSpriteTouch* ZupSpriteTouch::zupSpriteTouchWithfile(const std::string& name) {
  Texture* texture = ZupUtility::initTexture(name);
  return texture ? new ZupSpriteTouch(texture) : nullptr;
}

ZupSpriteTouch* ZupSpriteTouch::zupSpriteTouchWithTexture(Texture* texture, int extraTouchSize) {
  constexpr int usualTouchSize = 30;
  return new ZupSpriteTouch(texture, extraTouchSize + usualTouchSize);
}

void ZupSpriteTouch::onEnter() {
  // The lower its priority number, the earlier a button gets touches. The state in front (inFront::State) is 1 for
  // the player's own shop and greater for screens, so their buttons come before those of the HUD. Buttons on the map
  // come last.
  const int priority = isOnMap(*this) ? 1 : -ZupUtility::getGamePopupState();
  ZupUtility::addTargetedDelegateSafely(this, priority, /*swallows=*/true);
}

void ZupSpriteTouch::onExit() { touches::removeHandler(this); }

void ZupSpriteTouch::makeCaptionTappable(const Node& text) {
  const Point end = fromWindow(text.toWindow().apply({text.size().width, 0}));
  setExtraTapArea({0, 0, end.x, size().height});
}

bool ZupSpriteTouch::isSelected() {
  if (state_ != tapped) return false;
  std::erase_if(tappedButtons(), [&](const auto& button) { return !button || button.get() == this; });
  const Ptr<ZupSpriteTouch> self = this;  // keeps the button alive if the callback removes its screen
  onTapped_(this);
  setUnselected();
  return true;
}

bool ZupSpriteTouch::containsTouchLocation(const Touch& touch) const {
  const Size touchSize{std::max(size().width, minTouchSize_ + extraTouchSize_.width),
                       std::max(size().height, minTouchSize_ + extraTouchSize_.height)};
  const Rect tapArea{-touchSize.width * anchor().x, -touchSize.height * anchor().y, touchSize.width,
                     touchSize.height};
  const PlayState& playState = PlayState::current();
  // Some old devices squeeze the whole picture to fit it on the screen. While the shop is in front, they report
  // touches too low.
  constexpr float pointsTooLow = 15;
  const bool isReportedTooLow = playState.isPlaySceneRunning && playState.isShopInFront() && deviceSqueezesPicture();
  const Point correction{0, isReportedTooLow ? pointsTooLow : 0};
  const Point offsetFromFinalPosition = position() - finalPosition_.value_or(position());
  return tapArea.contains(fromWindowToAnchor(touch.point) + correction + offsetFromFinalPosition) ||
         captionArea_.contains(fromWindow(touch.point) + correction + offsetFromFinalPosition);
}

bool ZupSpriteTouch::press(const Touch& touch) {
  if (!containsTouchLocation(touch)) {
    // A touch elsewhere cancels a tap that isn't handled yet. But if another finger is pressing the button, it stays
    // pressed.
    if (state_ == tapped) state_ = idle;
    return false;
  }
  state_ = pressed;
  if (ScrollLayer* list = ScrollLayer::enclosingList(*this)) list->onButtonPressed(*this, touch.point);
  return true;
}

void ZupSpriteTouch::release(const Touch& touch) {
  ScrollLayer* list = ScrollLayer::enclosingList(*this);
  const bool isTap = containsTouchLocation(touch) && (!list || list->isTap(touch.point));
  state_ = state_ == pressed && isTap ? tapped : idle;
  if (state_ == tapped) tappedButtons().push_back(this);
  if (list) list->onButtonReleased(*this, touch);
}

void ZupSpriteTouch::forgetTouches() {
  touches::cancelAll();
  for (const auto& button : std::exchange(tappedButtons(), {}))
    if (button) button->setUnselected();
}

bool ZupSpriteTouch::touchBegan(const Touch& touch) {
  return (isVisibleWithParents() || takesTapsWhileHidden_) && mayTouch(*this, touch.point) && press(touch);
}

void ZupSpriteTouch::touchMoved(const Touch& touch) {
  ScrollLayer* list = ScrollLayer::enclosingList(*this);
  if (!list) return;
  list->onButtonDragged(*this, touch);
  if (state_ == pressed && !list->isTap(touch.point)) setUnselected();
}

void ZupSpriteTouch::touchEnded(const Touch& touch) {
  // The loading screen may have appeared since the finger touched the button.
  if (PlayState::current().isLoadingShown && !mayTouch(*this, touch.point)) return touchCancelled(touch);
  release(touch);
}

void ZupSpriteTouch::touchCancelled(const Touch& touch) {
  setUnselected();
  if (ScrollLayer* list = ScrollLayer::enclosingList(*this)) list->onButtonReleased(*this, touch);
}
