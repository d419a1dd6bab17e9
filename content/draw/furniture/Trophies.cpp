#include "content/draw/furniture/Ornaments.h"
#include "content/draw/furniture/Things.h"
#include "content/draw/furniture/Toys.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr Edge line{1.5, plum};

/// A pedestal for things that the player has won instead of bought.
void pedestal(const ShopProperties& room, const Finish& stone) {
  room.shadow(-0.32, 0.32, -0.32, 0.32);
  room.block({-0.32, 0.32, -0.32, 0.32, 0, 8, 0.05}, stone);
  room.block({-0.27, 0.27, -0.27, 0.27, 8, 13, 0.05}, finish::brass);
  room.ornament(ornament::star, Side::right, room.at(0, 0.32, 4), 0.32);
  room.ornament(ornament::star, Side::left, room.at(-0.32, 0, 4), 0.32);
}

void graduate(const ShopProperties& room, double) {
  pedestal(room, finish::snow);
  room.canvas.placed(room.at(0, 0.06, 11), 0.72, [&] {
    teddy(room.canvas);
    room.canvas.draw(path("M -12 -58 L 12 -58 L 11 -67 L -11 -67 Z"),
                     {.fill = {finish::night.left, finish::night.right}, .edge = line});
    room.canvas.draw(polygon({{-24, -68}, {0, -77}, {24, -68}, {0, -59}}),
                     {.fill = {finish::night.top, finish::night.left}, .edge = line});
    room.canvas.draw(polygon({{0, -68}, {19, -65}, {19, -54}}), {.edge = {0.8, gold}});
    room.canvas.draw(circle({19, -53}, 3), {.fill = {butter, gold}, .edge = {1, plum}});
  });
}

void pancakes(const ShopProperties& room, double) {
  constexpr Finish cake{0xffdc9c, 0xf0b060, 0xd08a48};
  pedestal(room, finish::snow);
  room.tube(0, 0, 23, 13, 15, finish::snow);
  for (int i = 0; i < 5; ++i) room.tube(i % 2 * 0.03 - 0.015, 0, 18 - i * 0.6, 15 + i * 6, 20.5 + i * 6, cake);
  const Point top = room.at(0, 0, 45);
  room.canvas.placed(top, 1, [&] {
    room.canvas.draw(path("M -13 0 C -10 -7 10 -7 13 0 C 14 4 13 12 10 12 C 8 12 8 7 5 7 C 2 7 4 18 0 18 C -4 18 -2 "
                          "7 -5 7 C -8 7 -8 11 -10 10 C -13 9 -14 4 -13 0 Z"),
                     {.fill = {gold, amber, Color(0xc9702e)}, .edge = {1.1, plum}, .gloss = 1.2});
  });
  room.block({-0.1, 0.08, -0.1, 0.08, 45, 50, 0.03}, {0xfff8c8, 0xffe88a, 0xffcf50});
  room.ornament(ornament::heart, {top.x + 7, top.y - 3}, 0.5);
}

void redCarpet(const ShopProperties& room, double) {
  room.shadow(-0.46, 0.46, -0.3, 0.3);
  room.block({-0.47, 0.47, -0.3, 0.3, 0, 3, 0.02}, finish::cherry);
  for (const double b : {-0.25, 0.21}) room.inlay({-0.47, 0.47, b, b + 0.04, 2.5, 3.2, 0}, finish::brass);
  const auto post = [&](double a) {
    room.tube(a, 0, 9, 3, 6, finish::brass);
    room.tube(a, 0, 2.6, 6, 46, finish::brass);
    room.canvas.draw(circle(room.at(a, 0, 50), 5), {.fill = {white, butter, gold}, .edge = line});
  };
  post(0.32);
  const Point left = room.at(-0.32, 0, 42), right = room.at(0.32, 0, 42), low = room.at(0, 0, 20);
  const Shape rope = [=](cairo_t* cairo) {
    cairo_move_to(cairo, left.x, left.y);
    cairo_curve_to(cairo, low.x - 8, low.y + 6, low.x + 6, low.y - 1, right.x, right.y);
    cairo_curve_to(cairo, low.x + 6, low.y - 1, low.x - 8, low.y + 6, left.x, left.y);
  };
  room.canvas.draw(rope, {.edge = {3.6, plum}});
  room.canvas.draw(rope, {.edge = {2.2, rose}});
  post(-0.32);
}

void glass(const ShopProperties& room, Point foot) {
  room.canvas.placed(foot, 1, [&] {
    room.canvas.draw(path("M -1 -6 L 1 -6 L 1 -1 L 4 0 L -4 0 L -1 -1 Z"), {.fill = {white, ice}, .edge = {1, plum}});
    room.canvas.draw(path("M -7 -15 L 7 -15 C 7 -8 4 -5 0 -5 C -4 -5 -7 -8 -7 -15 Z"),
                     {.fill = {white, ice}, .edge = {1.2, plum}});
    room.canvas.draw(path("M -6 -13 L 6 -13 C 5 -8 3 -6 0 -6 C -3 -6 -5 -8 -6 -13 Z"), {.fill = {butter, gold}});
    room.canvas.draw(circle({-2, -10}, 0.9), {.fill = {white}});
  });
}

