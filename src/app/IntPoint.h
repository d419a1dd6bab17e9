#pragma once

/// The position of a tile on the map: x is its column, and y its row, counted from the top. Every second row is
/// shifted to the right by half a tile (world/grid/Grid.h).
struct IntPoint {
  int x = 0;
  int y = 0;

  bool operator==(const IntPoint&) const = default;
};
