#pragma once

#include <vector>

#include "engine/Touches.h"

/// The fingers that touch the shop now. Each remembers where it has landed.
class Fingers {
 public:
  void land(const Touch& touch);
  void move(const Touch& touch);
  void lift(const Touch& touch);

  bool contains(const Touch& touch) const;
  size_t count() const { return fingers_.size(); }
  Point averagePosition() const;
  /// The distance between the first two fingers; 0 if there are fewer.
  float spread() const;
  /// Whether there was only one finger, and it has hardly moved since it landed.
  bool isTap() const { return isTap_; }

 private:
  struct Finger {
    int id;
    Point startPoint, currentPoint;
  };
  std::vector<Finger> fingers_;
  bool isTap_ = false;
};
