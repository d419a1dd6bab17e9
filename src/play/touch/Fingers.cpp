#include "src/play/touch/Fingers.h"

#include <algorithm>
#include <cmath>

namespace {

float distance(Point a, Point b) { return std::hypot(a.x - b.x, a.y - b.y); }

}  // namespace

void Fingers::land(const Touch& touch) {
  lift(touch);  // in case the end of its last touch wasn't reported here
  fingers_.push_back({touch.finger, touch.point, touch.point});
  isTap_ = count() == 1;
}

void Fingers::move(const Touch& touch) {
  constexpr float tapTolerance = 5;
  const auto finger = std::ranges::find(fingers_, touch.finger, &Finger::id);
  if (finger == fingers_.end()) return;
  finger->currentPoint = touch.point;
  if (distance(finger->startPoint, finger->currentPoint) > tapTolerance) isTap_ = false;
}

void Fingers::lift(const Touch& touch) {
  std::erase_if(fingers_, [&](const Finger& finger) { return finger.id == touch.finger; });
}

bool Fingers::contains(const Touch& touch) const {
  return std::ranges::find(fingers_, touch.finger, &Finger::id) != fingers_.end();
}

Point Fingers::middle() const {
  Point sum;
  for (const Finger& finger : fingers_) sum = sum + finger.currentPoint;
  return fingers_.empty() ? sum : sum * (1 / static_cast<float>(count()));
}

float Fingers::spread() const {
  return count() < 2 ? 0 : distance(fingers_[0].currentPoint, fingers_[1].currentPoint);
}
