#pragma once

/// A tile of the staggered map.
struct IntPoint {
  int x = 0;
  int y = 0;

  bool operator==(const IntPoint&) const = default;
};
