#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// The cash and gold shop, opened in a friend's shop.
class CPannelFShopAddCashGold : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::friendCashShop;

  static CPannelFShopAddCashGold* create(int /*kind*/) {
    notBuilt("CPannelFShopAddCashGold::create");
    return nullptr;
  }

  void setItemSelect(bool /*selected*/) { notBuilt("CPannelFShopAddCashGold::setItemSelect"); }
  void setControlEnable(bool /*enable*/) { notBuilt("CPannelFShopAddCashGold::setControlEnable"); }
  void resetGoldCash() { notBuilt("CPannelFShopAddCashGold::resetGoldCash"); }
};
