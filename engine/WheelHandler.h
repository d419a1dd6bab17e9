#pragma once

#include "engine/Geometry.h"

/// The interface of nodes that the mouse wheel can scroll. They also have to be registered for touches (Touches.h),
/// which determines the order in which they are asked.
class WheelHandler {
 public:
  virtual ~WheelHandler() = default;

  /// Called when the wheel was turned. `mousePoint` is in points of the window. `steps` is above 0 if the wheel was
  /// turned away from the player. Returns whether the node has scrolled; if not, the next node is asked.
  virtual bool wheelTurned(Point mousePoint, float steps) = 0;
};
