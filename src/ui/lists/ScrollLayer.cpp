#include "src/ui/lists/ScrollLayer.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <utility>

#include "engine/Canvas.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/ui/mayTouch.h"

namespace {

constexpr Point outsideWindow{-100, -100};
constexpr float minDragDistance = 4;   // points that a finger may move before the strip follows
constexpr float maxTapDistance = 15;   // points that a finger may move during a tap
constexpr float maxDragStep = 100;     // points; a greater jump means that it is another finger
constexpr float minSpeed = 90;         // points per second
constexpr float constantSpeed = 150;   // points per second, with Pace::constant
constexpr float speedPerDistance = 3;  // speed = remaining distance * speedPerDistance, in points per second
constexpr int measuredFrames = 3;      // sixtieths of a second over which a finger's last speed is measured

}  // namespace

ScrollLayer::ScrollLayer(Axis axis, Size viewSize, int touchPriority)
    : axis_(axis), touchPriority_(touchPriority), strip_(new Layer) {
  setSize(viewSize);
  addChild(strip_);
}

void ScrollLayer::onEnter() {
  ZupUtility::addTargetedDelegateSafely(this, touchPriority_ - ZupUtility::getGamePopupState(), /*swallows=*/true);
  timers::callEvery(timers::eachFrame, {this, &ScrollLayer::updateGlide});
}

void ScrollLayer::onExit() {
  touches::removeHandler(this);
  isFingerOnList_ = false;
}

void ScrollLayer::drawWithChildren(Canvas& canvas, const Transform& parentToWindow) {
  if (!isVisible()) return;
  canvas.beginClip(size(), parentToWindow * toParent());
  Layer::drawWithChildren(canvas, parentToWindow);
  canvas.endClip();
}

void ScrollLayer::addItem(cUIScrollitem* item) {
  strip_->addChild(item);
  items_.push_back(item);
  loadOrUnloadItem(*item);
}

void ScrollLayer::removeAllItems() {
  for (const auto& item : items_) {
    if (std::exchange(item->isLoaded, false)) item->removeSprites();
    item->removeFromParent();
  }
  items_.clear();
  stopGliding();
  strip_->setPosition({});
}

cUIScrollitem* ScrollLayer::getItemIdx(int index) const {
  return index >= 0 && index < itemCount() ? items_[index].get() : nullptr;
}

void ScrollLayer::setItemEnable(bool enabled) {
  for (const auto& item : items_) item->setEnable(enabled);
}

float ScrollLayer::offset() const { return alongAxis(strip_->position()); }

void ScrollLayer::setOffset(float offset) {
  strip_->setPosition(axis_ == Axis::x ? Point{offset, 0} : Point{0, offset});
  updateLoadedItems();
  onMoved();
}

void ScrollLayer::scrollTo(float newPosition) {
  stopGliding();
  setOffset(std::clamp(newPosition, minOffset(), maxOffset()));
}

ScrollLayer* ScrollLayer::enclosingList(const Node& widget) {
  for (Node* node = widget.parent(); node; node = node->parent())
    if (auto* list = dynamic_cast<ScrollLayer*>(node)) return list;
  return nullptr;
}

void ScrollLayer::onButtonPressed(Node& button, Point windowPoint) {
  touchStart_ = windowPoint;
  canBeTap_ = !isTouched();
  if (!canBeTap_) return;
  pressedButton_ = &button;
  canMoveStrip_ = true;
  stripMoves_.clear();
}

void ScrollLayer::onButtonDragged(const Node& button, const Touch& touch) {
  if (pressedButton_.get() == &button && !isTap(touch.point)) touchMoved(touch);
}

void ScrollLayer::onButtonReleased(const Node& button, const Touch& touch) {
  if (pressedButton_.get() != &button) return;
  pressedButton_ = nullptr;
  if (!canBeTap_) finishDrag(touch);
}

bool ScrollLayer::isTap(Point windowPoint) const {
  return canBeTap_ && containsWindowPoint(windowPoint) &&
         std::hypot(windowPoint.x - touchStart_.x, windowPoint.y - touchStart_.y) <= maxTapDistance;
}

bool ScrollLayer::isNearView(const cUIScrollitem& item, float margin) const {
  const float viewLength = axis_ == Axis::x ? size().width : size().height;
  const float itemStart = alongAxis(item.position()) + offset();
  const float itemLength = axis_ == Axis::x ? item.getItemWidth() : item.getItemHeight();
  return itemStart < viewLength + margin && itemStart + itemLength > -margin;
}

std::vector<Ptr<cUIScrollitem>> ScrollLayer::itemsInView() const {
  std::vector<Ptr<cUIScrollitem>> inView;
  std::copy_if(items_.begin(), items_.end(), std::back_inserter(inView),
               [&](const Ptr<cUIScrollitem>& item) { return isNearView(*item, 0); });
  return inView;
}

void ScrollLayer::loadOrUnloadItem(cUIScrollitem& item) const {
  // Items are loaded half a view before they become visible, so that they don't appear late.
  const bool isWanted = isNearView(item, (axis_ == Axis::x ? size().width : size().height) / 2);
  if (!isWanted && pressedButton_) return;  // the pressed button may be on this item
  if (std::exchange(item.isLoaded, isWanted) == isWanted) return;
  if (isWanted) item.loadSprite();
  else item.removeSprites();
}

void ScrollLayer::updateLoadedItems() {
  for (const auto& item : items_) loadOrUnloadItem(*item);
}

