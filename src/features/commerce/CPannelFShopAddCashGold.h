#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// The cash and gold shop, opened in a friend's shop.
class CPannelFShopAddCashGold : public Layer {
 public:
  static constexpr int sceneTag = 118;

  void setItemSelect(bool /*selected*/) { notBuilt("CPannelFShopAddCashGold::setItemSelect"); }
  void setControlEnable(bool /*enable*/) { notBuilt("CPannelFShopAddCashGold::setControlEnable"); }
  void resetGoldCash() { notBuilt("CPannelFShopAddCashGold::resetGoldCash"); }
};
