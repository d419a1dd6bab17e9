#include "engine/TapGuard.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/Clock.h"
#include "engine/Node.h"
#include "engine/NodeLoading.h"

namespace {

/// Distances in points. Up to `samePlaceDistance`, a tap counts as being at the same place. (The buttons of a menu
/// are 15 points apart.) A player who taps quickly may miss this place, but by no more than `driftDistance`.
constexpr float samePlaceDistance = 12, driftDistance = 30;
/// In seconds: the time that a player needs to aim at another place, the time that a player needs to notice a change
/// on the screen, and the shortest time between two taps that can be a pause. Some players aim four times a second.
constexpr double secondsToAim = 0.22, secondsToNotice = 0.3, minPauseSeconds = 0.5;
/// Nobody taps quite evenly. Only a time that is longer than the usual one by more than this factor is a pause.
constexpr double intervalTolerance = 1.4;

bool isVisibleOnStage(const Weak<Node>& node) { return node && node->isOnStage() && node->isVisibleWithParents(); }

}  // namespace

void TapGuard::markAsUnread(Node* unread) {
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
  const bool isStillDelayed = unreadNode_ && nodeLoading::isInDelayedNode(*unreadNode_.get());
  // Below 0 if the finger landed before the change, or if the change can't be seen yet.
  const double sinceChange = isStillDelayed ? -1 : landed.time - changedAt_;
  const float distance = distanceTo(landed.point);
  const bool isElsewhere = distance > samePlaceDistance;
  // A tap at another place counts, unless it came before the change or was too quick to be aimed there.
  if (isElsewhere) return sinceChange < 0 || (sinceLast < secondsToAim && distance <= driftDistance);
  tapPoint_ = landed.point;
  const double pause = landed.time - liftedAt_;
  const double neededPause = std::max(minPauseSeconds, usualInterval_ * intervalTolerance);
  usualInterval_ = std::clamp(pause, usualInterval_, minPauseSeconds);
  return pause < neededPause || sinceChange < secondsToNotice;
}

/// Whether this is the second half of a double tap whose first half has closed what was there.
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
