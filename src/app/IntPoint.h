#pragma once

/// A tile of the map: x is its column, and y its row, counted from the top. Every second row is shifted half a tile
/// to the right (world/grid/Grid.h).
struct IntPoint {
  int x = 0;
  int y = 0;

  bool operator==(const IntPoint&) const = default;
};
