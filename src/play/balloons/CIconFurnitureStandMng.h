#pragma once

class Furniture;

/// The bubbles over stands: how long they go on selling, or the gold that waits there. One goes with its stand.
class CIconFurnitureStandMng {
 public:
  static CIconFurnitureStandMng* sharedMng() {
    static CIconFurnitureStandMng manager;
    return &manager;
  }

  /// A sale begins there: in place of the bubble of the one before.
  void createIconFurnitureStand(const Furniture& stand);
  void removeAllIconFurnitureStand();
  /// The stand was tapped: its bubble shows for a while, or hides.
  void changeVisiblility(const Furniture& stand);
  /// The server has refused to pay a sale out.
  void payoutRefused();
};
