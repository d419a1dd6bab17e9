#include <cmath>
#include <numbers>

#include "content/draw/furniture/Series.h"
#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr Edge thin{1.2, plum};

void magazines(const ShopProperties& room, double) {
  room.shadow(-0.32, 0.32, -0.2, 0.24);
  room.board(Side::right, room.at(0, -0.12, 0), form::of(form::arch, 30, 50), 3, finish::wood);
  const auto row = [&](double b, double z, std::initializer_list<Color> covers) {
    double a = -0.2;
    for (const Color cover : covers) {
      const Point foot = room.at(a, b, z + 2);
      room.canvas.draw(ShopProperties::upright(Side::right, foot, box({-4.3, -19, 8.6, 19}, 1)),
                       {.fill = {cover.mixed(white, 0.5), cover}, .edge = thin});
      room.canvas.draw(ShopProperties::upright(Side::right, foot, box({-2.8, -17, 5.6, 2.4}, 0.6)),
                       {.fill = {white}});
      room.ornament(ornament::heart, Side::right, {foot.x, foot.y - 10}, 0.26);
      a += 0.2;
    }
    room.block({-0.33, 0.33, b, b + 0.1, z - 2, z + 5, 0.02}, finish::wood);
  };
  row(-0.08, 20, {lavender, mint, butter});
  row(0.1, 2, {sky, pink, peach});
}

void waterCooler(const ShopProperties& room, double) {
  room.shadow(-0.18, 0.18, -0.18, 0.18);
  room.block({-0.19, 0.19, -0.19, 0.19, 0, 40, 0.05}, finish::snow);
  room.canvas.draw(room.onRight(0.19, -0.13, 0.13, 20, 34),
                   {.fill = {finish::water.left, finish::water.top}, .edge = {0.9, plum}});
  for (const auto& [a, color] : {std::pair{-0.06, blue}, {0.06, coral}})
    room.canvas.draw(circle(room.at(a, 0.19, 31), 2.2), {.fill = {color}, .edge = {0.8, plum}});
  room.ornament(ornament::drop, Side::right, room.at(0, 0.19, 10), 0.5);
  room.tube(0, 0, 5, 40, 44, finish::snow);
  room.tube(0, 0, 12, 44, 66, finish::water);
  for (const auto& [x, z] : {std::pair{-5.0, 50.0}, {3.0, 56.0}, {-2.0, 61.0}}) {
    const Point at = room.at(0, 0, z);
    room.canvas.draw(circle({at.x + x, at.y + 4}, 1.8), {.fill = {white.faded(0.9)}});
  }
}

void coffeeMachine(const ShopProperties& room, double) {
  room.shadow(-0.34, 0.34, -0.3, 0.3);
  room.block({-0.36, 0.36, -0.3, 0.28, 0, 22, 0.05}, finish::darkWood);
  room.ornament(ornament::heart, Side::right, room.at(0, 0.28, 11), 0.55);
  room.block({-0.4, 0.4, -0.34, 0.32, 22, 26, 0.06}, finish::plain);
  room.block({-0.22, 0.3, -0.24, 0.08, 26, 58, 0.06}, finish::cherry);
  room.canvas.draw(room.onRight(0.08, -0.14, 0.22, 29, 45), {.fill = {umber, chestnut}, .edge = {1, plum}});
  room.canvas.draw(room.onRight(0.08, 0, 0.08, 40, 46), {.fill = {white, lilac}, .edge = {0.8, plum}});
  for (const auto& [a, color] : {std::pair{-0.08, mint}, {0.04, butter}, {0.16, white}})
    room.canvas.draw(circle(room.at(a, 0.08, 51), 1.8), {.fill = {color}, .edge = {0.7, plum}});
  for (const auto& [a, b] : {std::pair{0.04, 0.12}, {-0.3, 0.14}})
    room.canvas.placed(room.at(a, b, 27), 0.9, [&] {
      room.canvas.draw(circle({6, -5}, 2.4), {.edge = {1.3, plum}});
      room.canvas.draw(path("M -6 -9 L 6 -9 C 6 -3 4 0 2 0 L -2 0 C -4 0 -6 -3 -6 -9 Z"),
                       {.fill = {white, blush}, .edge = thin});
      room.canvas.draw(path("M -5 -9 C -3 -11 3 -11 5 -9 C 3 -7 -3 -7 -5 -9 Z"), {.fill = {chestnut}});
    });
}

