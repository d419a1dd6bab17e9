#include "content/draw/dolls/Cells.h"

#include <algorithm>

using namespace dolls;

namespace {

void drawCells(Canvas& canvas, Part part, double y, const std::function<void(Canvas&, Part, int frame)>& drawing) {
  const Cell& cell = cellOf(part);
  // A pixel stays free, for neighbours would shine through when the picture is scaled.
  constexpr double margin = 1 / detail;
  const Shape inner = shapes::box({margin, margin, cell.width - 2 * margin, cell.height - 2 * margin});
  for (int frame = 0; frame < cell.frames; ++frame)
    canvas.placed({frame * cell.width * detail, y}, detail, [&] {
      canvas.inside(inner, [&] {
        canvas.placed({cell.jointX, cell.jointY}, 1, [&] { drawing(canvas, part, frame); });
      });
    });
}

}  // namespace

Picture dolls::sheetOf(const std::string& name, const std::vector<Part>& parts,
                       const std::function<void(Canvas&, Part, int frame)>& drawing) {
  Picture sheet{name + ".png", 0, 0, [=](Canvas& canvas) {
                  int y = 0;
                  for (const Part part : parts) {
                    drawCells(canvas, part, y, drawing);
                    y += rowHeight(part);
                  }
                }};
  for (const Part part : parts) {
    sheet.width = std::max(sheet.width, rowWidth(part));
    sheet.height += rowHeight(part);
  }
  return sheet;
}

Color dolls::shaded(Color color, double by) {
  for (double* part : {&color.red, &color.green, &color.blue}) *part = std::min(1.0, *part * by);
  return color;
}
