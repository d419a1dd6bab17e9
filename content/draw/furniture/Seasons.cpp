#include <cmath>

#include "content/draw/furniture/Ornaments.h"
#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr Edge line{1.5, plum};

// Spring

void wheel(const ShopProperties& room, double a) {
  const Point hub = room.at(a, 0.3, 9);
  const Shape rim = ShopProperties::upright(Side::right, hub, circle({0, 0}, 8));
  room.canvas.draw(rim, {.fill = {finish::wood.top, finish::wood.left}, .edge = line});
  room.canvas.draw(ShopProperties::upright(Side::right, hub, circle({0, 0}, 3)),
                   {.fill = {butter, gold}, .edge = {1, plum}});
}

void flowerCart(const ShopProperties& room, double) {
  room.shadow(-0.42, 0.42, -0.3, 0.32);
  room.block({-0.4, 0.4, -0.26, 0.26, 10, 26, 0.04}, finish::leaf);
  room.inlay({-0.35, 0.35, -0.21, 0.21, 25, 26, 0.03}, finish::darkWood);
  for (const auto& [a, b, flower] : {std::tuple{0.26, -0.12, &ornament::tulip},
                                     {0.0, -0.14, &ornament::daisy},
                                     {-0.26, -0.12, &ornament::rosebud},
                                     {0.22, 0.1, &ornament::daisy},
                                     {-0.02, 0.12, &ornament::tulip},
                                     {-0.28, 0.1, &ornament::blossom}})
    room.ornament(flower, room.at(a, b, 34), 0.72);
  for (const double a : {0.24, -0.24}) wheel(room, a);
  // The awning
  for (const double a : {0.34, -0.34}) room.tube(a, 0, 1.6, 26, 66, finish::snow);
  for (int i = 0; i < 5; ++i)
    room.block({-0.4 + i * 0.16, -0.24 + i * 0.16, -0.26, 0.26, 66, 74, 0}, i % 2 ? finish::snow : finish::candy);
}

void swing(const ShopProperties& room, double) {
  room.shadow(-0.42, 0.42, -0.24, 0.24);
  room.tube(0.38, 0, 3, 0, 78, finish::snow);
  room.tube(-0.38, 0, 3, 0, 78, finish::snow);
  room.block({-0.42, 0.42, -0.05, 0.05, 78, 84, 0.02}, finish::snow);
  for (const double a : {0.22, -0.22})
    room.canvas.draw(polygon({room.at(a, 0, 78), room.at(a, 0, 26)}), {.edge = {1.2, gold}});
  room.block({-0.28, 0.28, -0.16, 0.16, 20, 26, 0.03}, finish::candy);
  room.ornament(ornament::heart, Side::right, room.at(0, 0.16, 23), 0.3);
  for (const auto& [a, z, size] : {std::tuple{0.38, 82.0, 0.8},
                                   {0.2, 84.0, 0.62},
                                   {0.0, 86.0, 0.8},
                                   {-0.2, 84.0, 0.62},
                                   {-0.38, 82.0, 0.8},
                                   {0.38, 56.0, 0.5},
                                   {-0.38, 50.0, 0.5},
                                   {-0.38, 22.0, 0.5}})
    room.ornament(ornament::blossom, room.at(a, 0.04, z), size);
}

// Summer

constexpr Finish sand{0xffefc4, 0xf6d795, 0xdcb470};

void parasol(const ShopProperties& room, double) {
  room.roundShadow(30);
  room.tube(0, 0, 26, 0, 4, sand);
  room.ornament(ornament::shell, room.at(0.1, 0.3, 6), 0.5);
  room.tube(0, 0, 2.2, 4, 60, finish::snow);
  room.canvas.placed(room.at(0, 0, 58), 1, [&] {
    const Shape shade = path(
        "M -38 4 C -34 -22 -14 -32 0 -32 C 14 -32 34 -22 38 4 C 32 -2 25 -2 20 5 C 14 -2 6 -1 0 7 "
        "C -6 -1 -14 -2 -20 5 C -25 -2 -32 -2 -38 4 Z");
    room.canvas.draw(shade, {.fill = {sky, blue}, .edge = line, .gloss = 2});
    room.canvas.inside(shade, [&] {
      for (const double way : {-1.0, 1.0})
        room.canvas.draw(polygon({{0, -33}, {way * 4, -33}, {way * 22, 10}, {way * 1, 10}}), {.fill = {white, ice}});
    });
    room.canvas.draw(circle({0, -34}, 3), {.fill = {butter, gold}, .edge = line});
  });
}

