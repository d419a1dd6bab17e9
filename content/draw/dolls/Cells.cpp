#include "content/draw/dolls/Cells.h"

#include <algorithm>

void dolls::drawCells(Canvas& canvas, Part part, Point corner, const std::function<void(int frame)>& drawing) {
  const Cell& cell = cellOf(part);
  for (int frame = 0; frame < cell.frames; ++frame)
    canvas.placed({corner.x + frame * cell.width * detail, corner.y}, detail, [&] {
      canvas.inside(shapes::box({0, 0, 1.0 * cell.width, 1.0 * cell.height}), [&] {
        canvas.placed({cell.jointX, cell.jointY}, 1, [&] { drawing(frame); });
      });
    });
}

Color dolls::shaded(Color color, double by) {
  for (double* part : {&color.red, &color.green, &color.blue}) *part = std::min(1.0, *part * by);
  return color;
}
