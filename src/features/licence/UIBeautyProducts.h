#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Beauty products to order.
class UIBeautyProducts : public Layer {
 public:
  static constexpr int sceneTag = 10;

  void setControlEnable(bool /*enable*/) { notBuilt("UIBeautyProducts::setControlEnable"); }
};
