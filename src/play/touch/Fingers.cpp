#include "src/play/touch/Fingers.h"

#include <algorithm>
#include <cmath>

namespace {

float distance(Point a, Point b) { return std::hypot(a.x - b.x, a.y - b.y); }

}  // namespace

void Fingers::land(const Touch& touch) {
  lift(touch);  // forgets an earlier touch of this finger, in case its end wasn't reported
  fingers_.push_back({touch.fingerId, touch.point, touch.point});
  isTap_ = count() == 1;
}

void Fingers::move(const Touch& touch) {
  constexpr float maxTapDistance = 5;  // points that a finger may move during a tap
  const auto finger = std::ranges::find(fingers_, touch.fingerId, &Finger::id);
  if (finger == fingers_.end()) return;
  finger->currentPoint = touch.point;
  if (distance(finger->startPoint, finger->currentPoint) > maxTapDistance) isTap_ = false;
}

void Fingers::lift(const Touch& touch) {
  std::erase_if(fingers_, [&](const Finger& finger) { return finger.id == touch.fingerId; });
}

bool Fingers::contains(const Touch& touch) const {
  return std::ranges::find(fingers_, touch.fingerId, &Finger::id) != fingers_.end();
}

Point Fingers::averagePosition() const {
  Point sum;
  for (const Finger& finger : fingers_) sum = sum + finger.currentPoint;
  return fingers_.empty() ? sum : sum * (1 / static_cast<float>(count()));
}

float Fingers::spread() const {
  return count() < 2 ? 0 : distance(fingers_[0].currentPoint, fingers_[1].currentPoint);
}
