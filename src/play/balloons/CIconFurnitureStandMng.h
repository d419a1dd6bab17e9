#pragma once

#include "engine/Geometry.h"
#include "src/app/NotBuilt.h"

class Furniture;

/// The bubbles over stands: how long they go on selling, or the gold that waits there.
class CIconFurnitureStandMng {
 public:
  static CIconFurnitureStandMng* sharedMng() {
    static CIconFurnitureStandMng manager;
    return &manager;
  }

  void createIconFurnitureStand(Furniture& /*stand*/, Point /*at*/) {
    notBuilt("CIconFurnitureStandMng::createIconFurnitureStand");
  }
};
