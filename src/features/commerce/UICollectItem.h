#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// A collection: what is there and what is missing.
class UICollectItem : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::collections;

  static UICollectItem* create(int /*page*/) {
    notBuilt("UICollectItem::create");
    return nullptr;
  }

  void loadBox() { notBuilt("UICollectItem::loadBox"); }
  void popAddRequest() { notBuilt("UICollectItem::popAddRequest"); }
  void resetloadWaterTower(int /*steps*/) { notBuilt("UICollectItem::resetloadWaterTower"); }
};

void onStartCollect(int page);
