#pragma once

#include <array>

#include "src/world/grid/TileLayer.h"

/// The object ids of the furniture on each tile. A tile has three slots, which are filled from the bottom up without
/// gaps.
class FurnitureStacks {
 public:
  static constexpr int slotCount = 3;
  static constexpr int nothing = -1;

  /// Returns a piece's object id, or `nothing` if the slot is empty or doesn't exist.
  int objectIdAt(IntPoint tile, int slot = 0) const;
  int pieceCount(IntPoint tile) const;
  bool isEmpty(IntPoint tile) const { return pieceCount(tile) == 0; }
  /// The slot of that piece on the tile, or `nothing` if the piece isn't there.
  int slotOf(IntPoint tile, int objectId) const;

  /// Inserts a piece into that slot. The piece that was there, and those above it, move up by one slot. Returns false
  /// if the tile is full or outside the grid.
  bool insert(IntPoint tile, int slot, int objectId);
  /// Removes a piece. The pieces above it move down by one slot.
  void remove(IntPoint tile, int objectId);
  void clear() { stacks_.clear(); }

 private:
  struct Stack {
    std::array<int, slotCount> pieces{nothing, nothing, nothing};
  };
  TileLayer<Stack> stacks_;
};
