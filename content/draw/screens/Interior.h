#pragma once

#include <array>
#include <vector>

#include "content/draw/Canvas.h"

/// A room in the evening, behind a list of cards that may leave some of it free.
namespace interior {

/// One of the catalogue, `size` pixels high or wide; its foot's middle lies that far from the room's left.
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
