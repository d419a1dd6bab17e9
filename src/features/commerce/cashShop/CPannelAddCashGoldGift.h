#pragma once

#include "src/data/PlayState.h"
#include "src/features/commerce/cashShop/UIGoodsShop.h"

/// Cash as a present for the friend who is visited.
class CPannelAddCashGoldGift : public UIGoodsShop {
 public:
  static constexpr int sceneTag = inFront::cashShop;

  static CPannelAddCashGoldGift* create() { return new CPannelAddCashGoldGift; }

 private:
  CPannelAddCashGoldGift();
};
