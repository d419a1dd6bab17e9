#pragma once

#include "src/data/PlayState.h"
#include "src/features/commerce/cashShop/UIGoodsShop.h"

/// A cash shop with a single page. It sells something that is useful in a friend's shop.
class CPannelFShopAddCashGold : public UIGoodsShop {
 public:
  static constexpr int screenState = inFront::friendCashShop;

  static CPannelFShopAddCashGold* create(const Page& page) { return new CPannelFShopAddCashGold(page); }

 private:
  explicit CPannelFShopAddCashGold(const Page& page) : UIGoodsShop({page}) { openAtPage(0); }
};
