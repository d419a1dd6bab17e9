#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Clothes for the clerks.
class UIClerkDressShop : public Layer {
 public:
  static constexpr int sceneTag = 2;

  void ResultBuyClothes(bool /*bought*/) { notBuilt("UIClerkDressShop::ResultBuyClothes"); }
  void GaugingWithPopul() { notBuilt("UIClerkDressShop::GaugingWithPopul"); }
  void UpdatePopularPoint() { notBuilt("UIClerkDressShop::UpdatePopularPoint"); }
};
