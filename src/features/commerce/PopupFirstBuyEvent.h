#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// A present with the first purchase.
class PopupFirstBuyEvent : public Layer {
 public:
  static constexpr int sceneTag = inFront::firstPurchase;

  void setControlEnable(bool /*enable*/) { notBuilt("PopupFirstBuyEvent::setControlEnable"); }
  void onClose() { notBuilt("PopupFirstBuyEvent::onClose"); }
};
