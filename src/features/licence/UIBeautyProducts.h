#pragma once

#include "src/app/NotBuilt.h"
#include "src/ui/ZupBaseLayer.h"

/// Beauty products to order.
class UIBeautyProducts : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = 10;

  static UIBeautyProducts* create(int /*shelf*/) {
    notBuilt("UIBeautyProducts::create");
    return nullptr;
  }

  void setControlEnable(bool /*enable*/) { notBuilt("UIBeautyProducts::setControlEnable"); }
};
