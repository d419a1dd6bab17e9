#pragma once

#include "content/draw/dolls/Cells.h"

/// The shapes that hair consists of. They can be joined, because the outlines of all of them are clockwise.
namespace dolls {

/// A polygon whose sides consist of arcs. `arc` is the approximate length of each, and `bulge` how far they stand
/// out.
Shape tuft(const std::vector<Point>& corners, double arc, double bulge);

/// Hair that hangs down. It ends `behind` pixels below the neck at the back, and `beside` pixels below it next to the
/// face. `arc` and `bulge` are for tuft(), and `flare` says how much wider the lower end is.
struct LooseHairShape {
  double behind, beside;
  double arc, bulge;
  double flare;
};

/// Returns null if no hair hangs down, or only tails and braids.
const LooseHairShape* lengthOf(LooseHair fall);
Shape sheet(double left, double right, double bottom, const LooseHairShape& length);

struct TailOrBraid {
  Point root, bend, tip;
  double width;
};

void drawTail(Canvas& canvas, const Tint& tint, const TailOrBraid& tress);
void drawBraid(Canvas& canvas, const Tint& tint, const TailOrBraid& tress);

}  // namespace dolls