void sandCastle(const ShopProperties& room, double) {
  room.shadow(-0.44, 0.44, -0.44, 0.44);
  room.block({-0.43, 0.43, -0.43, 0.43, 0, 5, 0.18}, sand);
  const auto tower = [&](double a, double b, double radius, double height) {
    room.tube(a, b, radius, 4, height, sand);
    room.tube(a, b, radius + 2, height, height + 5, sand);
  };
  tower(0.24, -0.24, 9, 40);
  room.block({-0.24, 0.24, -0.2, 0.2, 4, 26, 0.02}, sand);
  tower(-0.24, -0.2, 8, 32);
  tower(0.24, 0.2, 8, 32);
  room.tube(0, 0, 10, 24, 50, sand);
  room.tube(0, 0, 12, 50, 56, sand);
  tower(-0.24, 0.24, 9, 30);
  room.canvas.draw(room.onRight(0.2, -0.02, 0.12, 5, 17), {.fill = {umber, chestnut}, .edge = {1, plum}});
  const Point top = room.at(0, 0, 56);
  room.canvas.draw(polygon({top, {top.x, top.y - 20}}), {.edge = {1, plum}});
  room.canvas.draw(polygon({{top.x, top.y - 20}, {top.x + 14, top.y - 15}, {top.x, top.y - 10}}),
                   {.fill = {pink, rose}, .edge = {1.2, plum}});
  room.ornament(ornament::shell, room.at(-0.1, 0.36, 7), 0.56);
  room.ornament(ornament::star, room.at(-0.24, 0.3, 22), 0.34);
}

// Autumn

void pumpkin(Canvas& canvas, bool hasFace) {
  const std::vector<Color> fill{Color{0xffc267}, Color{0xff9838}, Color{0xe0702a}};
  for (const double way : {1.0, -1.0})
    canvas.draw(path(way > 0 ? "M 4 -2 C 34 4 34 -40 6 -34 Z" : "M -4 -2 C -34 4 -34 -40 -6 -34 Z"),
                {.fill = fill, .edge = line});
  canvas.draw(path("M 0 0 C -20 0 -20 -36 0 -36 C 20 -36 20 0 0 0 Z"), {.fill = fill, .edge = line, .gloss = 2});
  canvas.draw(path("M -3 -34 C -3 -40 -6 -42 -9 -44 L -3 -47 C 1 -43 3 -40 3 -34 Z"),
              {.fill = {mint, teal}, .edge = line});
  if (!hasFace) return;
  for (const double x : {-9.0, 9.0})
    canvas.draw(polygon({{x - 4.5, -18}, {x, -26}, {x + 4.5, -18}}), {.fill = {cream, butter}, .edge = {1.1, plum}});
  canvas.draw(path("M -13 -13 C -6 -9 6 -9 13 -13 C 10 -3 -10 -3 -13 -13 Z"),
              {.fill = {cream, butter, gold}, .edge = {1.1, plum}});
}

void pumpkins(const ShopProperties& room, double) {
  room.shadow(-0.4, 0.4, -0.36, 0.36);
  room.block({-0.4, 0.4, -0.36, 0.36, 0, 9, 0.04}, finish::wood);
  room.canvas.placed(room.at(0.06, -0.1, 9), 1, [&] { pumpkin(room.canvas, true); });
  room.canvas.placed(room.at(0.16, 0.28, 9), 0.5, [&] { pumpkin(room.canvas, false); });
}

void mapleTree(const ShopProperties& room, double) {
  room.roundShadow(22);
  room.tube(0, 0, 17, 0, 5, finish::wood);
  const Point foot = room.at(0, 0);
  room.canvas.placed(foot, 1, [&] {
    room.canvas.draw(
        path("M -5 -5 C -2 -18 -6 -28 -14 -42 L -7 -42 C -4 -36 -1 -33 1 -30 C 4 -34 8 -38 10 -44 L 16 -42 C "
             "12 -32 4 -24 5 -5 Z"),
        {.fill = {finish::wood.top, finish::darkWood.left}, .across = true, .edge = line});
    const Shape crown = joined({circle({-19, -52}, 16), circle({19, -53}, 16), circle({-9, -70}, 16),
                                circle({11, -71}, 15), circle({0, -50}, 15)});
    room.canvas.draw(crown, {.fill = {butter, gold, coral, Color{0xe2483a}}, .edge = line, .gloss = 3});
    for (const auto& [x, y] : {std::pair{-20.0, -54.0}, {-6.0, -72.0}, {10.0, -62.0}, {22.0, -52.0}, {-2.0, -48.0}})
      room.canvas.draw(star({x, y}, 5.5), {.fill = {cream, butter}, .edge = {0.9, chestnut}});
  });
  for (const auto& [a, b] : {std::pair{0.1, 0.24}, {-0.26, 0.06}})
    room.canvas.draw(star(room.at(a, b, 5), 5), {.fill = {gold, coral}, .edge = {1, plum}});
}

