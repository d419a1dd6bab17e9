#include <cmath>
#include <numbers>

#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr double wallHeight = 128;

/// The shop's side of a wall, on the edge of its tile. Paper and pictures are drawn on it before its foot and rim.
void wall(const Room& room, Color light, Color dark, const std::function<void()>& paper = {}) {
  constexpr double front = 0.5, back = 0.4, left = -0.5, right = 0.5;
  const Shape face = room.onRight(front, left, right + 0.02, 0, wallHeight);
  room.canvas.draw(room.onLeft(left, back, front, 0, wallHeight), {.fill = {white, dark}});
  // Shaded by height alone, so that neighbours pass into each other.
  const auto shaded = [&](double height, const std::vector<Color>& fill) {
    room.canvas.tilted(room.at(left, front), {1, -0.5}, {0, 1}, [&] {
      room.canvas.draw(box({0, -height, 44.9, height}), {.fill = fill});
    });
  };
  shaded(wallHeight, {light, dark});
  if (paper) room.canvas.inside(face, paper);
  shaded(9, {white, lilac});
  room.canvas.draw(polygon({room.at(left, back, wallHeight), room.at(left, front, wallHeight),
                            room.at(right + 0.02, front, wallHeight), room.at(right + 0.02, back, wallHeight)}),
                   {.fill = {white, blush}, .edge = {0.6, lavender}});
}

void stripes(const Room& room, Color color) {
  for (const double a : {-0.375, -0.125, 0.125, 0.375})
    room.canvas.draw(room.onRight(0.5, a - 0.06, a + 0.06, 0, wallHeight), {.fill = {color}});
}

void plainWall(const Room& room, double) { wall(room, Color(0xf4e6dc), Color(0xe6cfc2)); }
void whiteWall(const Room& room, double) { wall(room, white, Color(0xf1e9fb)); }
void pinkWall(const Room& room, double) {
  wall(room, Color(0xffe9f2), Color(0xffd3e5), [&] { stripes(room, Color(0xffb8d6).faded(0.7)); });
}
void blueWall(const Room& room, double) {
  wall(room, Color(0xeaf6ff), Color(0xcfe8fd), [&] { stripes(room, Color(0xa9d5fb).faded(0.7)); });
}
/// Goes on over the edge of the tile.
void repeated(double a, const std::function<void(double)>& draw) {
  for (const int neighbour : {-1, 0, 1}) draw(a + neighbour);
}

void flowerWall(const Room& room, double) {
  wall(room, cream, Color(0xffeccd), [&] {
    for (int row = 0; row < 5; ++row)
      repeated(row % 2 * 0.5, [&](double a) {
        const double z = 24 + row * 24;
        for (int i = 0; i < 5; ++i) {
          const double angle = i * 2 * std::numbers::pi / 5 + 0.3;
          room.canvas.draw(room.roundOnRight(0.5, a + 0.1 * std::cos(angle), z + 4.4 * std::sin(angle), 3.6),
                           {.fill = {blush, pink}});
        }
        room.canvas.draw(room.roundOnRight(0.5, a, z, 2.2), {.fill = {gold}});
        room.canvas.draw(room.roundOnRight(0.5, a + 0.5, z, 1.3), {.fill = {mint}});
      });
  });
}
void brickWall(const Room& room, double) {
  wall(room, Color(0xe59a83), Color(0xc9745f), [&] {
    for (int row = 0; row < 11; ++row)
      for (double a = -0.625 + row % 2 * 0.125; a < 0.6; a += 0.25)
        room.canvas.draw(room.onRight(0.5, a + 0.015, a + 0.235, row * 12 + 1.2, row * 12 + 10.8),
                         {.fill = {Color(0xf3ae96), Color(0xdd8c74)}});
  });
}
void nightWall(const Room& room, double) {
  wall(room, Color(0x4a4099), Color(0x9a6cd0), [&] {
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

/// Where both rows of walls meet.
void post(const Room& room, double) { room.tube(-0.5, 0.5, 7, 0, wallHeight + 4, finish::snow); }

const Pictures walls("Furniture",
                     thingsOfOneTile({{1200, plainWall, 140},
                                      {1201, whiteWall, 140},
                                      {22021, pinkWall, 140},
                                      {22022, blueWall, 140},
                                      {22023, flowerWall, 140},
                                      {22024, brickWall, 140},
                                      {22025, nightWall, 140},
                                      {2998, post, 140},
                                      {2999, post, 140}}),
                     Home::server);

}  // namespace
