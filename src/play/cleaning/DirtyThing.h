#pragma once

#include "src/world/GameObject.h"

class Furniture;

/// Rubbish that lies in the shop, on a tile of its floor or on a chair.
class DirtyThing : public GameIsoSprite {
 public:
  /// The last kind lies on a chair, which is marked as long as it does.
  static constexpr int kinds = 6, onChair = kinds - 1;

  /// Puts it on the map.
  static DirtyThing* drop(int kind, IntPoint tile);
  static DirtyThing* drop(Furniture& chair);
  ~DirtyThing() override { leaveChair(); }

  int kind() const { return kind_; }
  IntPoint tile() const { return tile_; }

  /// Lies where its chair is now. False when nothing is beneath it any more: the chair was sold, or furniture stands
  /// on its tile.
  bool follow();
  /// It is being swept up.
  void fade();

 private:
  DirtyThing(int kind, IntPoint tile, Furniture* chair = nullptr);
  Furniture* chair() const;
  void leaveChair();

  const int kind_;
  const IntPoint tile_;
  int chair_;
};
