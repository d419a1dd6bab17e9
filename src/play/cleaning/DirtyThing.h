#pragma once

#include "src/world/GameObject.h"

class Furniture;

/// A piece of rubbish that lies in the shop, on the floor or on a chair.
class DirtyThing : public GameIsoSprite {
 public:
  /// There are six kinds of rubbish, from 0. The last one lies on a chair, the others lie on the floor.
  static constexpr int kindCount = 6, kindOnChair = kindCount - 1;

  static DirtyThing* createOnMap(int kind, IntPoint tile);
  /// Puts a piece of rubbish on a chair, and sets the chair's `hasRubbish`.
  static DirtyThing* createOnMap(Furniture& chair);
  ~DirtyThing() override { markChairClean(); }

  int kind() const { return kind_; }
  IntPoint tile() const { return tile_; }

  /// Call this once a frame. If the rubbish lies on a chair, it follows the chair. Returns false if the rubbish has
  /// to be removed, because the chair was sold or furniture now stands on the tile.
  bool updatePlace();
  /// Lets the rubbish fade out and disappear, because it is being swept up.
  void fade();

 private:
  DirtyThing(int kind, IntPoint tile, Furniture* chair = nullptr);
  /// The chair on which the rubbish lies; null if it lies on the floor or the chair was sold.
  Furniture* chair() const;
  void markChairClean();

  const int kind_;
  const IntPoint tile_;
  int chairId_;
};
