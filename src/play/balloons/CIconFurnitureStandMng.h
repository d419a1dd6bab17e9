#pragma once

class Furniture;

/// The bubbles over stands (CIconFurnitureStand.h). Each disappears with its stand.
class CIconFurnitureStandMng {
 public:
  static CIconFurnitureStandMng* sharedMng() {
    static CIconFurnitureStandMng manager;
    return &manager;
  }

  /// Adds a bubble over the stand. If there already is one, replaces it.
  void createIconFurnitureStand(const Furniture& stand);
  void removeAllIconFurnitureStand();
  /// Call this when a stand was tapped: shows its bubble for some seconds, or hides it.
  void changeVisiblility(const Furniture& stand);
  /// Call this when the server has refused to pay a stand's gold. The player can then tap the gold again.
  void onPayoutRefused();
};
