#pragma once

#include "src/app/NotBuilt.h"
#include "src/ui/ZupBaseLayer.h"

/// Part-time jobs at friends' shops.
class UITraining : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = 13;

  static UITraining* create(int /*page*/, int /*job*/) {
    notBuilt("UITraining::create");
    return nullptr;
  }

  void startTraining() { notBuilt("UITraining::startTraining"); }
  void setControlEnable(bool /*enable*/) { notBuilt("UITraining::setControlEnable"); }
  void resetList() { notBuilt("UITraining::resetList"); }
};
