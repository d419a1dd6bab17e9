#include <cmath>

#include "content/draw/Tiles.h"
#include "content/draw/furniture/Portraits.h"
#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;
using namespace tiles;

namespace {

/// A slab with bright edges on the near side and dark ones on the far side.
void slab(Canvas& canvas, double a0, double a1, double b0, double b1, Color color) {
  constexpr double rim = 0.022;
  canvas.draw(part(a0, a1, b0, b1), {.fill = {color.mixed(plum, 0.13)}});
  canvas.draw(part(a0, a1 - rim, b0 + rim, b1), {.fill = {color.mixed(white, 0.75)}});
  canvas.draw(part(a0 + rim, a1 - rim, b0 + rim, b1 - rim), {.fill = {color.mixed(white, 0.18), color}});
}

void checks(Canvas& canvas, Color light, Color dark) {
  canvas.draw(tile(), {.fill = {dark}});
  canvas.inside(tile(), [&] {
    for (const double a : {0.0, 0.5})
      for (const double b : {0.0, 0.5}) slab(canvas, a, a + 0.5, b, b + 0.5, a == b ? dark : light);
  });
}
/// Draws something on each corner of the tile. The tile shows a quarter of it, and four neighbouring tiles together
/// show it whole.
void onCorners(Canvas& canvas, const std::function<void()>& draw) {
  canvas.inside(tile(), [&] {
    for (const Point corner : {Point{44, 0}, {0, 22}, {88, 22}, {44, 44}}) canvas.placed(corner, 1, draw);
  });
}
/// A diamond that lies flat on the floor.
void diamond(Canvas& canvas, double size, const Style& style) {
  canvas.draw(polygon({{-2 * size, 0}, {0, -size}, {2 * size, 0}, {0, size}}), style);
}

void grey(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {Color(0xcfc5e2)}});
  slab(canvas, 0.01, 0.99, 0.01, 0.99, Color(0xebe5f6));
  onCorners(canvas, [&] { diamond(canvas, 4.5, {.fill = {Color(0xc3b4e0)}, .edge = {0.8, white}}); });
}
void pinkChecks(Canvas& canvas) { checks(canvas, Color(0xfff3f8), Color(0xffcbdf)); }
void blueChecks(Canvas& canvas) { checks(canvas, Color(0xf4faff), Color(0xc2e0fb)); }
void wood(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {Color(0xc98b60)}});
  canvas.inside(tile(), [&] {
    constexpr Color planks[] = {Color(0xf0c198), Color(0xe6b084), Color(0xecba8f), Color(0xe2a97c)};
    for (int i = 0; i < 4; ++i) {
      const double b = i * 0.25, joint = i % 2 ? 0.3 : 0.8;
      for (const auto& [from, to, shade] : {std::tuple{-0.1, joint - 0.006, 0.0}, {joint + 0.006, 1.1, 0.12}}) {
        const Color color = planks[i].mixed(Color(0xd59a6c), shade);
        canvas.draw(part(from, to, b + 0.012, b + 0.24), {.fill = {color}});
        canvas.draw(part(from, to, b + 0.012, b + 0.04), {.fill = {color.mixed(white, 0.35)}});
        canvas.draw(part(from + 0.1, to - 0.1, b + 0.13, b + 0.142), {.fill = {color.mixed(Color(0xb97a50), 0.35)}});
      }
    }
  });
}

void marble(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {Color(0xd3c3ea)}});
  slab(canvas, 0.01, 0.99, 0.01, 0.99, Color(0xf6f1fe));
  // Light is reflected in broad stripes, because the marble is polished.
  canvas.inside(part(0.03, 0.97, 0.03, 0.97), [&] {
    canvas.draw(polygon({{14, 14}, {30, 6}, {74, 28}, {58, 36}}), {.fill = {white.faded(0.45)}});
    canvas.draw(path("M 20 30 C 30 26 34 30 42 25 M 50 14 C 58 12 62 16 70 15"), {.edge = {0.5, Color(0xe0d3f2)}});
  });
  onCorners(canvas, [&] {
    diamond(canvas, 6.5, {.fill = {pink}, .edge = {1, gold}});
    diamond(canvas, 3.5, {.fill = {blush}});
  });
}

