#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// The furniture shop.
class UIDecoShop : public Layer {
 public:
  static constexpr int sceneTag = 9;

  static int getShopSizeWithShopLevel(int /*shopLevel*/) {
    notBuilt("UIDecoShop::getShopSizeWithShopLevel");
    return 0;
  }
  static int getShopLevelWithShopSize(int /*size*/) {
    notBuilt("UIDecoShop::getShopLevelWithShopSize");
    return 0;
  }
  void BackToGamePlay() { notBuilt("UIDecoShop::BackToGamePlay"); }
  void setControlEnable(bool /*enable*/) { notBuilt("UIDecoShop::setControlEnable"); }
  void setDPList() { notBuilt("UIDecoShop::setDPList"); }
  void setLabelGold() { notBuilt("UIDecoShop::setLabelGold"); }
  void setLabelCash() { notBuilt("UIDecoShop::setLabelCash"); }
  void processAfterShopExtend(int /*size*/) { notBuilt("UIDecoShop::processAfterShopExtend"); }
};