void mannequin(const ShopProperties& room, double) {
  room.roundShadow(16);
  room.tube(0, 0, 12, 0, 3, finish::brass);
  room.tube(0, 0, 2, 3, 40, finish::brass);
  room.canvas.placed(room.at(0, 0, 44), 1, [&] {
    room.canvas.draw(
        path("M -3 -44 L 3 -44 C 3 -38 10 -38 12 -34 L 8 -24 L -8 -24 L -12 -34 C -10 -38 -3 -38 -3 -44 Z"),
        {.fill = {finish::plain.top, finish::plain.left}, .edge = {1.5, plum}});
    room.canvas.draw(path("M -7 -12 C -13 4 -22 18 -25 27 C -20 31 -16 26 -12 30 C -8 33 -4 28 0 32 C 4 28 8 33 12 "
                          "30 C 16 26 20 31 25 27 C 22 18 13 4 7 -12 Z"),
                     {.fill = {sky, blue, iris}, .edge = {1.5, plum}, .gloss = 1});
    for (const double x : {-9.0, 0.0, 9.0})
      room.canvas.draw(polygon({{x * 0.35, -6}, {x * 1.3, 27}}), {.edge = {0.6, white.faded(0.6)}});
    room.canvas.draw(path("M -10 -33 C -6 -27 -3 -29 0 -27 C 3 -29 6 -27 10 -33 C 11 -24 8 -20 7 -12 L -7 -12 C -8 "
                          "-20 -11 -24 -10 -33 Z"),
                     {.fill = {ice, sky, blue}, .edge = {1.5, plum}, .gloss = 1});
    room.canvas.placed({0, -11}, 0.6, [&] { ornament::bow(room.canvas); });
    room.canvas.draw(circle({0, -46}, 3.4), {.fill = {butter, gold}, .edge = thin});
  });
}

void piano(const ShopProperties& room, double) {
  const Finish& lacquer = finish::snow;
  room.shadow(-0.44, 0.44, -0.34, 0.3);
  room.block({-0.45, 0.45, -0.38, -0.08, 0, 46, 0.04}, lacquer);
  room.block({-0.48, 0.48, -0.41, -0.04, 46, 50, 0.06}, finish::brass);
  room.canvas.draw(ShopProperties::upright(Side::right, room.at(0, -0.08, 28), form::of(form::hearted, 34, 15)),
                   {.fill = {blush, white}, .edge = {1, gold}});
  for (const double a : {-0.22, 0.22}) room.ornament(ornament::rosebud, Side::right, room.at(a, -0.08, 34), 0.36);
  for (const double a : {0.4, -0.4}) room.tube(a, 0.14, 2, 0, 18, finish::brass);
  room.block({-0.45, 0.45, -0.08, 0.2, 17, 24, 0.03}, lacquer);
  const auto key = [&](double a, double width, double length, Color color) {
    room.canvas.draw(polygon({room.at(a, 0, 24), room.at(a + width, 0, 24), room.at(a + width, length, 24),
                              room.at(a, length, 24)}),
                     {.fill = {color}, .edge = {0.35, plum}});
  };
  for (int i = 0; i < 12; ++i) key(-0.42 + i * 0.07, 0.07, 0.16, white);
  for (int i = 0; i < 11; ++i)
    if (i % 7 != 2 && i % 7 != 6) key(-0.37 + i * 0.07, 0.035, 0.09, plum);
  room.canvas.draw(ShopProperties::upright(Side::right, room.at(0, -0.06, 29), box({-9, -13, 18, 12}, 1)),
                   {.fill = {white, cream}, .edge = thin});
  for (const double z : {33.0, 36.0, 39.0})
    room.canvas.draw(room.onRight(-0.06, -0.16, 0.16, z, z + 0.4), {.edge = {0.3, lavender}});
  room.ornament(product::vase, room.at(0.28, -0.2, 50), 1.1);
  room.ornament(product::vase, room.at(-0.3, -0.2, 50), 1.1);
}