bool ScrollLayer::touchBegan(const Touch& touch) {
  if (!isEnabled_ || !isVisibleWithParents() || !mayTouch(*this, touch.point) || !acceptsTouchAt(touch.point))
    return false;
  canBeTap_ = !isTouched() && !isGliding();  // neither a second finger nor one that stops the strip can tap
  isFingerOnList_ = true;
  touchStart_ = touch.point;
  stripMoves_.clear();
  const auto items = itemsInView();
  canMoveStrip_ = std::none_of(items.begin(), items.end(),
                               [&](const auto& item) { return item->touchBeganWithLocation(touch.point); });
  if (canMoveStrip_) stopGliding();
  return true;
}

void ScrollLayer::touchMoved(const Touch& touch) {
  if (!isEnabled_) return;
  canBeTap_ = isTap(touch.point);
  if (!canMoveStrip_) {
    for (const auto& item : itemsInView())
      if (item->touchMovedWithLocation(touch.point)) return;
    if (canBeTap_) return;
    // The finger has moved too far for a tap, so the player wants to scroll. The items are told that the finger has
    // left.
    endTouchOnItems(outsideWindow);
    canMoveStrip_ = true;
    stopGliding();
  }
  const float step = alongAxis(touch.point) - alongAxis(touch.previousPoint);
  const bool hasFingerMoved =
      !stripMoves_.empty() || std::abs(alongAxis(touch.point) - alongAxis(touchStart_)) >= minDragDistance;
  if (!canDrag() || !hasFingerMoved || std::abs(step) > maxDragStep) return;
  if (touch.point == touch.previousPoint) stripMoves_.clear();  // the finger stands still
  else stripMoves_.push_back(touch);
  setOffset(offset() + step);
}

void ScrollLayer::touchEnded(const Touch& touch) {
  isFingerOnList_ = false;
  if (!isEnabled_) return;
  const bool isMovingStrip = canMoveStrip_ && !stripMoves_.empty();
  if (!isMovingStrip) endTouchOnItems(isTap(touch.point) ? touch.point : outsideWindow);
  if (canMoveStrip_) finishDrag(touch);
}

void ScrollLayer::endTouchOnItems(Point point) {
  for (const auto& item : itemsInView())
    if (item->touchEndedWithLocation(point)) return;
}

/// Called when the finger leaves the strip. If the finger was still moving then, the strip continues to glide.
void ScrollLayer::finishDrag(const Touch& touch) {
  float distance = 0;
  for (const Touch& move : stripMoves_)
    if (move.time > touch.time - measuredFrames / 60.)
      distance += alongAxis(move.point) - alongAxis(move.previousPoint);
  if (stripMoves_.empty()) onReleased();
  else onFlicked(distance / measuredFrames);
  if (!isGliding()) glideBackInside();
}

void ScrollLayer::touchCancelled(const Touch&) {
  isFingerOnList_ = false;
  if (!std::exchange(canMoveStrip_, false)) return endTouchOnItems(outsideWindow);
  onReleased();
  glideBackInside();
}

void ScrollLayer::glideTo(float offset, Pace pace) {
  const float distance = offset - this->offset();
  glideEnd_ = offset;
  pace_ = pace;
  speed_ =
      pace == Pace::constant && distance != 0 ? std::copysign(constantSpeed, distance) : distance * speedPerDistance;
}

void ScrollLayer::glideBackInside() {
  const float end = std::clamp(offset(), minOffset(), maxOffset());
  if (end != offset()) glideTo(end);
}

void ScrollLayer::stopGliding() { speed_ = 0; }

bool ScrollLayer::wheelTurned(Point windowPoint, float steps) {
  if (!isEnabled_ || !isVisibleWithParents() || isTouched() || !mayTouch(*this, windowPoint) ||
      !containsWindowPoint(windowPoint) || !canDrag())
    return false;
  unusedWheelSteps_ += steps;
  const float wholeSteps = std::trunc(unusedWheelSteps_);
  unusedWheelSteps_ -= wholeSteps;
  // When the wheel is turned towards the player, the next items appear: columns move to the left, rows move up.
  const float distance = wholeSteps * wheelStep() * (axis_ == Axis::x ? 1.f : -1.f);
  if (distance != 0) glideTo(std::clamp((isGliding() ? glideEnd_ : offset()) + distance, minOffset(), maxOffset()));
  return true;
}

float ScrollLayer::wheelStep() const {
  if (items_.empty()) return 0;
  return axis_ == Axis::x ? items_.front()->getItemWidth() : items_.front()->getItemHeight();
}

void ScrollLayer::updateGlide(float seconds) {
  if (!isGliding()) return;
  const float distance = glideEnd_ - offset();
  if (std::abs(speed_) < minSpeed) speed_ = std::copysign(minSpeed, distance);
  const float step = speed_ * seconds;
  const bool arrives = std::abs(step) >= std::abs(distance);
  const float nextOffset = arrives ? glideEnd_ : offset() + step;
  if (arrives) stopGliding();
  else if (pace_ == Pace::slowingDown) speed_ = (glideEnd_ - nextOffset) * speedPerDistance;
  setOffset(nextOffset);
  // Whether the strip is outside the permitted range, and would also stop there.
  const bool staysOutside =
      std::min(nextOffset, glideEnd_) > maxOffset() || std::max(nextOffset, glideEnd_) < minOffset();
  // A glide at constant speed may end outside the range, so that it can bring any item to the beginning of the view.
  if (staysOutside && pace_ == Pace::slowingDown) glideBackInside();
  if (speed_ == 0) onStopped();
}
