#pragma once

#include "engine/Geometry.h"

/// What a mouse wheel moves: a node that hears touches, and is asked in their order.
class Wheeled {
 public:
  virtual ~Wheeled() = default;

  /// The wheel was turned there, a point of the window. Steps away from the player are above 0. False leaves it to
  /// the next one.
  virtual bool wheelTurned(Point at, float steps) = 0;
};
