#pragma once

#include "src/world/GameObject.h"

class Furniture;

/// Rubbish that lies in the shop, on a tile of its floor or on a chair.
class DirtyThing : public GameIsoSprite {
 public:
  /// The kinds of rubbish count from 0. The last kind lies on a chair, and sets the chair's `isDirty`.
  static constexpr int kinds = 6, onChair = kinds - 1;

  /// Creates a piece of rubbish and puts it on the map.
  static DirtyThing* drop(int kind, IntPoint tile);
  static DirtyThing* drop(Furniture& chair);
  ~DirtyThing() override { leaveChair(); }

  int kind() const { return kind_; }
  IntPoint tile() const { return tile_; }

  /// Moves the rubbish to where its chair is now. Returns false if it has lost its place, because the chair was sold
  /// or furniture stands on its tile.
  bool follow();
  /// Lets the rubbish fade out and disappear, because it is being swept up.
  void fade();

 private:
  DirtyThing(int kind, IntPoint tile, Furniture* chair = nullptr);
  Furniture* chair() const;
  void leaveChair();

  const int kind_;
  const IntPoint tile_;
  int chair_;
};
