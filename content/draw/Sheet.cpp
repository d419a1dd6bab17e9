#include "content/draw/Sheet.h"

#include <algorithm>

namespace {

constexpr int gap = 2;  // otherwise the neighbour's edge would be visible when a frame is scaled

struct Placed {
  SheetFrame frame;
  double x, y;
};

/// Arranges the frames in rows, the highest ones first. `height` becomes the height that all rows need.
std::vector<Placed> arrange(int width, std::vector<SheetFrame> frames, int& height) {
  std::ranges::stable_sort(frames, std::greater(), &SheetFrame::height);
  std::vector<Placed> placed;
  int x = gap, y = gap, row = 0;
  for (SheetFrame& frame : frames) {
    if (x + frame.width + gap > width) {
      y += row + gap;
      x = gap;
      row = 0;
    }
    row = std::max(row, frame.height);
    placed.push_back({frame, double(x), double(y)});
    x += frame.width + gap;
  }
  height = y + row + gap;
  return placed;
}

std::string listOf(const std::string& image, const std::vector<Placed>& frames) {
  std::string text =
      "<plist version=\"1.0\">\n<dict>\n<key>image</key><string>" + image + "</string>\n<key>frames</key>\n<dict>\n";
  for (const auto& [frame, x, y] : frames) {
    text += "<key>" + frame.name + ".png</key><dict>";
    for (const auto& [key, value] :
         {std::pair{"x", int(x)}, {"y", int(y)}, {"width", frame.width}, {"height", frame.height}})
      text += "<key>" + std::string(key) + "</key><string>" + std::to_string(value) + "</string>";
    text += "</dict>\n";
  }
  return text + "</dict>\n</dict>\n</plist>\n";
}

}  // namespace

Sheet::Sheet(const std::string& folder, const std::string& file, int width, const std::vector<SheetFrame>& frames) {
  int height = 0;
  const std::vector<Placed> placed = arrange(width, frames, height);
  const auto draw = [placed](Canvas& canvas) {
    for (const auto& [frame, x, y] : placed)
      canvas.placed({x, y}, 1, [&] {
        canvas.inside(shapes::box({0, 0, double(frame.width), double(frame.height)}), [&] { frame.draw(canvas); });
      });
  };
  Pictures(folder, {{file + ".png", width, height, draw, listOf(file + ".png", placed)}});
}
