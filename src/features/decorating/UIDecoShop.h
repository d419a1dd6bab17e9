#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// The furniture shop.
class UIDecoShop : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::furnitureShop;

  static UIDecoShop* create(int /*tab*/) {
    notBuilt("UIDecoShop::create");
    return nullptr;
  }
  static UIDecoShop* createOnKind(int /*kind*/) {
    notBuilt("UIDecoShop::createOnKind");
    return nullptr;
  }

  bool isStoreShown = false;                 // the player's own pieces, not those for sale
  inline static int m_sLastStateFurIdx = 0;  // where its list was left

  void BackToGamePlay() override { notBuilt("UIDecoShop::BackToGamePlay"); }
  void setControlEnable(bool /*enable*/) { notBuilt("UIDecoShop::setControlEnable"); }
  void setDPList() { notBuilt("UIDecoShop::setDPList"); }
  void setLabelGold() { notBuilt("UIDecoShop::setLabelGold"); }
  void setLabelCash() { notBuilt("UIDecoShop::setLabelCash"); }
  static void processAfterShopExtend(int /*size*/) { notBuilt("UIDecoShop::processAfterShopExtend"); }
};

void onStartDecoShop(int tab);
void onStartDecoShopOnKind(int kind);
