#pragma once

#include "src/app/NotBuilt.h"
#include "src/net/Reply.h"

/// Replies about the clerks' work.
class ZupCallBackStyleBook {
 public:
  static void processForStyleBookWorkListNew(const Reply& /*works*/) {
    notBuilt("ZupCallBackStyleBook::processForStyleBookWorkListNew");
  }
};
