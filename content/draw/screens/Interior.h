#pragma once

#include <array>
#include <vector>

#include "content/draw/Canvas.h"

/// A room, as the background of a screen.
namespace interior {

/// A piece of furniture. `x` is the distance of its middle from the left edge of the room. `size` is the width or the
/// height, whichever is larger. Both are in pixels.
struct Piece {
  int number;
  double x, size;
};

struct Look {
  std::array<Color, 3> wall;
  std::vector<Piece> pieces;
  int lamps;
};

void draw(Canvas& canvas, Box frame, const Look& look);

}  // namespace interior
