#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// Presents for the clerks.
class GameSceneGiveGift : public Layer {
 public:
  static constexpr int sceneTag = 12;

  void setGoldLabel() { notBuilt("GameSceneGiveGift::setGoldLabel"); }
  void setItemSelect(bool /*selected*/) { notBuilt("GameSceneGiveGift::setItemSelect"); }
};
