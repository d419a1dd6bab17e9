#include <cmath>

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
  canvas.draw(tile(), {.fill = {Color(0xdcd7e6)}});
  canvas.draw(part(0.02, 0.98, 0.02, 0.98), {.fill = {white}});
  canvas.draw(part(0.02, 0.96, 0.04, 0.98), {.fill = {Color(0xefecf4)}});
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
/// On the tile's corners, where four tiles make one whole of them.
void onCorners(Canvas& canvas, const std::function<void()>& draw) {
  canvas.inside(tile(), [&] {
    for (const Point corner : {Point{44, 0}, {0, 22}, {88, 22}, {44, 44}}) canvas.placed(corner, 1, draw);
  });
}

void marble(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {Color(0xe3daf0)}});
  canvas.draw(part(0.015, 0.985, 0.015, 0.985), {.fill = {Color(0xfaf7fe)}});
  canvas.inside(part(0.015, 0.985, 0.015, 0.985), [&] {
    for (const char* vein :
         {"M 12 20 C 26 14 30 20 42 14 C 50 10 54 12 62 8", "M 30 34 C 40 28 48 32 56 26 C 62 22 68 26 78 22"})
      canvas.draw(path(vein), {.edge = {0.5, Color(0xe0d6ee)}});
  });
  onCorners(canvas, [&] {
    canvas.draw(polygon({{-13, 0}, {0, -6.5}, {13, 0}, {0, 6.5}}), {.fill = {lavender}, .edge = {1, gold}});
    canvas.draw(polygon({{-7, 0}, {0, -3.5}, {7, 0}, {0, 3.5}}), {.fill = {lilac}});
  });
}

void grass(Canvas& canvas) {
  checks(canvas, Color(0xb4edbb), Color(0xa3e3ae));
  for (const auto& [x, y] : {std::pair{22.0, 24.0}, {42.0, 10.0}, {48.0, 35.0}, {66.0, 22.0}})
    for (const double lean : {-2.5, 0.0, 2.5})
      canvas.draw(
          polygon({{x + lean / 2 - 0.8, y}, {x + lean * 1.4, y - 5 + std::abs(lean) / 2}, {x + lean / 2 + 0.8, y}}),
          {.fill = {Color(0x6cc98a)}});
  for (const auto& [x, y, petals] : {std::tuple{34.0, 25.0, white}, {57.0, 15.0, pink}}) {
    for (const auto& [left, up] : {std::pair{-2.4, 0.0}, {2.4, 0.0}, {0.0, -1.8}, {0.0, 1.8}})
      canvas.draw(circle({x + left, y + up}, 1.7), {.fill = {petals}});
    canvas.draw(circle({x, y}, 1.3), {.fill = {gold}});
  }
}

void cloud(Canvas& canvas, double size) {
  for (const auto& [fall, color] : {std::pair{2.0, Color(0xa3cff5)}, {0.0, white}})
    for (const auto& [x, y, radius] :
         {std::tuple{-11.0, 1.0, 5.0}, {-3.0, -2.0, 7.0}, {6.0, 0.0, 6.0}, {13.0, 2.0, 3.5}})
      canvas.draw(circle({x * size, (y + fall) * size}, radius * size), {.fill = {color}});
}
void clouds(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {Color(0xbfe3fb)}});
  canvas.placed({44, 22}, 1, [&] { cloud(canvas, 1); });
  onCorners(canvas, [&] { cloud(canvas, 0.7); });
  for (const Point at : {Point{24, 17}, {66, 28}}) canvas.draw(sparkle(at, 3.5), {.fill = {cream}});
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