void grass(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {Color(0xa5e6b0)}});
  canvas.inside(tile(), [&] { canvas.draw(part(0, 0.5, 0, 1), {.fill = {Color(0xb4edb9)}}); });
  for (const auto& [x, y] : {std::pair{22.0, 24.0}, {42.0, 10.0}, {48.0, 35.0}, {66.0, 22.0}})
    for (const double lean : {-2.5, 0.0, 2.5})
      canvas.draw(
          polygon({{x + lean / 2 - 0.8, y}, {x + lean * 1.4, y - 5 + std::abs(lean) / 2}, {x + lean / 2 + 0.8, y}}),
          {.fill = {Color(0x6cc98a)}});
  for (const auto& [x, y, petals] : {std::tuple{34.0, 25.0, white}, {57.0, 15.0, pink}}) {
    canvas.draw(circle({x + 0.5, y + 1.6}, 3.4), {.fill = {teal.faded(0.3)}});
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

void carpet(Canvas& canvas, Color pile, Color thread) {
  canvas.draw(tile(), {.fill = {pile}});
  canvas.inside(tile(), [&] {
    for (int i = 0; i < 10; ++i)
      canvas.draw(part(-0.1, 1.1, i / 10.0, i / 10.0 + 0.04), {.fill = {pile.mixed(white, 0.16)}});
  });
  const auto motif = [&] {
    diamond(canvas, 6, {.fill = {thread}});
    diamond(canvas, 4, {.fill = {pile.mixed(white, 0.3)}});
    diamond(canvas, 1.6, {.fill = {thread}});
  };
  canvas.placed({44, 22}, 1, motif);
  onCorners(canvas, motif);
}
void pinkCarpet(Canvas& canvas) { carpet(canvas, Color(0xff9fc6), Color(0xffe3ef)); }
void redCarpet(Canvas& canvas) { carpet(canvas, Color(0xe9557f), butter); }
void violetCarpet(Canvas& canvas) { carpet(canvas, Color(0xa877e0), butter); }

void palaceFloor(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {Color(0xf0cf8e)}});
  slab(canvas, 0.012, 0.988, 0.012, 0.988, Color(0xfff1de));
  canvas.placed({44, 22}, 1, [&] { diamond(canvas, 9, {.fill = {Color(0xf8e0ee)}}); });
  onCorners(canvas, [&] {
    diamond(canvas, 6, {.fill = {lavender}, .edge = {0.9, gold}});
    diamond(canvas, 3, {.fill = {lilac}});
  });
}
void crystalFloor(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {white}});
  slab(canvas, 0.01, 0.99, 0.01, 0.99, Color(0xeee4ff));
  canvas.inside(part(0.03, 0.97, 0.03, 0.97), [&] {
    canvas.draw(polygon({{0, 22}, {44, 0}, {60, 8}, {16, 30}}), {.fill = {Color(0xffe4f2)}});
    canvas.draw(polygon({{28, 36}, {72, 14}, {88, 22}, {44, 44}}), {.fill = {Color(0xdfeaff)}});
  });
  onCorners(canvas, [&] { diamond(canvas, 4.5, {.fill = {orchid.mixed(white, 0.3)}, .edge = {0.8, white}}); });
}

void mark(Canvas& canvas, Color color) { canvas.draw(tile(4), {.fill = {color.faded(0.45)}, .edge = {2, color}}); }
void freePlace(Canvas& canvas) { mark(canvas, teal); }
void takenPlace(Canvas& canvas) { mark(canvas, coral); }

/// Draws nine tiles next to each other, so that the picture in the furniture shop shows the whole pattern.
void lay(Canvas& canvas, void (*draw)(Canvas&)) {
  for (int row = 0; row < 3; ++row)
    for (int i = 0; i < 3; ++i)
      canvas.placed({width / 2.0 * (row + i), height / 2.0 * (2 - row + i)}, 1, [&] { draw(canvas); });
}

Picture floor(int number, void (*draw)(Canvas&)) {
  addPortrait(number, {3 * width, 3 * height, [=](Canvas& canvas, int) { lay(canvas, draw); }});
  return {"Furniture" + std::to_string(number) + ".png", width, height, draw};
}

const Pictures floors("Tile",
                      {floor(1000, grey),
                       floor(21062, pinkChecks),
                       floor(21063, blueChecks),
                       floor(21064, wood),
                       floor(21065, marble),
                       floor(21066, grass),
                       floor(21067, clouds),
                       floor(21068, pinkCarpet),
                       floor(21069, redCarpet),
                       floor(21070, violetCarpet),
                       floor(21071, palaceFloor),
                       floor(21072, crystalFloor),
                       {"Tile20.png", width, height, freePlace},
                       {"Tile21.png", width, height, takenPlace}},
                      Home::server);

/// Marks a tile that has to stay free for a clerk. It is only visible while the player furnishes the shop.
const Pictures marker("Furniture",
                      {{"Furniture5000.png", width, height, [](Canvas& canvas) { mark(canvas, lavender); }}},
                      Home::server);

}  // namespace
