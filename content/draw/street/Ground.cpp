#include "content/draw/Tiles.h"
#include "content/draw/street/Street.h"

using namespace palette;
using namespace shapes;
using namespace tiles;
using town::pavement;

namespace {

constexpr Color stone{0xf8e6f0}, joint{0xe8d0e6}, pebble{0xf2c4da}, curb{0xfffafc}, asphalt{0xcdbbe2},
    marking{0xfff6e4};

/// A tile that is smaller by `within` on each side, and whose corners are cut off by `corner`. Both are fractions of
/// the tile's side.
Shape slab(double within, double corner) {
  const double end = 1 - within, last = end - corner;
  corner += within;
  return polygon({at(within, corner), at(corner, within), at(last, within), at(end, corner), at(end, last),
                  at(last, end), at(corner, end), at(within, last)});
}

void road(Canvas& canvas) { canvas.draw(tile(), {.fill = {asphalt}}); }

/// A tile of pavement with a curb along one side. `a0` to `b1` say where the curb is.
auto edge(double a0, double a1, double b0, double b1) {
  return [=](Canvas& canvas) {
    pavement(canvas);
    canvas.inside(tile(), [&] {
      canvas.draw(part(a0, a1, b0, b1), {.fill = {curb}});
      canvas.draw(part(a0, a1, b0, b1), {.edge = {0.5, lavender.faded(0.5)}});
    });
  };
}

auto dashes(bool goesUp) {
  return [=](Canvas& canvas) {
    road(canvas);
    canvas.draw(goesUp ? part(0.15, 0.7, 0.45, 0.55) : part(0.45, 0.55, 0.15, 0.7), {.fill = {marking}});
  };
}
/// A pedestrian crossing. Its stripes lead up to the right if `goesUp` is true, otherwise down to the right.
auto crossing(bool goesUp) {
  return [=](Canvas& canvas) {
    road(canvas);
    canvas.inside(tile(), [&] {
      for (const double at : {0.12, 0.62})
        canvas.draw(goesUp ? part(-0.1, 1.1, at, at + 0.26) : part(at, at + 0.26, -0.1, 1.1), {.fill = {marking}});
    });
  };
}

/// A tile onto which the shop can grow next: a piece of lawn with a border of stone.
void site(Canvas& canvas) {
  pavement(canvas);
  canvas.draw(slab(0.07, 0.12), {.fill = {white}});
  canvas.draw(slab(0.12, 0.12), {.fill = {Color(0xaee6c8), Color(0xc6f0d6)}});
  for (const auto& [x, y] : {std::pair{30.0, 20.0}, {46.0, 13.0}, {58.0, 23.0}, {42.0, 30.0}}) {
    canvas.draw(circle({x, y}, 2.2), {.fill = {white}});
    canvas.draw(circle({x, y}, 0.9), {.fill = {gold}});
  }
}

const Sheet ground("Background/university", "university_tile", 640,
                   {{"Tile2", width, height, pavement},
                    {"Tile3", width, height, site},
                    {"Tile4", width, height, site},
                    {"Tile6", width, height, road},
                    {"Tile7", width, height, crossing(true)},
                    {"Tile8", width, height, crossing(false)},
                    {"Tile10", width, height, edge(-0.1, 1.1, -0.1, 0.12)},
                    {"Tile12", width, height, edge(0.88, 1.1, -0.1, 1.1)},
                    {"Tile14", width, height, edge(-0.1, 1.1, 0.88, 1.1)},
                    {"Tile15", width, height, road},
                    {"Tile16", width, height, edge(-0.1, 0.12, -0.1, 1.1)},
                    {"Tile17", width, height, dashes(false)},
                    {"Tile18", width, height, dashes(true)},
                    {"Tile199", width, height, pavement}});

}  // namespace

/// Each tile is a large stone. Its corners are cut off, so that a small stone fits between four of them.
void town::pavement(Canvas& canvas) {
  canvas.draw(tile(), {.fill = {joint}});
  canvas.inside(tile(), [&] {
    canvas.draw(slab(0.014, 0.186), {.fill = {stone.mixed(white, 0.6), stone}});
    constexpr double size = 0.165;
    for (const auto& [a, b] : {std::pair{0.0, 0.0}, {1.0, 0.0}, {1.0, 1.0}, {0.0, 1.0}})
      canvas.draw(polygon({at(a - size, b), at(a, b - size), at(a + size, b), at(a, b + size)}), {.fill = {pebble}});
  });
}
