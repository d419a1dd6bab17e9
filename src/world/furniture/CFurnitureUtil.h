#pragma once

#include "src/app/IntPoint.h"
#include "src/app/NotBuilt.h"

/// Steps on the shop's staggered grid.
class CFurnitureUtil {
 public:
  /// The tile beside `tile`: 0 up left, 1 up right, 2 down right, 3 down left.
  static IntPoint getTargetPoint(IntPoint tile, int /*direction*/) {
    notBuilt("CFurnitureUtil::getTargetPoint");
    return tile;
  }
};