void champagne(const ShopProperties& room, double) {
  pedestal(room, finish::snow);
  const Point foot = room.at(0, 0.04, 13);
  for (int row = 0; row < 3; ++row)
    for (int i = 0; i < 3 - row; ++i) glass(room, {foot.x + (i - (2 - row) / 2.0) * 14, foot.y + 4 - row * 15.5});
  for (const auto& [x, y] : {std::pair{-20.0, -42.0}, {19.0, -50.0}})
    room.canvas.draw(sparkle({foot.x + x, foot.y + y}, 6), {.fill = {white, butter}, .edge = {0.8, gold}});
}

void crystals(const ShopProperties& room, double) {
  pedestal(room, finish::grape);
  const Point foot = room.at(0, 0.06, 12);
  for (const auto& [x, width, height, degrees] : {std::tuple{-5.0, 8.0, 34.0, -24.0},
                                                  {6.0, 8.0, 30.0, 26.0},
                                                  {0.0, 10.0, 48.0, 2.0},
                                                  {-8.0, 6.0, 20.0, -42.0},
                                                  {8.0, 6.5, 20.0, 44.0},
                                                  {3.0, 6.0, 22.0, 12.0}})
    room.canvas.placed({foot.x + x, foot.y}, 1, [&] {
      const auto facet = [&](double from, double to, const Style& style) {
        room.canvas.draw(turned(polygon({{from * width, 0},
                                         {from * width, 8 - height},
                                         {0, -height},
                                         {to * width, 8 - height},
                                         {to * width, 0}}),
                                {0, 0}, degrees),
                         style);
      };
      facet(-1, 1, {.fill = {lilac, lavender, violet}, .edge = line});
      facet(-1, -0.3, {.fill = {white, lilac, lavender}});
    });
  room.canvas.draw(sparkle({foot.x + 14, foot.y - 44}, 7), {.fill = {white}, .edge = {0.7, lavender}});
}

/// Large jars for soy sauce and pastes, as they stand behind an old house.
void earthenJars(const ShopProperties& room, double) {
  room.shadow(-0.42, 0.42, -0.42, 0.42);
  room.block({-0.43, 0.43, -0.43, 0.43, 0, 9, 0.1}, finish::snow);
  for (const auto& [a, b, size] : {std::tuple{0.2, -0.14, 1.15}, {-0.2, -0.12, 0.85}, {0.1, 0.24, 0.72}})
    room.canvas.placed(room.at(a, b, 7), size, [&] {
      room.canvas.draw(
          path("M -10 0 C -20 -10 -20 -28 -9 -33 L 9 -33 C 20 -28 20 -10 10 0 C 6 3 -6 3 -10 0 Z"),
          {.fill = {finish::wood.left, finish::leather.left, finish::leather.right}, .across = true, .edge = line});
      room.canvas.draw(path("M -15 -22 C -8 -17 8 -17 15 -22"), {.edge = {0.8, finish::wood.top.faded(0.8)}});
      room.canvas.draw(path("M -12 -33 C -12 -39 12 -39 12 -33 C 12 -29 -12 -29 -12 -33 Z"),
                       {.fill = {finish::wood.top, finish::leather.left}, .edge = line});
      room.canvas.draw(box({-3, -41, 6, 4}, 2),
                       {.fill = {finish::wood.top, finish::leather.left}, .edge = {1.2, plum}});
    });
}

void legendaryComb(const ShopProperties& room, double) {
  pedestal(room, finish::night);
  const Point foot = room.at(0, 0, 13);
  room.canvas.placed(foot, 1, [&] {
    for (const double turn : {0.0, 45.0, 90.0, 135.0, 180.0, 225.0, 270.0, 315.0})
      room.canvas.draw(turned(polygon({{0, -34}, {-4, -66}, {4, -66}}), {0, -34}, turn),
                       {.fill = {butter.faded(0.35)}});
    for (int i = 0; i < 5; ++i)
      room.canvas.draw(box({-17.5 + i * 7.8, -34, 4, 32}, 2), {.fill = {butter, gold, amber}, .edge = line});
    room.canvas.draw(path("M -19 -28 C -21 -46 -10 -52 0 -52 C 10 -52 21 -46 19 -28 Z"),
                     {.fill = {cream, butter, gold}, .edge = line, .gloss = 2});
    room.canvas.placed({0, -39}, 0.75, [&] { ornament::gem(room.canvas); });
    for (const double x : {-13.0, 13.0})
      room.canvas.draw(circle({x, -35}, 2), {.fill = {white, pink}, .edge = {0.8, plum}});
  });
}

const Pictures trophies("Furniture",
                        thingsOfOneTile({{6106, graduate, 76},
                                         {6109, pancakes, 76},
                                         {6112, redCarpet, 78},
                                         {6115, champagne, 78},
                                         {6127, crystals, 74},
                                         {6130, earthenJars, 80},
                                         {6133, legendaryComb, 86}}),
                        Home::server);

}  // namespace