void cushion(const ShopProperties& room, double) {
  room.roundShadow(25);
  const auto rim = [&](double size, double rise, const Style& style) {
    room.canvas.placed(room.at(0, 0, 8 + rise), size,
                       [&] { room.canvas.draw(path("M 0 15 C -40 -4 -24 -24 0 -9 C 24 -24 40 -4 0 15 Z"), style); });
  };
  rim(1.08, -3, {.fill = {white, blush}, .edge = {1.5, plum}});
  rim(0.96, 0, {.fill = {blush, pink, rose}, .edge = {1, plum}, .gloss = 3});
  room.ornament(ornament::bow, room.at(0, 0, 10), 0.5);
}

void aquarium(const ShopProperties& room, double t) {
  room.shadow(-0.42, 0.42, -0.26, 0.26);
  room.block({-0.42, 0.42, -0.25, 0.25, 0, 17, 0.04}, finish::candy);
  for (const double a : {-0.22, 0.0, 0.22}) room.ornament(ornament::shell, Side::right, room.at(a, 0.25, 9), 0.4);
  room.block({-0.4, 0.4, -0.22, 0.22, 17, 58, 0.04}, finish::water);
  room.block({-0.42, 0.42, -0.25, 0.25, 58, 62, 0.04}, finish::candy);
  room.canvas.inside(room.onRight(0.22, -0.38, 0.39, 17, 58), [&] {
    room.canvas.draw(room.onRight(0.22, -0.4, 0.4, 17, 22), {.fill = {butter, gold}});
    for (const auto& [a, height, color] :
         {std::tuple{0.28, 20.0, coral}, {0.2, 13.0, pink}, {-0.3, 17.0, teal}, {-0.22, 11.0, mint}})
      room.canvas.placed(room.at(a, 0.22, 19), height / 20, [&] {
        room.canvas.draw(path("M -2 0 C -4 -7 -8 -9 -7 -14 C -4 -13 -2 -10 -1 -8 C -2 -13 -1 -18 1 -20 C 4 -17 2 -11 "
                              "2 -7 C 4 -11 6 -12 8 -11 C 7 -6 3 -5 2 0 Z"),
                         {.fill = {color}, .edge = {1, plum}});
      });
    const double swim = std::sin(t * 2 * std::numbers::pi);
    room.ornament(ornament::fish, Side::right, room.at(-0.06 + 0.14 * swim, 0.22, 45), 0.62);
    room.ornament(ornament::fish, Side::right, room.at(0.08 - 0.14 * swim, 0.22, 32), 0.44);
    for (int i = 0; i < 4; ++i)
      room.canvas.draw(circle(room.at(-0.16 + i % 2 * 0.05, 0.22, 22 + std::fmod(t * 36 + i * 9, 36)), 1.8),
                       {.fill = {white.faded(0.7)}, .edge = {0.5, blue}});
  });
  room.canvas.draw(room.onRight(0.22, -0.34, -0.28, 24, 52), {.fill = {white.faded(0.5)}});
}

void fountain(const ShopProperties& room, double t) {
  room.shadow(-0.42, 0.42, -0.42, 0.42);
  room.tube(0, 0, 34, 0, 10, finish::snow);
  room.disc(0, 0, 10, 29, {.fill = {sky, ice}, .edge = {1, plum.faded(0.6)}});
  for (const double wave : {0.0, 0.5})
    room.disc(0, 0, 10, 8 + 20 * std::fmod(t + wave, 1.0),
              {.edge = {0.7, white.faded(0.9 - 0.8 * std::fmod(t + wave, 1.0))}});
  // The jets rise one after another.
  const auto jet = [&](double angle) {
    const double height = 22 + 12 * std::sin(2 * std::numbers::pi * t + 2 * angle);
    const Point foot = room.at(0, 0, 10);
    room.canvas.placed({foot.x + 23 * std::cos(angle), foot.y + 11.5 * std::sin(angle)}, 1, [&] {
      room.canvas.draw(
          form::of("M -0.7 0 C -0.5 -0.4 -1 -0.6 -1 -0.85 C -1 -1.05 1 -1.05 1 -0.85 C 1 -0.6 0.5 -0.4 0.7 0 Z", 6,
                   height),
          {.fill = {white, ice, sky}, .edge = {0.9, blue}});
      for (const double x : {-5.0, 5.0})
        room.canvas.draw(circle({x, 3 - height}, 1.5), {.fill = {white}, .edge = {0.7, blue}});
    });
  };
  const auto jets = [&](double from) {
    for (const double way : {0.15, 0.85, 0.5}) jet(from + way * std::numbers::pi);
  };
  jets(std::numbers::pi);
  room.tube(0, 0, 5, 10, 36, finish::snow);
  room.tube(0, 0, 16, 36, 41, finish::candy);
  room.disc(0, 0, 41, 12.5, {.fill = {sky, ice}, .edge = {0.8, plum.faded(0.6)}});
  room.ornament(ornament::heart, room.at(0, 0, 50), 0.9);
  jets(0);
}

