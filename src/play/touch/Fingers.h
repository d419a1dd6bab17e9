#pragma once

#include <vector>

#include "engine/Touches.h"

/// The fingers that lie on the shop, from where each has landed.
class Fingers {
 public:
  void land(const Touch& touch);
  void move(const Touch& touch);
  void lift(const Touch& touch);

  bool has(const Touch& touch) const;
  size_t count() const { return fingers_.size(); }
  /// Between them, and how far apart the first two are; 0 for fewer.
  Point middle() const;
  float spread() const;
  /// Whether the finger came alone and stayed where it landed, as those do that press.
  bool isTap() const { return isTap_; }

 private:
  struct Finger {
    int id;
    Point landed, now;
  };
  std::vector<Finger> fingers_;
  bool isTap_ = false;
};
