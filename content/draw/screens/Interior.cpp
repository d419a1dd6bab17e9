#include "content/draw/screens/Interior.h"

#include "content/draw/furniture/Portraits.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr Color wine{0x4b1a3e};
constexpr double skirting = 26, floorDepth = 94;

void lamp(Canvas& canvas, Point top, double drop, double floor) {
  const auto [x, y] = top;
  canvas.draw(polygon({{x - 24, y + drop}, {x + 24, y + drop}, {x + 128, floor}, {x - 128, floor}}),
              {.fill = {butter.faded(0.42), butter.faded(0)}});
  canvas.draw(box({x - 1.5, y, 3, drop}), {.fill = {wine}});
  canvas.draw(circle({x, y + drop + 6}, 13), {.fill = {white, butter}, .shadow = {16, butter}});
  canvas.draw(tilted(path("M -32 8 C -28 -22 28 -22 32 8 Z"), {x, y + drop}, {1, 0}, {0, 1}),
              {.fill = {pink, rose}, .edge = {2, wine}, .gloss = 3});
}

void wallpaper(Canvas& canvas, Box wall, const std::array<Color, 3>& colors) {
  canvas.draw(box(wall), {.fill = {colors[0], colors[1], colors[2]}});
  for (double x = 24; x < wall.width; x += 48)
    canvas.draw(box({wall.x + x, wall.y, 24, wall.height}), {.fill = {white.faded(0.08)}});
  for (int column = 0; column * 48 < wall.width; ++column)
    for (double y = 74 + column % 2 * 42; y < wall.height; y += 84)
      canvas.draw(heart({wall.x + 12 + column * 48.0, wall.y + y}, 7), {.fill = {white.faded(0.24)}});
}

void boards(Canvas& canvas, Box floor) {
  canvas.draw(box(floor), {.fill = {Color{0xb8714f}, Color{0xe3a67c}}});
  const double middle = floor.x + floor.width / 2, bottom = floor.y + floor.height;
  for (int i = -8; i <= 8; ++i) {
    const double far = middle + i * 70, near = middle + i * 98;
    canvas.draw(polygon({{far, floor.y}, {far + 2, floor.y}, {near + 4, bottom}, {near, bottom}}),
                {.fill = {umber.faded(0.35)}});
  }
}

}  // namespace

void interior::draw(Canvas& canvas, Box frame, const Look& look) {
  const double floor = frame.y + frame.height - floorDepth;
  canvas.inside(box(frame), [&] {
    wallpaper(canvas, {frame.x, frame.y, frame.width, floor - frame.y}, look.wall);
    for (int i = 0; i < look.lamps; ++i)
      lamp(canvas, {frame.x + (i + 0.7) * frame.width / (look.lamps + 0.4), frame.y}, i % 2 ? 84 : 62, floor + 14);
    canvas.draw(box({frame.x, floor - skirting, frame.width, skirting}),
                {.fill = {white, blush}, .shadow = {4, wine.faded(0.4)}});
    boards(canvas, {frame.x, floor, frame.width, floorDepth});
    for (const auto& [number, x, size] : look.pieces)
      showPiece(canvas, number, {frame.x + x - size / 2, floor + 66 - size, size, size});
  });
}
