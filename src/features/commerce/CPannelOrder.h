#pragma once

#include "src/app/NotBuilt.h"

/// Clothes ordered from a friend's shop.
class CPannelOrder {
 public:
  static constexpr int sceneTag = 24;

  static void open() { notBuilt("CPannelOrder::open"); }
};
