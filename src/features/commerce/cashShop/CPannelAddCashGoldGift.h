#pragma once

#include "src/features/commerce/cashShop/UIGoodsShop.h"

/// The shop for buying cash as a present for the friend who is being visited.
class CPannelAddCashGoldGift : public UIGoodsShop {
 public:
  static CPannelAddCashGoldGift* create() { return new CPannelAddCashGoldGift; }

 private:
  CPannelAddCashGoldGift();
};
