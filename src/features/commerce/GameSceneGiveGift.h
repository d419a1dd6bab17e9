#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// Presents for the clerks.
class GameSceneGiveGift : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::gifts;

  static GameSceneGiveGift* create() {
    notBuilt("GameSceneGiveGift::create");
    return nullptr;
  }

  void setGoldLabel() { notBuilt("GameSceneGiveGift::setGoldLabel"); }
  void setItemSelect(bool /*selected*/) { notBuilt("GameSceneGiveGift::setItemSelect"); }
};

void onStartGiveGift();
