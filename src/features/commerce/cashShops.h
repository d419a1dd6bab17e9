#pragma once

#include "src/features/commerce/CPannelAddCashGoldGift.h"
#include "src/features/commerce/CPannelAddCashGoldNew.h"
#include "src/features/commerce/CPannelFShopAddCashGold.h"
#include "src/play/GameScene.h"

/// The shops that sell cash and gold wait while the player answers a question about a pack.
namespace cashShops {

/// Whichever is open lets him choose again.
inline void choose(GameScene& play) {
  play.tell(&CPannelAddCashGoldNew::setItemSelect, false);
  play.tell(&CPannelAddCashGoldNew::setControlEnable, true);
  play.tell(&CPannelAddCashGoldGift::setItemSelect, false);
  play.tell(&CPannelAddCashGoldGift::setControlEnable, true);
  play.tell(&CPannelFShopAddCashGold::setItemSelect, false);
  play.tell(&CPannelFShopAddCashGold::setControlEnable, true);
}

}  // namespace cashShops
