#include "engine/TapGuard.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/Clock.h"
#include "engine/Node.h"
#include "engine/NodeLoading.h"

namespace {

/// Up to this distance, in points, a tap counts as being at the same place as the tap before it.
constexpr float samePlaceDistance = 12;
/// A player who taps quickly at one place may miss it, but by no more than this distance, in points.
constexpr float driftDistance = 30;
/// The time that a player needs to aim at another place. Some players do this four times a second.
constexpr double secondsToAim = 0.22;
/// The time that a player needs to notice a change on the screen.
constexpr double secondsToNotice = 0.3;
/// The shortest time between two taps that can be a pause.
constexpr double minPauseSeconds = 0.5;
/// The time between two taps only counts as a pause if it is at least this many times the longest time so far.
constexpr double intervalTolerance = 1.4;

bool isVisibleOnStage(const Weak<Node>& node) { return node && node->isOnStage() && node->isVisibleWithParents(); }

}  // namespace

void TapGuard::ignoreHastyTaps(Node* newNode) {
  nodeToRead_ = newNode;
  screenChangedAt_ = gameClock::now();
}

void TapGuard::ignoreHastyTapsOn(Node* newNode) {
  unexpectedNode_ = newNode;
  screenChangedAt_ = gameClock::now();
}

void TapGuard::fingerLifted(const Touch& touch) { liftedAt_ = touch.time; }

void TapGuard::touchHandled(std::vector<Weak<Node>> receivers) {
  receivers_ = std::move(receivers);
  screenChangedAt_ = gameClock::now();
}

float TapGuard::distanceTo(Point point) const { return std::hypot(point.x - tapPoint_.x, point.y - tapPoint_.y); }

bool TapGuard::isUnreadAt(Point point) const {
  return isVisibleOnStage(nodeToRead_) ||
         (isVisibleOnStage(unexpectedNode_) && unexpectedNode_->containsWindowPoint(point));
}

bool TapGuard::isStillTapping(const Touch& newTouch) {
  const double secondsSinceLastTap = newTouch.time - std::exchange(landedAt_, newTouch.time);
  const bool isStillDelayed = nodeToRead_ && nodeLoading::isInDelayedNode(*nodeToRead_.get());
  // Below 0 if the finger landed before the screen changed, or if the change can't be seen yet.
  const double secondsSinceChange = isStillDelayed ? -1 : newTouch.time - screenChangedAt_;
  const float distance = distanceTo(newTouch.point);
  const bool isElsewhere = distance > samePlaceDistance;
  // A tap at another place is ignored only if it came before the change, or too quickly and too near to be aimed.
  if (isElsewhere) return secondsSinceChange < 0 || (secondsSinceLastTap < secondsToAim && distance <= driftDistance);
  tapPoint_ = newTouch.point;
  const double secondsSinceLift = newTouch.time - liftedAt_;
  const double neededPause = std::max(minPauseSeconds, longestTapInterval_ * intervalTolerance);
  // Keeps the longest time so far, but at most `minPauseSeconds`.
  longestTapInterval_ = std::clamp(secondsSinceLift, longestTapInterval_, minPauseSeconds);
  return secondsSinceLift < neededPause || secondsSinceChange < secondsToNotice;
}

bool TapGuard::endsDoubleTap(const Touch& newTouch) const {
  const bool haveReceiversClosed = !receivers_.empty() && std::ranges::none_of(receivers_, isVisibleOnStage);
  // The two taps of a double tap land within `secondsToNotice`. So the time is measured from the first landing.
  const bool mayHaveNoticed = newTouch.time >= screenChangedAt_ && newTouch.time - landedAt_ >= secondsToNotice;
  return haveReceiversClosed && !mayHaveNoticed && distanceTo(newTouch.point) <= samePlaceDistance;
}

/// If the tap isn't ignored, it also begins a new series of taps.
bool TapGuard::shouldIgnore(const Touch& newTouch) {
  if (isUnreadAt(newTouch.point) ? isStillTapping(newTouch) : endsDoubleTap(newTouch)) return true;
  if (unexpectedNode_ && unexpectedNode_->containsWindowPoint(newTouch.point)) unexpectedNode_ = nullptr;
  nodeToRead_ = nullptr;
  receivers_.clear();
  longestTapInterval_ = 0;
  landedAt_ = newTouch.time;
  tapPoint_ = newTouch.point;
  return false;
}
