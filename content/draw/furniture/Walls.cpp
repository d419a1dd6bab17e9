#include <cmath>

#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr double wallHeight = 128;

/// The shop's side of a wall, on the edge of its tile. Paper and pictures are drawn on it before its foot and rim.
void wall(const Room& room, Color light, Color dark, const std::function<void(const Shape&)>& paper = {}) {
  constexpr double front = 0.5, back = 0.4, left = -0.5, right = 0.5;
  const Shape face = room.onRight(front, left, right + 0.02, 0, wallHeight);
  room.canvas.draw(room.onLeft(left, back, front, 0, wallHeight), {.fill = {white, dark}});
  room.canvas.draw(face, {.fill = {light, dark}});
  if (paper) room.canvas.inside(face, [&] { paper(face); });
  room.canvas.draw(room.onRight(front, left, right + 0.02, 0, 9), {.fill = {white, lilac}});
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
  wall(room, Color(0xffe9f2), Color(0xffd3e5), [&](auto&) { stripes(room, Color(0xffb8d6).faded(0.7)); });
}
void blueWall(const Room& room, double) {
  wall(room, Color(0xeaf6ff), Color(0xcfe8fd), [&](auto&) { stripes(room, Color(0xa9d5fb).faded(0.7)); });
}
void flowerWall(const Room& room, double) {
  wall(room, cream, Color(0xffeccd), [&](auto&) {
    for (const auto& [a, z] : {std::pair{-0.3, 30.0}, {0.2, 30.0}, {-0.05, 62.0}, {0.45, 62.0}, {-0.3, 94.0}, {0.2, 94.0}})
      room.canvas.icon("🌸", room.at(a, 0.5, z), 15);
  });
}
void brickWall(const Room& room, double) {
  wall(room, Color(0xe59a83), Color(0xc9745f), [&](auto&) {
    for (int row = 0; row < 11; ++row)
      for (double a = -0.625 + row % 2 * 0.125; a < 0.6; a += 0.25)
        room.canvas.draw(room.onRight(0.5, a + 0.015, a + 0.235, row * 12 + 1.2, row * 12 + 10.8),
                         {.fill = {Color(0xf3ae96), Color(0xdd8c74)}});
  });
}
void nightWall(const Room& room, double) {
  wall(room, Color(0x4a4099), Color(0x7b5cc0), [&](auto&) {
    for (const auto& [a, z, size] : {std::tuple{-0.35, 100.0, 4.0}, {0.1, 112.0, 3.0}, {0.35, 84.0, 5.0}, {-0.1, 66.0, 3.0},
                                     {-0.4, 44.0, 4.0}, {0.3, 34.0, 3.0}})
      room.canvas.draw(sparkle(room.at(a, 0.5, z), size * 1.6), {.fill = {butter}});
  });
}

/// Where both rows of walls meet.
void post(const Room& room, double) { room.tube(-0.5, 0.5, 7, 0, wallHeight + 4, finish::snow); }

/// Opens away from the viewer and closes again: how far, from 0 to 1.
void door(const Room& room, double t, const Finish& frame, const std::function<void(double, double)>& leaf) {
  constexpr double plane = -0.5, left = -0.4, right = 0.4, height = 104;
  const double opening = std::sin(t * 3.14159);
  room.canvas.draw(room.onRight(plane, left - 0.08, right + 0.08, 0, height + 8),
                   {.fill = {frame.top, frame.left}, .edge = {1.4, plum}});
  room.canvas.draw(room.onRight(plane, left, right, 0, height), {.fill = {Color(0x7a5aa8), Color(0xb493d8)}});
  leaf(left, right - (right - left) * 0.72 * opening);
}
void panel(const Room& room, double a0, double a1, const Finish& finish) {
  room.canvas.draw(room.onRight(-0.5, a0, a1, 1, 103), {.fill = {finish.top, finish.left}, .edge = {1, plum}});
}
void woodenDoor(const Room& room, double t) {
  door(room, t, finish::plain, [&](double a0, double a1) {
    panel(room, a0, a1, finish::wood);
    const double inner = (a1 - a0) * 0.16;
    room.canvas.draw(room.onRight(-0.5, a0 + inner, a1 - inner, 54, 94), {.fill = {ice, sky}, .edge = {1.5, white}});
    room.canvas.draw(room.onRight(-0.5, a0 + inner, a1 - inner, 10, 44), {.fill = {finish::wood.left}, .edge = {1, finish::wood.right}});
    room.canvas.draw(circle(room.at(a1 - inner / 2, -0.5, 48), 2.4), {.fill = {gold}, .edge = {0.7, plum}});
  });
}
void glassDoor(const Room& room, double t) {
  door(room, t, finish::candy, [&](double a0, double a1) {
    panel(room, a0, a1, finish::snow);
    room.canvas.draw(room.onRight(-0.5, a0 + 0.06, a1 - 0.06, 12, 94), {.fill = {ice, sky}, .edge = {1, white}});
    if (a1 > 0.2) room.canvas.icon("🎀", room.at((a0 + a1) / 2, -0.5, 64), 24);
  });
}
void castleGate(const Room& room, double t) {
  door(room, t, finish::grape, [&](double a0, double a1) {
    panel(room, a0, a1, finish::darkWood);
    for (const double z : {20, 84})
      room.canvas.draw(room.onRight(-0.5, a0, a1, z, z + 6), {.fill = {butter, gold}, .edge = {0.8, plum}});
    if (a1 > 0.2) room.canvas.icon("👑", room.at((a0 + a1) / 2, -0.5, 56), 22);
  });
}

