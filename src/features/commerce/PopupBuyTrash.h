#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Buys a cleaner for a while.
class PopupBuyTrash : public Layer {
 public:
  static constexpr int sceneTag = 116;

  void onBuyOk() { notBuilt("PopupBuyTrash::onBuyOk"); }
};
