#pragma once

#include <array>

#include "src/world/grid/Grid.h"

/// Something about every tile of the grid. Outside it there is nothing: reading answers T(), writing is forgotten.
template <class T>
class TileLayer {
 public:
  T at(IntPoint tile) const { return grid::holds(tile) ? tiles_[grid::indexOf(tile)] : T(); }
  void set(IntPoint tile, T value) {
    if (grid::holds(tile)) tiles_[grid::indexOf(tile)] = value;
  }
  void clear() { tiles_.fill(T()); }

 private:
  std::array<T, grid::tiles> tiles_{};
};
