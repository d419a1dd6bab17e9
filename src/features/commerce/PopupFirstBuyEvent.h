#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// A present with the first purchase.
class PopupFirstBuyEvent : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::firstPurchase;

  static PopupFirstBuyEvent* create() {
    notBuilt("PopupFirstBuyEvent::create");
    return nullptr;
  }

  void setControlEnable(bool /*enable*/) { notBuilt("PopupFirstBuyEvent::setControlEnable"); }
  void onClose() { notBuilt("PopupFirstBuyEvent::onClose"); }
};
