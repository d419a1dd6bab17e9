#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Part-time jobs at friends' shops.
class UITraining : public Layer {
 public:
  static constexpr int sceneTag = 13;

  void startTraining() { notBuilt("UITraining::startTraining"); }
  void setControlEnable(bool /*enable*/) { notBuilt("UITraining::setControlEnable"); }
  void resetList() { notBuilt("UITraining::resetList"); }
};
