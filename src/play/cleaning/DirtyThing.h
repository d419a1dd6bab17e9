#pragma once

#include "src/world/GameObject.h"

class Furniture;

/// Rubbish that lies in the shop, on a tile of its floor or on a chair.
class DirtyThing : public GameIsoSprite {
 public:
  /// The kinds of rubbish count from 0. The last kind lies on a chair, and sets the chair's `isDirty`.
  static constexpr int kindCount = 6, chairRubbish = kindCount - 1;

  /// Creates a piece of rubbish and puts it on the map.
  static DirtyThing* createOnMap(int kind, IntPoint tile);
  static DirtyThing* createOnMap(Furniture& chair);
  ~DirtyThing() override { markChairClean(); }

  int kind() const { return kind_; }
  IntPoint tile() const { return tile_; }

  /// Moves the rubbish to where its chair is now. Returns false if it has lost its place, because the chair was sold
  /// or furniture stands on its tile.
  bool updatePlace();
  /// Lets the rubbish fade out and disappear, because it is being swept up.
  void fade();

 private:
  DirtyThing(int kind, IntPoint tile, Furniture* chair = nullptr);
  Furniture* chair() const;
  void markChairClean();

  const int kind_;
  const IntPoint tile_;
  int chairId_;
};
