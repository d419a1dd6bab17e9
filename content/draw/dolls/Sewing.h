#pragma once

#include "content/draw/dolls/Cells.h"

/// What all garments need.
namespace dolls {

/// By view: how wide a body looks, and where its front's middle is.
inline constexpr double widths[] = {1, 0.95, 0.75, 0.95, 1}, middles[] = {0, 2.5, 5, 0, 0};

constexpr bool fromBehind(View view) { return view == backSide || view == back; }

/// Lit from above, with the hostess's violet shadows.
Style sewn(Color color, Edge edge = line);

inline constexpr Point outOfSight{40, 0};

/// A heart, a star or a flower is printed once, at `sign`; any other pattern goes over the whole cloth.
void print(Canvas& canvas, const Shape& cloth, Pattern pattern, Color color, Point sign = outOfSight);

/// What covers half an arm or leg. The upper half lies over the lower one, and hides its line where they meet.
struct Tube {
  double length, width;
  bool ends;  // in a hem, not in the next half
};

void drawTube(Canvas& canvas, const Tube& tube, Color cloth, Pattern pattern = Pattern::plain,
              Color printed = palette::white);

}  // namespace dolls
