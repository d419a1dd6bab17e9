#pragma once

#include "content/draw/dolls/Cells.h"

/// What hair is put together from. Shapes can be joined: all run clockwise.
namespace dolls {

/// A polygon whose sides swell in arcs of this length.
Shape tuft(const std::vector<Point>& corners, double arc, double bulge);

/// Hair that hangs: how far below the neck it reaches, how its edge curls, and how much wider it ends.
struct Length {
  double behind, beside;
  double arc, bulge;
  double flare;
};

/// Nothing if no hair hangs, or only bound.
const Length* lengthOf(Fall fall);
Shape sheet(double left, double right, double bottom, const Length& length);

/// Bound hair, from its root over a bend to its tip.
struct Tress {
  Point root, bend, tip;
  double width;
};

void drawTail(Canvas& canvas, const Tint& tint, const Tress& tress);
void drawBraid(Canvas& canvas, const Tint& tint, const Tress& tress);

}  // namespace dolls
