#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// Clothes for the clerks.
class UIClerkDressShop : public Layer {
 public:
  static constexpr int sceneTag = inFront::clerkDress;

  void ResultBuyClothes(bool /*bought*/) { notBuilt("UIClerkDressShop::ResultBuyClothes"); }
  void GaugingWithPopul() { notBuilt("UIClerkDressShop::GaugingWithPopul"); }
};

/// For the clerk at that place of the list; 0 is the player himself.
void onStartClerkDressShop(int clerk);
