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

constexpr Point nowhere{-100, -100};
constexpr float stillFinger = 4;    // points that a finger may move before the strip follows
constexpr float farthestTap = 15;   // points that a finger may move during a tap
constexpr float longestStep = 100;  // points; a greater jump means that it is another finger
constexpr float slowest = 90;       // points per second
constexpr float evenSpeed = 150;
constexpr float speedPerDistance = 3;  // speed = remaining distance * speedPerDistance, in points per second
constexpr int moment = 3;              // sixtieths of a second over which a finger's last speed is measured

}  // namespace

ScrollLayer::ScrollLayer(Axis axis, Size view, int priority) : axis_(axis), priority_(priority), strip_(new Layer) {
  setSize(view);
  addChild(strip_);
}

void ScrollLayer::onEnter() {
  ZupUtility::addTargetedDelegateSafely(this, priority_ - ZupUtility::getGamePopupState(), true);
  timers::every(0, {this, &ScrollLayer::tick});
}

void ScrollLayer::onExit() {
  touches::remove(this);
  held_ = false;
}

void ScrollLayer::visit(Canvas& canvas, const Transform& parentToWindow) {
  if (!isVisible()) return;
  canvas.beginClip(size(), parentToWindow * toParent());
  Layer::visit(canvas, parentToWindow);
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
  rest();
  strip_->setPosition({});
}

cUIScrollitem* ScrollLayer::getItemIdx(int index) const {
  return index >= 0 && index < itemCount() ? items_[index].get() : nullptr;
}

void ScrollLayer::setItemEnable(bool enabled) {
  for (const auto& item : items_) item->setEnable(enabled);
}

float ScrollLayer::offset() const { return along(strip_->position()); }

void ScrollLayer::setOffset(float offset) {
  strip_->setPosition(axis_ == Axis::x ? Point{offset, 0} : Point{0, offset});
  loadItemsInView();
  moved();
}

ScrollLayer* ScrollLayer::around(const Node& widget) {
  for (Node* node = widget.parent(); node; node = node->parent())
    if (auto* list = dynamic_cast<ScrollLayer*>(node)) return list;
  return nullptr;
}

void ScrollLayer::buttonPressed(Node& button, Point windowPoint) {
  began_ = windowPoint;
  mayTap_ = !isHeld();
  if (!mayTap_) return;
  button_ = &button;
  dragging_ = true;
  moves_.clear();
}

void ScrollLayer::buttonDragged(const Node& button, const Touch& touch) {
  if (button_.get() == &button && !isTap(touch.point)) touchMoved(touch);
}

void ScrollLayer::buttonReleased(const Node& button, const Touch& touch) {
  if (button_.get() != &button) return;
  button_ = nullptr;
  if (!mayTap_) stopFollowing(touch);
}

bool ScrollLayer::isTap(Point windowPoint) const {
  return mayTap_ && isAt(windowPoint) &&
         std::hypot(windowPoint.x - began_.x, windowPoint.y - began_.y) <= farthestTap;
}

bool ScrollLayer::isNear(const cUIScrollitem& item, float margin) const {
  const float view = axis_ == Axis::x ? size().width : size().height;
  const float start = along(item.position()) + offset();
  const float length = axis_ == Axis::x ? item.getItemWidth() : item.getItemHeight();
  return start < view + margin && start + length > -margin;
}

std::vector<Ptr<cUIScrollitem>> ScrollLayer::itemsInView() const {
  std::vector<Ptr<cUIScrollitem>> inView;
  std::copy_if(items_.begin(), items_.end(), std::back_inserter(inView),
               [&](const Ptr<cUIScrollitem>& item) { return isNear(*item, 0); });
  return inView;
}

void ScrollLayer::loadOrUnloadItem(cUIScrollitem& item) const {
  // Items are loaded half a view before they become visible, so that they don't appear late.
  const bool isWanted = isNear(item, (axis_ == Axis::x ? size().width : size().height) / 2);
  if (!isWanted && button_) return;  // the pressed button may be on this item
  if (std::exchange(item.isLoaded, isWanted) == isWanted) return;
  if (isWanted) item.loadSprite();
  else item.removeSprites();
}

void ScrollLayer::loadItemsInView() {
  for (const auto& item : items_) loadOrUnloadItem(*item);
}

