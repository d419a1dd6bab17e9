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

  /// False when the tile is full, or there is none.
  bool push(IntPoint tile, int piece);
  /// Puts another piece in the place of one, or the first onto an empty tile.
  void replace(IntPoint tile, int slot, int piece);
  /// Takes a piece out, and answers it; those above it come down.
  int take(IntPoint tile, int slot);
  void remove(IntPoint tile, int piece) { take(tile, slotOf(tile, piece)); }
  void clear() { stacks_.clear(); }

 private:
  // Ids are kept one higher, so that 0 is nothing.
  TileLayer<std::array<int, slots>> stacks_;
};
