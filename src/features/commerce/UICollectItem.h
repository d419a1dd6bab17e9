#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"

/// A collection: what is there and what is missing.
class UICollectItem : public Layer {
 public:
  static constexpr int sceneTag = 17;

  void loadBox() { notBuilt("UICollectItem::loadBox"); }
  void popAddRequest() { notBuilt("UICollectItem::popAddRequest"); }
  void resetloadWaterTower(int /*steps*/) { notBuilt("UICollectItem::resetloadWaterTower"); }
};
