#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// Cash as a present for a friend.
class CPannelAddCashGoldGift : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::cashShop;

  static CPannelAddCashGoldGift* create() {
    notBuilt("CPannelAddCashGoldGift::create");
    return nullptr;
  }

  void setItemSelect(bool /*selected*/) { notBuilt("CPannelAddCashGoldGift::setItemSelect"); }
  void setControlEnable(bool /*enable*/) { notBuilt("CPannelAddCashGoldGift::setControlEnable"); }
  void chargeCahsGold(bool /*start*/) { notBuilt("CPannelAddCashGoldGift::chargeCahsGold"); }
};
