#include "content/movements/Reflexes.h"

#include <algorithm>
#include <cmath>

void reflexes::blink(Movement& movement) {
  constexpr size_t longEnough = 24, apart = 45, beforeEnd = 6, closed = 2;
  for (size_t end = movement.size(); end >= longEnough; end -= std::min(end, apart))
    for (size_t i = end - beforeEnd; i < end - beforeEnd + closed; ++i)
      if (movement[i].mood == dolls::calm) movement[i].mood = dolls::resting;
}

void reflexes::swingHair(Movement& movement) {
  constexpr double weight = 0.8, pull = 0.12, friction = 0.25, most = 5;
  const auto headAt = [](const Pose& pose) {
    constexpr double perDegree = 0.35;  // pixels that the head moves per degree
    return pose.waist.x + perDegree * (pose.lean + pose.nod);
  };
  double swing = 0, speed = 0;
  for (int pass = 0; pass < 2; ++pass)  // the first pass only finds out how the hair hangs when the loop begins again
    for (size_t i = 0; i < movement.size(); ++i) {
      const Pose& before = movement[i > 0 ? i - 1 : movement.size() - 1];
      speed += weight * (headAt(movement[i]) - headAt(before)) - pull * swing - friction * speed;
      swing = std::clamp(swing + speed, -most, most);
      movement[i].hairSwing = std::round(swing);  // whole degrees, so that frames can share their layers
    }
}
