#include <cmath>
#include <numbers>

#include "content/draw/furniture/Ornaments.h"
#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr double wallHeight = 128;
/// Each piece of wall covers two pixels of the next one. When the map is zoomed out, they can be up to a pixel apart,
/// and the white end of the wall would show.
constexpr double overlap = 4.0 / tiles::width;

/// A stripe along the wall. Its colour depends only on the height, so that the border between two pieces of wall
/// isn't visible.
void band(const ShopProperties& room, double z0, double z1, const std::vector<Color>& fill) {
  room.canvas.tilted(room.at(-0.5, 0.5), {1, -0.5}, {0, 1}, [&] {
    room.canvas.draw(box({0, -z1, tiles::width / 2 * (1 + overlap), z1 - z0}), {.fill = fill});
  });
}

/// The inner side of a wall, at the edge of its tile. `paper` draws the wallpaper. The lower and the upper edge of
/// the wall are drawn over it.
void wall(const ShopProperties& room, const std::vector<Color>& colors, const std::function<void()>& paper = {}) {
  constexpr double front = 0.5, back = 0.4, left = -0.5, right = 0.5;
  const Shape face = room.onRight(front, left, right + overlap, 0, wallHeight);
  room.canvas.draw(room.onLeft(left, back, front, 0, wallHeight), {.fill = {white, colors.back()}});
  band(room, 0, wallHeight, colors);
  if (paper) room.canvas.inside(face, paper);
  band(room, wallHeight - 7, wallHeight, {plum.faded(0.16), plum.faded(0)});
  band(room, 0, 9, {white, lilac});
  band(room, 9, 10, {plum.faded(0.25)});
  room.canvas.draw(polygon({room.at(left, back, wallHeight), room.at(left, front, wallHeight),
                            room.at(right + overlap, front, wallHeight), room.at(right + overlap, back, wallHeight)}),
                   {.fill = {white, blush}, .edge = {0.6, lavender}});
}

/// Wooden panels on the lower part of the wall, with a rail on top.
void panels(const ShopProperties& room, const Finish& boards, const Finish& rail = finish::snow) {
  constexpr double top = 44;
  band(room, 0, top, {boards.top, boards.left});
  const auto frame = [&](double inset, Color color) {
    room.canvas.draw(room.onRight(0.5, -0.38 + inset, 0.38 + inset, 15 - 30 * inset, top - 6 - 30 * inset),
                     {.fill = {color}});
  };
  frame(0.015, white.faded(0.8));
  frame(-0.015, boards.right);
  frame(0, boards.top.mixed(boards.left, 0.4));
  band(room, top - 2, top, {plum.faded(0.22)});
  band(room, top, top + 5, {rail.top, rail.left});
}

void stripes(const ShopProperties& room, Color color) {
  for (const double a : {-0.25, 0.25})
    room.canvas.draw(room.onRight(0.5, a - 0.125, a + 0.125, 0, wallHeight), {.fill = {color}});
}

/// Calls `draw` for this tile and for both neighbours, so that patterns can continue across the edge of the tile.
void repeated(double a, const std::function<void(double)>& draw) {
  for (const int neighbour : {-1, 0, 1}) draw(a + neighbour);
}

/// Covers the wall with rows of a motif. Every second row is shifted by half a tile.
void pattern(const ShopProperties& room, Ornament motif, double scale, double from, double apart) {
  int row = 0;
  for (double z = from; z < wallHeight; z += apart)
    repeated(row++ % 2 * 0.5, [&](double a) { room.ornament(motif, Side::right, room.at(a, 0.5, z), scale); });
}

/// Scallops under the ceiling, like those of an awning.
void valance(const ShopProperties& room, Color one, Color other) {
  constexpr double low = wallHeight - 16;
  int i = 0;
  for (const double a : {-0.375, -0.125, 0.125, 0.375, 0.625}) {
    const Color color = i++ % 2 ? other : one;
    const Shape strip = room.onRight(0.5, a - 0.125, a + 0.13, low, wallHeight);
    room.canvas.draw(room.roundOnRight(0.5, a, low - 1.5, 5.6), {.fill = {plum.faded(0.3)}});
    room.canvas.draw(room.roundOnRight(0.5, a, low, 5.6), {.fill = {color}});
    room.canvas.draw(strip, {.fill = {color}});
  }
}

