#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// The mystery boxes to choose from.
class GameSceneMysteryBox : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::mysteryShop;

  static GameSceneMysteryBox* create() {
    notBuilt("GameSceneMysteryBox::create");
    return nullptr;
  }
};

void onStartMysteryShop();
