#pragma once

#include "engine/Geometry.h"

/// The interface of nodes that the mouse wheel can scroll. Such a node also has to be registered for touches
/// (Touches.h). Nodes get the wheel in the same order as touches, until one of them scrolls.
class WheelHandler {
 public:
  virtual ~WheelHandler() = default;

  /// Called when the wheel was turned. `mousePoint` is in points of the window. `steps` is how far the wheel was
  /// turned; it is above 0 if that was away from the player. Returns whether the node has scrolled.
  virtual bool wheelTurned(Point mousePoint, float steps) = 0;
};
