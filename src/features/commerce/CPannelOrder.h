#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// Clothes ordered from a friend's shop.
class CPannelOrder {
 public:
  static constexpr int sceneTag = inFront::clothesOrder;

  static void open() { notBuilt("CPannelOrder::open"); }
};
