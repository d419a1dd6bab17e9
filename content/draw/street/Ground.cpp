#include "content/draw/Sheet.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr int width = 88, height = 44;
constexpr Color stone{0xf3e3ee}, joint{0xe3cde0}, curb{0xfff7fb}, asphalt{0xb9a5cf}, marking{0xfff3d9};

/// A little larger than the tile: neighbours overlap, and no gap shows when the map is scaled.
const Shape tile = polygon({{-1.4, 22}, {44, -0.7}, {89.4, 22}, {44, 44.7}});

/// From 0 to 1 along the sides of the tile: `a` up to the right, `b` down to the right.
Shape part(double a0, double a1, double b0, double b1) {
  const auto at = [](double a, double b) { return Point{44 * (a + b), 22 + 22 * (b - a)}; };
  return polygon({at(a0, b0), at(a1, b0), at(a1, b1), at(a0, b1)});
}

void pavement(Canvas& canvas) {
  canvas.draw(tile, {.fill = {joint}});
  canvas.inside(tile, [&] {
    for (int i = 0; i < 2; ++i)
      for (int j = 0; j < 2; ++j)
        canvas.draw(part(i * 0.5 + 0.02, i * 0.5 + 0.48, j * 0.5 + 0.02, j * 0.5 + 0.48),
                    {.fill = {(i + j) % 2 ? Color(0xf7eaf3) : stone}});
  });
}
void road(Canvas& canvas) { canvas.draw(tile, {.fill = {asphalt}}); }

/// Pavement with the road beyond one of its sides, or the other way round.
auto edge(double a0, double a1, double b0, double b1, bool isRoadside) {
  return [=](Canvas& canvas) {
    isRoadside ? road(canvas) : pavement(canvas);
    canvas.inside(tile, [&] {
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
auto crossing(bool goesUp) {
  return [=](Canvas& canvas) {
    road(canvas);
    canvas.inside(tile, [&] {
      for (const double at : {0.06, 0.56})
        canvas.draw(goesUp ? part(-0.1, 1.1, at, at + 0.26) : part(at, at + 0.26, -0.1, 1.1), {.fill = {marking}});
    });
  };
}

/// Where the shop grows next.
auto site(double a, double b) {
  return [=](Canvas& canvas) {
    canvas.draw(tile, {.fill = {Color(0xbfeccb)}});
    canvas.inside(tile, [&] {
      for (const auto& [x, y] : {std::pair{24.0, 22.0}, {44.0, 12.0}, {62.0, 24.0}, {42.0, 32.0}})
        canvas.draw(polygon({{x - 2, y + 2}, {x, y - 3}, {x + 2, y + 2}}), {.fill = {Color(0x93d9a8)}});
      canvas.draw(part(a, a + 0.08, -0.1, 1.1), {.fill = {white.faded(0.8)}});
      canvas.draw(part(-0.1, 1.1, b, b + 0.08), {.fill = {white.faded(0.8)}});
    });
  };
}
constexpr double nowhere = 3;

const Sheet ground("Background/university", "university_tile", 640,
                   {{"Tile2", width, height, pavement},
                    {"Tile3", width, height, site(0, nowhere)},
                    {"Tile4", width, height, site(nowhere, 0.92)},
                    {"Tile6", width, height, road},
                    {"Tile7", width, height, crossing(false)},
                    {"Tile8", width, height, crossing(true)},
                    {"Tile10", width, height, edge(-0.1, 1.1, -0.1, 0.12, false)},
                    {"Tile12", width, height, edge(0.88, 1.1, -0.1, 1.1, false)},
                    {"Tile14", width, height, edge(-0.1, 1.1, 0.88, 1.1, false)},
                    {"Tile15", width, height, road},
                    {"Tile16", width, height, edge(-0.1, 0.12, -0.1, 1.1, false)},
                    {"Tile17", width, height, dashes(false)},
                    {"Tile18", width, height, dashes(true)},
                    {"Tile199", width, height, pavement}});

}  // namespace
