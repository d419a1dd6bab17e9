#pragma once

#include "src/data/PlayState.h"
#include "src/features/commerce/cashShop/UIGoodsShop.h"

/// What is useful in a friend's shop, for cash.
class CPannelFShopAddCashGold : public UIGoodsShop {
 public:
  static constexpr int sceneTag = inFront::friendCashShop;

  static CPannelFShopAddCashGold* create(const Page& page) { return new CPannelFShopAddCashGold(page); }

 private:
  explicit CPannelFShopAddCashGold(const Page& page) : UIGoodsShop({page}) { open(0); }
};
