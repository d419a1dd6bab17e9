#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// The shop for cash and gold.
class CPannelAddCashGoldNew : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::cashShop;

  static CPannelAddCashGoldNew* create(int /*kind*/) {
    notBuilt("CPannelAddCashGoldNew::create");
    return nullptr;
  }

  void selectTab(int /*page*/) { notBuilt("CPannelAddCashGoldNew::selectTab"); }
  void setItemSelect(bool /*selected*/) { notBuilt("CPannelAddCashGoldNew::setItemSelect"); }
  void setControlEnable(bool /*enable*/) { notBuilt("CPannelAddCashGoldNew::setControlEnable"); }
  /// Buys the chosen pack in the platform's store.
  void chargeCahsGold(bool /*start*/) { notBuilt("CPannelAddCashGoldNew::chargeCahsGold"); }
  void resetGoldCash() { notBuilt("CPannelAddCashGoldNew::resetGoldCash"); }
  void resetBonusCheck() { notBuilt("CPannelAddCashGoldNew::resetBonusCheck"); }
  static void viewRewardPopup(int /*code*/) { notBuilt("CPannelAddCashGoldNew::viewRewardPopup"); }
};

/// By tCashShop.
void onStartAddCashGold(int kind);
/// With the month's sale before it, when there is one.
void onStartCashShop();
