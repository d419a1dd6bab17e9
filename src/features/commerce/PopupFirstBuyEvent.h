#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// A present with the first purchase.
class PopupFirstBuyEvent : public Layer {
 public:
  static constexpr int sceneTag = 117;

  void setControlEnable(bool /*enable*/) { notBuilt("PopupFirstBuyEvent::setControlEnable"); }
  void onClose() { notBuilt("PopupFirstBuyEvent::onClose"); }
};
