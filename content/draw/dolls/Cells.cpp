#include "content/draw/dolls/Cells.h"

#include <algorithm>
#include <map>

using namespace dolls;

namespace {

std::map<std::pair<Part, int>, PartDrawing>& drawings() {
  static std::map<std::pair<Part, int>, PartDrawing> drawings;
  return drawings;
}

void drawCells(Canvas& canvas, Part part, double y, const PartDrawing& drawing) {
  const Cell& cell = cellOf(part);
  // One pixel at each edge stays empty, otherwise the next cell would be visible when the picture is scaled.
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

Picture dolls::drawn(const LookSheet& sheet, const PartDrawing& drawing) {
  Picture picture{sheet.name + ".png", 0, 0, [=](Canvas& canvas) {
                    int y = 0;
                    for (const auto& [part, type] : sheet.parts) {
                      drawCells(canvas, part, y, drawing);
                      y += rowHeight(part);
                    }
                  }};
  for (const auto& [part, type] : sheet.parts) {
    drawings()[{part, type}] = drawing;
    picture.width = std::max(picture.width, rowWidth(part));
    picture.height += rowHeight(part);
  }
  return picture;
}

void dolls::showPart(Canvas& canvas, Part part, int type, int frame) {
  drawings().at({part, type})(canvas, part, frame);
}

Color dolls::shaded(Color color, double by) {
  for (double* part : {&color.red, &color.green, &color.blue}) *part = std::min(1.0, *part * by);
  return color;
}