/// Hangs on the wall at the tile's edge.
void hung(const Room& room, const char* emoji, double z, double size) {
  room.canvas.icon(emoji, room.at(0, -0.5, z), size, {.shadow = {.blur = 3, .drop = 2}});
}
void frameOf(const Room& room, double a, double z0, double z1, const Finish& finish, std::vector<Color> fill) {
  room.canvas.draw(room.onRight(-0.5, -a, a, z0, z1), {.fill = {finish.top, finish.left}, .edge = {1.4, plum}});
  room.canvas.draw(room.onRight(-0.5, -a + 0.07, a - 0.07, z0 + 4, z1 - 4), {.fill = fill, .edge = {0.8, finish.right}});
}
void roundMirror(const Room& room, double) {
  room.canvas.draw(room.roundOnRight(-0.5, 0, 78, 19), {.fill = {butter, gold}, .edge = {1.4, plum}});
  room.canvas.draw(room.roundOnRight(-0.5, 0, 78, 15), {.fill = {ice, sky}, .edge = {0.8, white}});
}
void window(const Room& room, double) {
  frameOf(room, 0.36, 52, 102, finish::snow, {Color(0x9fd6ff), Color(0xffe3f0)});
  room.canvas.draw(room.onRight(-0.5, -0.02, 0.02, 54, 100), {.fill = {white}});
  room.canvas.draw(room.onRight(-0.5, -0.34, 0.34, 75, 78), {.fill = {white}});
  room.canvas.icon("🌷", room.at(0, -0.5, 58), 16);
}
void clock(const Room& room, double) {
  room.canvas.draw(room.roundOnRight(-0.5, 0, 88, 15), {.fill = {pink, rose}, .edge = {1.4, plum}});
  room.canvas.draw(room.roundOnRight(-0.5, 0, 88, 11.5), {.fill = {white, cream}});
  room.canvas.draw(polygon({room.at(0, -0.5, 88), room.at(0.02, -0.5, 96), room.at(-0.02, -0.5, 96)}), {.edge = {0.8, plum}});
  room.canvas.draw(polygon({room.at(0, -0.5, 88), room.at(0.14, -0.5, 87), room.at(0.14, -0.5, 89)}), {.edge = {0.8, plum}});
}
void dressPicture(const Room& room, double) {
  frameOf(room, 0.32, 54, 104, finish::brass, {blush, lilac});
  hung(room, "👗", 79, 32);
}
void wreath(const Room& room, double) {
  room.canvas.draw(room.roundOnRight(-0.5, 0, 80, 17), {.edge = {4, teal}});
  room.canvas.draw(room.roundOnRight(-0.5, 0, 80, 17), {.edge = {2, mint}});
  for (const auto& [a, z] : {std::pair{0.0, 97.0}, {0.33, 88.0}, {0.33, 70.0}, {0.0, 63.0}, {-0.33, 70.0}, {-0.33, 88.0}})
    room.canvas.icon("🌹", room.at(a, -0.5, z), 13);
}
void neonSign(const Room& room, double) {
  room.canvas.draw(room.onRight(-0.5, -0.42, 0.42, 66, 100), {.fill = {Color(0x3b2a66), Color(0x5a3a8a)}, .edge = {1.4, plum}});
  const Shape sign = heart(room.at(-0.18, -0.5, 83), 9);
  room.canvas.draw(sign, {.edge = {2, rose}, .shadow = {6, pink}});
  room.canvas.draw(sign, {.edge = {1, blush}});
  room.canvas.draw(star(room.at(0.2, -0.5, 83), 10), {.edge = {1.4, butter}, .shadow = {6, gold}});
}
void heartWindow(const Room& room, double) {
  room.canvas.draw(heart(room.at(0, -0.5, 80), 24), {.fill = {white, blush}, .edge = {1.6, plum}});
  room.canvas.draw(heart(room.at(0, -0.5, 80), 18), {.fill = {Color(0x9fd6ff), Color(0xffd8ea)}, .edge = {1, pink}});
}
void starLights(const Room& room, double) {
  for (const auto& [a, z, color] : {std::tuple{-0.4, 100.0, gold}, {-0.2, 90.0, pink}, {0.0, 96.0, mint}, {0.2, 88.0, gold}, {0.4, 98.0, pink}}) {
    room.canvas.draw(polygon({room.at(a, -0.5, 118), room.at(a + 0.01, -0.5, 118), room.at(a, -0.5, z)}), {.edge = {0.5, plum}});
    room.canvas.draw(star(room.at(a, -0.5, z), 7), {.fill = {white, color}, .edge = {1, plum}, .shadow = {4, color.faded(0.7)}});
  }
}

const Pictures walls("Furniture",
                     thingsOfOneTile({{1200, plainWall, 140},
                                      {1201, whiteWall, 140},
                                      {22021, pinkWall, 140},
                                      {22022, blueWall, 140},
                                      {22023, flowerWall, 140},
                                      {22024, brickWall, 140},
                                      {22025, nightWall, 140},
                                      {2998, post, 140},
                                      {2999, post, 140},
                                      {3004, woodenDoor, 140, 5},
                                      {3008, glassDoor, 140, 5},
                                      {3012, castleGate, 140, 5},
                                      {4001, roundMirror, 130},
                                      {4003, window, 130},
                                      {4005, clock, 130},
                                      {4007, dressPicture, 130},
                                      {4009, wreath, 130},
                                      {4011, neonSign, 130},
                                      {4013, heartWindow, 130},
                                      {4015, starLights, 150}}),
                     Home::server);

}  // namespace
