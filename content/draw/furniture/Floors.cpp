#include "content/draw/furniture/Ornaments.h"
#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr int width = 88, height = 44;

/// A little larger than the tile: neighbours overlap, and no gap shows when the map is scaled.
Shape tile(double inset = -0.7) {
  return polygon({{inset * 2, 22}, {44, inset}, {88 - inset * 2, 22}, {44, 44 - inset}});
}
/// A part of it, from 0 to 1 along both sides.
Shape part(double a0, double a1, double b0, double b1) {
  const auto at = [](double a, double b) { return Point{44 * (a + b), 22 + 22 * (b - a)}; };
  return polygon({at(a0, b0), at(a1, b0), at(a1, b1), at(a0, b1)});
}

void checks(Canvas& canvas, Color light, Color dark) {
  canvas.draw(tile(), {.fill = {light}});
  canvas.inside(tile(), [&] {
    canvas.draw(part(0, 0.5, 0, 0.5), {.fill = {dark}});
    canvas.draw(part(0.5, 1, 0.5, 1), {.fill = {dark}});
  });
}
void grey(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {Color(0xe9e6ef)}});
  canvas.draw(part(0.04, 0.96, 0.04, 0.96), {.fill = {Color(0xf4f2f8), Color(0xdedae8)}});
}
void pinkChecks(Canvas& canvas) { checks(canvas, Color(0xfff4f8), Color(0xffdce9)); }
void blueChecks(Canvas& canvas) { checks(canvas, Color(0xf6fbff), Color(0xd9ecfd)); }
void wood(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {Color(0xd9a274)}});
  canvas.inside(tile(), [&] {
    for (int i = 0; i < 4; ++i)
      canvas.draw(part(0, 1, i * 0.25 + 0.012, i * 0.25 + 0.238),
                  {.fill = {i % 2 ? Color(0xe8b98d) : Color(0xe2ae80)}});
  });
}
void marble(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {Color(0xeee8f6)}});
  canvas.draw(part(0.02, 0.98, 0.02, 0.98), {.fill = {white, Color(0xeae4f4)}});
  canvas.inside(part(0.02, 0.98, 0.02, 0.98), [&] {
    canvas.draw(path("M 20 22 C 36 12 40 30 52 20 C 58 14 62 20 70 24"), {.edge = {0.6, Color(0xcfc4e2)}});
    canvas.draw(path("M 34 32 C 42 26 50 34 58 30"), {.edge = {0.5, Color(0xd8cfe8)}});
  });
}
void grass(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {Color(0xa9e8b4)}});
  for (const auto& [x, y] : {std::pair{24.0, 22.0}, {40.0, 12.0}, {44.0, 32.0}, {62.0, 22.0}, {52.0, 20.0}})
    canvas.draw(polygon({{x - 2, y + 2}, {x, y - 4}, {x + 2, y + 2}}), {.fill = {Color(0x7fd096)}});
  canvas.placed({33, 24}, 0.32, [&] { ornament::daisy(canvas); });
}
void clouds(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {Color(0xbfe3fb)}});
  canvas.inside(tile(), [&] {
    for (const auto& [x, y, size] :
         {std::tuple{30.0, 22.0, 8.0}, {40.0, 19.0, 10.0}, {52.0, 23.0, 8.0}, {64.0, 20.0, 5.0}})
      canvas.draw(circle({x, y}, size), {.fill = {white.faded(0.85)}});
  });
}

void mark(Canvas& canvas, Color color) { canvas.draw(tile(4), {.fill = {color.faded(0.45)}, .edge = {2, color}}); }
void freePlace(Canvas& canvas) { mark(canvas, teal); }
void takenPlace(Canvas& canvas) { mark(canvas, coral); }

const Pictures floors("Tile",
                      {{"Furniture1000.png", width, height, grey},
                       {"Furniture21062.png", width, height, pinkChecks},
                       {"Furniture21063.png", width, height, blueChecks},
                       {"Furniture21064.png", width, height, wood},
                       {"Furniture21065.png", width, height, marble},
                       {"Furniture21066.png", width, height, grass},
                       {"Furniture21067.png", width, height, clouds},
                       {"Tile20.png", width, height, freePlace},
                       {"Tile21.png", width, height, takenPlace}},
                      Home::server);

/// Keeps a tile free; only who furnishes the shop sees it.
const Pictures marker("Furniture",
                      {{"Furniture5000.png", width, height, [](Canvas& canvas) { mark(canvas, lavender); }}},
                      Home::server);

}  // namespace
