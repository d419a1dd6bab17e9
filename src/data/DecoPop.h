#pragma once

#include "src/app/NotBuilt.h"

/// How popular the shop's furniture and its clerks' clothes make it.
class DecoPop {
 public:
  static int getCurrentPopPoint() {
    notBuilt("DecoPop::getCurrentPopPoint");
    return 0;
  }
  /// 0 to 100 of what the level allows.
  static int getPopPointPercent() {
    notBuilt("DecoPop::getPopPointPercent");
    return 0;
  }
};
