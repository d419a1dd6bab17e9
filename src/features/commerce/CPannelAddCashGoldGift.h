#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Cash as a present for a friend.
class CPannelAddCashGoldGift : public Layer {
 public:
  static constexpr int sceneTag = 41;

  void setItemSelect(bool /*selected*/) { notBuilt("CPannelAddCashGoldGift::setItemSelect"); }
  void setControlEnable(bool /*enable*/) { notBuilt("CPannelAddCashGoldGift::setControlEnable"); }
  void chargeCahsGold(bool /*start*/) { notBuilt("CPannelAddCashGoldGift::chargeCahsGold"); }
};