// Winter

void snowman(const ShopProperties& room, double) {
  room.roundShadow(26);
  room.tube(0, 0, 25, 0, 4, finish::snow);
  room.canvas.placed(room.at(0, 0, 4), 1, [&] {
    const std::vector<Color> snow{white, ice, Color{0xc9d6f5}};
    for (const double way : {-1.0, 1.0})
      room.canvas.draw(polygon({{way * 14, -26}, {way * 31, -38}}), {.edge = {1.7, chestnut}});
    room.canvas.draw(circle({0, -16}, 19), {.fill = snow, .edge = line, .gloss = 2});
    room.canvas.draw(circle({0, -46}, 15), {.fill = snow, .edge = line, .gloss = 2});
    room.canvas.draw(
        path("M -14 -37 C -6 -30 6 -30 14 -37 L 15 -31 C 8 -25 4 -25 2 -25 L 6 -12 L -1 -12 L -3 -25 C -8 -25 "
             "-12 -28 -15 -31 Z"),
        {.fill = {pink, rose}, .edge = line});
    for (const double x : {-5.5, 5.5}) room.canvas.draw(circle({x, -49}, 2), {.fill = {plum}});
    room.canvas.draw(polygon({{-1, -46}, {-1, -42}, {-11, -42}}), {.fill = {gold, amber}, .edge = {0.9, plum}});
    room.canvas.draw(box({-17, -62, 34, 5}, 2.5), {.fill = {violet, plum}, .edge = line});
    room.canvas.draw(box({-11, -80, 22, 19}, 3), {.fill = {lavender, violet}, .edge = line, .gloss = 1.5});
    room.canvas.draw(box({-11, -66, 22, 4}), {.fill = {butter, gold}});
  });
}

void fir(const ShopProperties& room, double) {
  room.roundShadow(24);
  room.tube(0, 0, 12, 0, 12, finish::cherry);
  room.canvas.placed(room.at(0, 0, 12), 1, [&] {
    const std::vector<Color> green{Color{0x8fe0a4}, Color{0x3fae84}, Color{0x23806e}};
    for (const auto& [y, half, height] : {std::tuple{0.0, 29.0, 36.0}, {-20.0, 23.0, 32.0}, {-39.0, 16.0, 28.0}}) {
      const std::string bottom = std::to_string(y), low = std::to_string(y + 7), top = std::to_string(y - height);
      const std::string h = std::to_string(half), third = std::to_string(half / 3);
      room.canvas.draw(path("M 0 " + top + " L " + h + " " + bottom + " C " + third + " " + low + " -" + third + " " +
                            low + " -" + h + " " + bottom + " Z"),
                       {.fill = green, .edge = line, .gloss = 1.5});
    }
    for (const auto& [x, y, color] : {std::tuple{-16.0, -4.0, coral},
                                      {2.0, -8.0, gold},
                                      {17.0, -5.0, lavender},
                                      {-9.0, -25.0, sky},
                                      {10.0, -27.0, pink},
                                      {0.0, -46.0, butter}})
      room.canvas.draw(circle({x, y}, 3.8),
                       {.fill = {color.mixed(white, 0.5), color}, .edge = {1.1, plum}, .gloss = 1});
    room.canvas.draw(star({0, -68}, 10), {.fill = {cream, butter, gold}, .edge = line, .shadow = {4, butter}});
  });
  for (const auto& [a, b, wrap] : {std::tuple{-0.24, 0.24, finish::candy}, {0.06, 0.34, finish::water}}) {
    room.block({a - 0.1, a + 0.1, b - 0.1, b + 0.1, 0, 12, 0.01}, wrap);
    room.ornament(ornament::bow, room.at(a, b, 15), 0.42);
  }
}

const Pictures seasons("Furniture",
                       thingsOfOneTile({{6301, flowerCart, 100},
                                        {6305, swing, 114},
                                        {6311, parasol, 108},
                                        {6315, sandCastle, 88},
                                        {6321, pumpkins, 74},
                                        {6325, mapleTree, 98},
                                        {6331, snowman, 96},
                                        {6335, fir, 104}}),
                       Home::server);

}  // namespace
