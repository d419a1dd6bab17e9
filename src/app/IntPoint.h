#pragma once

/// The coordinates of a tile on the map. The rows of the map are staggered.
struct IntPoint {
  int x = 0;
  int y = 0;

  bool operator==(const IntPoint&) const = default;
};
