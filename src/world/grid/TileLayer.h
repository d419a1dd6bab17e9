#pragma once

#include <array>

#include "src/world/grid/Grid.h"

/// Stores one value for each tile of the grid. For tiles outside the grid, at() returns T() and set() does nothing.
template <class T>
class TileLayer {
 public:
  T at(IntPoint tile) const { return grid::contains(tile) ? tiles_[grid::indexOf(tile)] : T(); }
  void set(IntPoint tile, T value) {
    if (grid::contains(tile)) tiles_[grid::indexOf(tile)] = value;
  }
  void clear() { tiles_.fill(T()); }

 private:
  std::array<T, grid::tileCount> tiles_{};
};
