#include "engine/TapGuard.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/Clock.h"
#include "engine/Entrance.h"
#include "engine/Node.h"

namespace {

/// Distances in points. Up to `slip`, a tap counts as being at the same place; the buttons of a menu are 15 points
/// apart. Up to `wandering`, quick taps at one place may drift.
constexpr float slip = 12, wandering = 30;
/// Times in seconds that a player needs to aim at another place and to see that something has changed, and the
/// shortest pause. Some players aim four times a second.
constexpr double toAim = 0.22, toSee = 0.3, toPause = 0.5;
/// By this factor, a time between two taps may be longer than the others without counting as a pause.
constexpr double wavering = 1.4;

bool isThere(const Weak<Node>& node) { return node && node->isOnStage() && node->isShown(); }

}  // namespace

void TapGuard::mustBeRead(Node* unread) {
  unread_ = unread;
  changedAt_ = gameClock::now();
}

void TapGuard::protect(Node* unread) {
  unasked_ = unread;
  changedAt_ = gameClock::now();
}

void TapGuard::left(const Touch& finger) { leftAt_ = finger.time; }

void TapGuard::touchHandled(std::vector<Weak<Node>> listeners) {
  listeners_ = std::move(listeners);
  changedAt_ = gameClock::now();
}

float TapGuard::distanceTo(Point at) const { return std::hypot(at.x - place_.x, at.y - place_.y); }

bool TapGuard::isUnread(Point at) const { return isThere(unread_) || (isThere(unasked_) && unasked_->isAt(at)); }

bool TapGuard::isStillTapping(const Touch& landed) {
  const double sinceLast = landed.time - std::exchange(landedAt_, landed.time);
  const bool isYetToCome = unread_ && entrance::isInDelayedNode(*unread_.get());
  const double sinceChange = isYetToCome ? -1 : landed.time - changedAt_;
  const float distance = distanceTo(landed.point);
  const bool mayHaveAimed = distance > slip;
  if (mayHaveAimed) return sinceChange < 0 || (sinceLast < toAim && distance <= wandering);
  place_ = landed.point;
  const double pause = landed.time - leftAt_;
  const double enough = std::max(toPause, rhythm_ * wavering);
  rhythm_ = std::clamp(pause, rhythm_, toPause);
  return pause < enough || sinceChange < toSee;
}

bool TapGuard::isSecondHalf(const Touch& landed) const {
  const bool hasClosed = !listeners_.empty() && std::ranges::none_of(listeners_, isThere);
  const bool hasSeen = landed.time >= changedAt_ && landed.time - landedAt_ >= toSee;
  return hasClosed && !hasSeen && distanceTo(landed.point) <= slip;
}

bool TapGuard::shouldIgnore(const Touch& landed) {
  if (isUnread(landed.point) ? isStillTapping(landed) : isSecondHalf(landed)) return true;
  if (unasked_ && unasked_->isAt(landed.point)) unasked_ = nullptr;
  unread_ = nullptr;
  listeners_.clear();
  rhythm_ = 0;
  landedAt_ = landed.time;
  place_ = landed.point;
  return false;
}
