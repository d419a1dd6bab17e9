#pragma once

#include "content/draw/dolls/Cells.h"

/// What all drawings of clothes share.
namespace dolls {

/// For each view: the width of a body in relation to its width from the front, and the x coordinate of the middle of
/// its front.
inline constexpr double widths[] = {1, 0.95, 0.75, 0.95, 1}, middles[] = {0, 2.5, 5, 0, 0};

constexpr bool fromBehind(View view) { return view == backSide || view == back; }

/// The style of cloth. Its colour gets darker and a little more violet towards the bottom.
Style sewn(Color color, Edge edge = line);

inline constexpr Point outOfSight{40, 0};

/// Draws a pattern on the cloth. A heart, a star or a flower is drawn once, at `sign`; all other patterns cover the
/// whole cloth.
void print(Canvas& canvas, const Shape& cloth, Pattern pattern, Color color, Point sign = outOfSight);

/// One half of an arm or a leg, or the cloth on it. The upper half is drawn over the lower one and hides the line
/// between them.
struct Tube {
  double length, width;
  bool ends;  // true if it ends here with a hem, false if the next half continues it
};

void drawTube(Canvas& canvas, const Tube& tube, Color cloth, Pattern pattern = Pattern::plain,
              Color printed = palette::white);

}  // namespace dolls
