#pragma once

#include "content/draw/Shapes.h"

/// The rhombs that the map's floor is made of, in pixels from the corner of their picture.
namespace tiles {

inline constexpr int width = 88, height = 44;

/// From 0 to 1 along the sides: `a` up to the right, `b` down to the right.
Point at(double a, double b);
Shape part(double a0, double a1, double b0, double b1);
/// By itself a little larger than the tile: neighbours overlap, and no gap shows when the map is scaled.
Shape tile(double inset = -0.7);

}  // namespace tiles
