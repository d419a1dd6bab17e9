#pragma once

#include <utility>
#include <vector>

#include "src/app/NotBuilt.h"

/// Materials for the clothes that friends order.
class CmyMtrlInven {
 public:
  static CmyMtrlInven* getInstance() {
    static CmyMtrlInven inventory;
    return &inventory;
  }

  void oneTimeInitWithData(const std::vector<std::pair<int, int>>& /*idsAndCounts*/) {
    notBuilt("CmyMtrlInven::oneTimeInitWithData");
  }
  void addMtrl(int /*material*/, int /*count*/) { notBuilt("CmyMtrlInven::addMtrl"); }
};
