#pragma once

#include "content/draw/Shapes.h"

/// The tiles of the map's floor. Each is a rhombus that fills a picture of `width` x `height` pixels. Points are
/// relative to the picture's top left corner.
namespace tiles {

inline constexpr int width = 88, height = 44;

/// Returns a point on the tile. `a` and `b` go from 0 to 1 along its sides: `a` up to the right, `b` down to the
/// right.
Point at(double a, double b);
Shape part(double a0, double a1, double b0, double b1);
/// The outline of a tile. By default it is a little larger than the tile, so that neighbours overlap and no gap is
/// visible when the map is scaled.
Shape tile(double inset = -0.7);

}  // namespace tiles
