#pragma once

#include "engine/Geometry.h"

/// The interface of nodes that the mouse wheel can scroll. They also have to be registered with touches::add(), which
/// determines the order in which they are asked.
class WheelHandler {
 public:
  virtual ~WheelHandler() = default;

  /// `at` is the position of the mouse, in points of the window. `steps` is above 0 if the wheel is turned away from
  /// the player. If the result is false, the next node is asked.
  virtual bool wheelTurned(Point at, float steps) = 0;
};
