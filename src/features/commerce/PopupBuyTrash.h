#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// Buys a cleaner for a while.
class PopupBuyTrash : public Layer {
 public:
  static constexpr int sceneTag = inFront::cleanerShop;

  void onBuyOk() { notBuilt("PopupBuyTrash::onBuyOk"); }
};
