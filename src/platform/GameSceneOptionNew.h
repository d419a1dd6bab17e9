#pragma once

#include "src/app/NotBuilt.h"
#include "src/ui/ZupBaseLayer.h"

/// The options.
class GameSceneOptionNew : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = 7;

  static GameSceneOptionNew* create() {
    notBuilt("GameSceneOptionNew::create");
    return nullptr;
  }
};
