#pragma once

#include "src/app/NotBuilt.h"

class Furniture;

/// The bubbles over stands: how long they go on selling, or the gold that waits there. One goes with its stand.
class CIconFurnitureStandMng {
 public:
  static CIconFurnitureStandMng* sharedMng() {
    static CIconFurnitureStandMng manager;
    return &manager;
  }

  void createIconFurnitureStand(Furniture& /*stand*/) { notBuilt("CIconFurnitureStandMng::createIconFurnitureStand"); }
  void removeAllIconFurnitureStand() { notBuilt("CIconFurnitureStandMng::removeAllIconFurnitureStand"); }
  /// The stand was tapped: its bubble shows for a while, or hides.
  void changeVisiblility(const Furniture& /*stand*/) { notBuilt("CIconFurnitureStandMng::changeVisiblility"); }
};
