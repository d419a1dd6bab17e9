#include "engine/TapGuard.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/Clock.h"
#include "engine/Entrance.h"
#include "engine/Node.h"

namespace {

/// Distances in points. Up to `samePlaceDistance`, a tap counts as being at the same place; the buttons of a menu are
/// 15 points apart. Up to `driftDistance`, quick taps at one place may drift.
constexpr float samePlaceDistance = 12, driftDistance = 30;
/// Times in seconds that a player needs to aim at another place and to see that something has changed, and the
/// shortest pause. Some players aim four times a second.
constexpr double secondsToAim = 0.22, secondsToNotice = 0.3, shortestPause = 0.5;
/// By this factor, a time between two taps may be longer than the others without counting as a pause.
constexpr double intervalTolerance = 1.4;

bool isVisibleOnStage(const Weak<Node>& node) { return node && node->isOnStage() && node->isShown(); }

}  // namespace

void TapGuard::mustBeRead(Node* unread) {
  unreadNode_ = unread;
  changedAt_ = gameClock::now();
}

void TapGuard::protect(Node* unread) {
  protectedNode_ = unread;
  changedAt_ = gameClock::now();
}

void TapGuard::fingerLifted(const Touch& finger) { liftedAt_ = finger.time; }

void TapGuard::touchHandled(std::vector<Weak<Node>> receivers) {
  receivers_ = std::move(receivers);
  changedAt_ = gameClock::now();
}

float TapGuard::distanceTo(Point at) const { return std::hypot(at.x - tapPoint_.x, at.y - tapPoint_.y); }

bool TapGuard::isUnreadAt(Point at) const {
  return isVisibleOnStage(unreadNode_) ||
         (isVisibleOnStage(protectedNode_) && protectedNode_->containsWindowPoint(at));
}

bool TapGuard::isStillTapping(const Touch& landed) {
  const double sinceLast = landed.time - std::exchange(landedAt_, landed.time);
  const bool isStillDelayed = unreadNode_ && entrance::isInDelayedNode(*unreadNode_.get());
  const double sinceChange = isStillDelayed ? -1 : landed.time - changedAt_;
  const float distance = distanceTo(landed.point);
  const bool isElsewhere = distance > samePlaceDistance;
  if (isElsewhere) return sinceChange < 0 || (sinceLast < secondsToAim && distance <= driftDistance);
  tapPoint_ = landed.point;
  const double pause = landed.time - liftedAt_;
  const double neededPause = std::max(shortestPause, usualInterval_ * intervalTolerance);
  usualInterval_ = std::clamp(pause, usualInterval_, shortestPause);
  return pause < neededPause || sinceChange < secondsToNotice;
}

bool TapGuard::endsDoubleTap(const Touch& landed) const {
  const bool haveReceiversClosed = !receivers_.empty() && std::ranges::none_of(receivers_, isVisibleOnStage);
  const bool mayHaveNoticed = landed.time >= changedAt_ && landed.time - landedAt_ >= secondsToNotice;
  return haveReceiversClosed && !mayHaveNoticed && distanceTo(landed.point) <= samePlaceDistance;
}

bool TapGuard::shouldIgnore(const Touch& landed) {
  if (isUnreadAt(landed.point) ? isStillTapping(landed) : endsDoubleTap(landed)) return true;
  if (protectedNode_ && protectedNode_->containsWindowPoint(landed.point)) protectedNode_ = nullptr;
  unreadNode_ = nullptr;
  receivers_.clear();
  usualInterval_ = 0;
  landedAt_ = landed.time;
  tapPoint_ = landed.point;
  return false;
}