void plainWall(const ShopProperties& room, double) { wall(room, {Color(0xf4e6dc), Color(0xe6cfc2)}); }
void whiteWall(const ShopProperties& room, double) {
  wall(room, {white, Color(0xeee4fb)}, [&] {
    room.canvas.draw(room.onRight(0.5, -0.38, 0.38, 58, 114), {.edge = {1.2, Color(0xd5c4f0)}});
    room.canvas.draw(room.onRight(0.5, -0.38, 0.38, 58, 114), {.fill = {white, Color(0xf4edff)}});
    panels(room, finish::candy);
  });
}
void pinkWall(const ShopProperties& room, double) {
  wall(room, {Color(0xffeaf3), Color(0xffd6e7)}, [&] {
    stripes(room, Color(0xffacd0).faded(0.75));
    panels(room, finish::snow);
  });
}
void blueWall(const ShopProperties& room, double) {
  wall(room, {Color(0xeaf6ff), Color(0xcfe8fd)}, [&] {
    stripes(room, Color(0x9ccffb).faded(0.75));
    panels(room, finish::snow);
  });
}
void flowerWall(const ShopProperties& room, double) {
  wall(room, {cream, Color(0xffe6bd)}, [&] {
    pattern(room, ornament::blossom, 0.5, 62, 21);
    panels(room, finish::leaf);
  });
}
void brickWall(const ShopProperties& room, double) {
  wall(room, {Color(0xd98a76), Color(0xb9604f)}, [&] {
    int brick = 0;
    for (int row = 0; row < 11; ++row)
      for (double a = -0.625 + row % 2 * 0.125; a < 0.6; a += 0.25) {
        const Color color = Color(0xf0a78d).mixed(Color(0xd97f68), brick++ * 3 % 4 / 4.0);
        const double z = row * 12;
        room.canvas.draw(room.onRight(0.5, a + 0.015, a + 0.235, z + 1.2, z + 10.8), {.fill = {color}});
        room.canvas.draw(room.onRight(0.5, a + 0.015, a + 0.235, z + 9.2, z + 10.8), {.fill = {white.faded(0.3)}});
      }
    panels(room, finish::darkWood, finish::wood);
  });
}
void nightWall(const ShopProperties& room, double) {
  wall(room, {Color(0x4a4099), Color(0x9a6cd0)}, [&] {
    for (const auto& [a, z, size] : {std::tuple{-0.32, 100.0, 4.0},
                                     {0.1, 112.0, 3.0},
                                     {0.32, 84.0, 5.0},
                                     {-0.1, 66.0, 3.0},
                                     {-0.36, 48.0, 4.0},
                                     {0.3, 46.0, 3.0}})
      room.canvas.draw(sparkle(room.at(a, 0.5, z), size * 1.6), {.fill = {butter}});
    for (const auto& [a, z, size, color] : {std::tuple{0.0, 14.0, 17.0, lavender},
                                            {0.5, 10.0, 15.0, lavender},
                                            {0.25, 4.0, 15.0, lilac},
                                            {-0.25, 7.0, 13.0, lilac}})
      repeated(a, [&](double at) { room.canvas.draw(room.roundOnRight(0.5, at, z, size), {.fill = {color}}); });
  });
}
void vineWall(const ShopProperties& room, double) {
  wall(room, {Color(0xe6fbee), Color(0xb9efd2)}, [&] {
    for (const double lean : {-1.0, 1.0})
      for (int i = -3; i < 6; ++i) {
        const double z = i * 22;
        room.canvas.draw(polygon({room.at(-0.5, 0.5, z), room.at(-0.5, 0.5, z + 2.5),
                                  room.at(0.54, 0.5, z + 2.5 + lean * 46), room.at(0.54, 0.5, z + lean * 46)}),
                         {.fill = {white}});
      }
    pattern(room, ornament::leaf, 0.45, 66, 22);
    repeated(0, [&](double a) { room.ornament(ornament::rosebud, Side::right, room.at(a, 0.5, 98), 0.55); });
    panels(room, finish::snow, finish::leaf);
  });
}
void princessWall(const ShopProperties& room, double) {
  wall(room, {Color(0xf3e2ff), Color(0xffd3ea)}, [&] {
    pattern(room, ornament::heart, 0.42, 62, 20);
    panels(room, finish::snow, finish::brass);
    valance(room, rose.mixed(pink, 0.4), white);
  });
}
void palaceWall(const ShopProperties& room, double) {
  wall(room, {Color(0x8a4fc4), Color(0xb878e4)}, [&] {
    stripes(room, Color(0x7038ac).faded(0.45));
    pattern(room, ornament::crown, 0.42, 64, 24);
    panels(room, finish::night, finish::brass);
    band(room, wallHeight - 9, wallHeight - 4, {butter, gold});
  });
}
/// A wall with the colours of the sky on the title screen.
void rainbowWall(const ShopProperties& room, double) {
  wall(room, {iris, orchid, pink, Color(0xffd9c9)}, [&] {
    for (const auto& [a, z, size] :
         {std::tuple{-0.28, 104.0, 7.0}, {0.2, 88.0, 4.5}, {0.36, 112.0, 4.0}, {-0.05, 70.0, 5.0}})
      room.canvas.draw(sparkle(room.at(a, 0.5, z), size * 1.5), {.fill = {cream}});
    panels(room, finish::snow, finish::brass);
    room.ornament(ornament::gem, Side::right, room.at(0, 0.5, 27), 0.55);
  });
}

/// The post in the corner where both rows of walls meet.
void post(const ShopProperties& room, double) { room.tube(-0.5, 0.5, 7, 0, wallHeight + 4, finish::snow); }

Thing paper(int number, void (*draw)(const ShopProperties&, double)) { return {number, draw, 140, 1, true, 3}; }

const Pictures walls("Furniture",
                     thingsOfOneTile({paper(1200, plainWall),
                                      paper(1201, whiteWall),
                                      paper(22021, pinkWall),
                                      paper(22022, blueWall),
                                      paper(22023, flowerWall),
                                      paper(22024, brickWall),
                                      paper(22025, nightWall),
                                      paper(22026, vineWall),
                                      paper(22027, princessWall),
                                      paper(22028, palaceWall),
                                      paper(22029, rainbowWall),
                                      {2998, post, 140},
                                      {2999, post, 140}}),
                     Home::server);

}  // namespace
