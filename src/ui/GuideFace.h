#pragma once

#include "engine/Node.h"

/// The eyes and the mouth of the shop assistant who guides the player. Her picture belongs to the layout.
class GuideFace : public Node {
 public:
  GuideFace(Point eyes, Point mouth);
};
