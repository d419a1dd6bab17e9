#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// The ladder of shop classes.
class UIShopClass : public Layer {
 public:
  static constexpr int sceneTag = 18;

  void setControlEnable(bool /*enable*/) { notBuilt("UIShopClass::setControlEnable"); }
  void clearBusy() { notBuilt("UIShopClass::clearBusy"); }
};