bool ScrollLayer::touchBegan(const Touch& touch) {
  if (!enabled_ || !isShown() || !mayTouch(*this, touch.point) || !reaches(touch.point)) return false;
  mayTap_ = !isHeld() && !isGliding();  // neither a second finger nor one that stops the strip can tap
  held_ = true;
  began_ = touch.point;
  moves_.clear();
  const auto items = itemsInView();
  dragging_ = std::none_of(items.begin(), items.end(),
                           [&](const auto& item) { return item->touchBeganWithLocation(touch.point); });
  if (dragging_) rest();
  return true;
}

void ScrollLayer::touchMoved(const Touch& touch) {
  if (!enabled_) return;
  mayTap_ = isTap(touch.point);
  if (!dragging_) {
    for (const auto& item : itemsInView())
      if (item->touchMovedWithLocation(touch.point)) return;
    if (mayTap_) return;
    // The finger has moved too far for a tap, so the player wants to scroll. The items are told that the finger has
    // left.
    endTouchOnItems(nowhere);
    dragging_ = true;
    rest();
  }
  const float step = along(touch.point) - along(touch.previous);
  const bool hasLeftItsPlace = !moves_.empty() || std::abs(along(touch.point) - along(began_)) >= stillFinger;
  if (!canDrag() || !hasLeftItsPlace || std::abs(step) > longestStep) return;
  if (touch.point == touch.previous) moves_.clear();
  else moves_.push_back(touch);
  setOffset(offset() + step);
}

void ScrollLayer::touchEnded(const Touch& touch) {
  held_ = false;
  if (!enabled_) return;
  const bool hasMoved = dragging_ && !moves_.empty();
  if (!hasMoved) endTouchOnItems(isTap(touch.point) ? touch.point : nowhere);
  if (dragging_) stopFollowing(touch);
}

void ScrollLayer::endTouchOnItems(Point point) {
  for (const auto& item : itemsInView())
    if (item->touchEndedWithLocation(point)) return;
}

void ScrollLayer::stopFollowing(const Touch& touch) {
  float way = 0;
  for (const Touch& move : moves_)
    if (move.time > touch.time - moment / 60.) way += along(move.point) - along(move.previous);
  if (moves_.empty()) released();
  else flicked(way / moment);
  if (!isGliding()) returnInside();
}

void ScrollLayer::touchCancelled(const Touch&) {
  held_ = false;
  if (!std::exchange(dragging_, false)) return endTouchOnItems(nowhere);
  released();
  returnInside();
}

void ScrollLayer::glideTo(float offset, Pace pace) {
  const float distance = offset - this->offset();
  end_ = offset;
  pace_ = pace;
  speed_ = pace == Pace::even && distance != 0 ? std::copysign(evenSpeed, distance) : distance * speedPerDistance;
}

void ScrollLayer::returnInside() {
  const float end = std::clamp(offset(), leastOffset(), mostOffset());
  if (end != offset()) glideTo(end);
}

void ScrollLayer::rest() { speed_ = 0; }

bool ScrollLayer::wheelTurned(Point windowPoint, float steps) {
  if (!enabled_ || !isShown() || isHeld() || !mayTouch(*this, windowPoint) || !isAt(windowPoint) || !canDrag())
    return false;
  turned_ += steps;
  const float whole = std::trunc(turned_);
  turned_ -= whole;
  // When the wheel is turned towards the player, the next items appear: columns move to the left, rows move up.
  const float way = whole * wheelStep() * (axis_ == Axis::x ? 1.f : -1.f);
  if (way != 0) glideTo(std::clamp((isGliding() ? end_ : offset()) + way, leastOffset(), mostOffset()));
  return true;
}

float ScrollLayer::wheelStep() const {
  if (items_.empty()) return 0;
  return axis_ == Axis::x ? items_.front()->getItemWidth() : items_.front()->getItemHeight();
}

void ScrollLayer::tick(float seconds) {
  if (!isGliding()) return;
  const float distance = end_ - offset();
  if (std::abs(speed_) < slowest) speed_ = std::copysign(slowest, distance);
  const float step = speed_ * seconds;
  const bool arrives = std::abs(step) >= std::abs(distance);
  const float next = arrives ? end_ : offset() + step;
  if (arrives) rest();
  else if (pace_ == Pace::slowingDown) speed_ = (end_ - next) * speedPerDistance;
  setOffset(next);
  const bool staysOutside = std::min(next, end_) > mostOffset() || std::max(next, end_) < leastOffset();
  if (staysOutside && pace_ == Pace::slowingDown) returnInside();
  if (speed_ == 0) onStopped();
}