void partition(const ShopProperties& room, const Series& series, double height) {
  room.shadow(-0.46, 0.46, -0.12, 0.12);
  room.board(Side::right, room.at(0, 0.05, 2), form::of(series.form, 41, height), 4, series.body);
  room.canvas.draw(ShopProperties::upright(Side::right, room.at(0, 0.05, 6), form::of(series.form, 33, height - 9)),
                   {.fill = {series.cloth.top, series.cloth.left}, .edge = {0.9, plum.faded(0.7)}});
  border(room, series, Side::right, room.at(0, 0.05, height * 0.45), 3, 10.5, 0.5);
  for (const double a : {0.42, -0.42}) room.block({a - 0.04, a + 0.04, -0.04, 0.13, 0, 4, 0.03}, series.trim);
}

/// A folding screen of three parts, with one painting across all of them.
void foldingScreen(const ShopProperties& room, double) {
  room.shadow(-0.46, 0.46, -0.16, 0.16);
  constexpr double width = 0.31, height = 76;
  for (int i = 2; i >= 0; --i) {
    const double a0 = -0.465 + i * width, a1 = a0 + width, b0 = i % 2 ? -0.05 : 0.05, b1 = -b0;
    const auto leaf = [&](double inset, double z0, double z1) {
      const double share = inset / width, from = b0 + (b1 - b0) * share, to = b1 - (b1 - b0) * share;
      return polygon({room.at(a0 + inset, from, z0), room.at(a1 - inset, to, z0), room.at(a1 - inset, to, z1),
                      room.at(a0 + inset, from, z1)});
    };
    room.canvas.draw(leaf(0, 2, height), {.fill = {finish::cherry.left, finish::cherry.right}, .edge = {1.6, plum}});
    room.canvas.draw(leaf(0.035, 7, height - 5), {.fill = {cream, i % 2 ? peach : butter}, .edge = {1, gold}});
  }
  const Point root = room.at(-0.36, 0, 18);
  room.canvas.placed(root, 1, [&] {
    room.canvas.draw(path("M 0 0 C 8 -16 18 -22 33 -44 C 20 -27 10 -20 0 0 Z M 13 -19 C 14 -26 12 -32 10 -36 C 15 "
                          "-31 16 -26 15 -21 Z"),
                     {.fill = {finish::darkWood.left}, .edge = {0.9, finish::darkWood.right}});
  });
  for (const auto& [x, y, size] : {std::tuple{10.0, -37.0, 0.5},
                                   {19.0, -28.0, 0.44},
                                   {32.0, -45.0, 0.55},
                                   {25.0, -22.0, 0.34},
                                   {3.0, -12.0, 0.4},
                                   {2.0, -27.0, 0.3}})
    room.ornament(ornament::blossom, {root.x + x, root.y + y}, size);
}

const Pictures comforts("Furniture",
                        thingsOfOneTile({{6003, magazines},
                                         {6005, waterCooler},
                                         {6009, coffeeMachine},
                                         {6013, mannequin, 110},
                                         {6015, piano},
                                         {6017, cushion},
                                         {6021, aquarium, 100, 4},
                                         {6023, fountain, 100, 6},
                                         {7001, in(series::oak, partition, 34)},
                                         {7003, in(series::meadow, partition, 46)},
                                         {7005, foldingScreen},
                                         {7007, in(series::hearts, partition, 44)}}),
                        Home::server);

}  // namespace
