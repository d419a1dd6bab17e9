#pragma once

#include <array>

#include "src/world/grid/TileLayer.h"

/// The furniture on each tile: up to three pieces by their object ids, from the bottom up without gaps.
class FurnitureStacks {
 public:
  static constexpr int slots = 3;
  static constexpr int nothing = -1;

  /// Nothing for a slot that is empty, or that there isn't.
  int at(IntPoint tile, int slot = 0) const;
  int length(IntPoint tile) const;
  bool isEmpty(IntPoint tile) const { return length(tile) == 0; }
  /// Where the piece lies; nothing when it isn't there.
  int slotOf(IntPoint tile, int piece) const;

  /// What lies there and above moves up. False when the tile is full, or there is none.
  bool insert(IntPoint tile, int slot, int piece);
  void remove(IntPoint tile, int piece);
  void clear() { stacks_.clear(); }

 private:
  struct Stack {
    std::array<int, slots> pieces{nothing, nothing, nothing};
  };
  TileLayer<Stack> stacks_;
};
