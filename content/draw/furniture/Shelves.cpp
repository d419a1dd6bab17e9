#include "content/draw/furniture/Series.h"
#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr Ornament goods[] = {product::lotion, product::jar, product::perfume, product::polish, product::lipstick};

/// A cabinet with bottles and jars on shelves, which are open on its right side.
void cabinet(const ShopProperties& room, const Series& series, int shelves) {
  const double height = 12 + shelves * 22;
  room.shadow(-0.42, 0.42, -0.42, 0.12);
  room.block({-0.4, 0.4, -0.42, 0.08, 0, height, 0.04}, series.body);
  const double middle = -0.17;
  room.canvas.draw(
      ShopProperties::upright(Side::left, room.at(-0.4, middle, 8), form::of(series.form, 14, height - 16)),
      {.fill = {series.body.top, series.body.left}, .edge = {0.9, series.body.right}});
  room.ornament(series.motif, Side::left, room.at(-0.4, middle, height / 2), 0.5);
  for (int shelf = 0; shelf < shelves; ++shelf) {
    const double z = 7 + shelf * 22;
    room.canvas.draw(room.onRight(0.08, -0.34, 0.34, z, z + 18),
                     {.fill = {series.cloth.left, series.cloth.top}, .edge = {1, plum}});
    for (int i = 0; i < 3; ++i)
      room.ornament(goods[(shelf * 2 + i) % 5], Side::right, room.at(-0.22 + i * 0.22, 0.08, z + 1), 0.9);
  }
  room.block({-0.44, 0.44, -0.46, 0.12, height, height + 4, 0.06}, series.trim);
  room.ornament(series.crest, room.at(0, -0.12, height + 12), 1.1);
}

/// An awning with stripes and a scalloped edge.
void awning(const ShopProperties& room, const Finish& cloth) {
  constexpr int stripes = 6;
  constexpr double width = 0.94 / stripes, back = -0.32, front = 0.24, high = 92, low = 72;
  const auto stripe = [&](int i) {
    const double a = -0.47 + i * width;
    const Shape hem =
        ShopProperties::upright(Side::right, room.at(a, front, low), path("M 0 0 L 6.9 0 L 6.9 3 C 6.9 8 0 8 0 3 Z"));
    return joined({polygon({room.at(a, back, high), room.at(a + width, back, high), room.at(a + width, front, low),
                            room.at(a, front, low)}),
                   hem});
  };
  for (int i = 0; i < stripes; ++i) room.canvas.draw(stripe(i), {.edge = {1.6, plum}});
  for (int i = 0; i < stripes; ++i)
    room.canvas.draw(stripe(i), {.fill = i % 2 ? std::vector{white, white, blush}
                                               : std::vector{cloth.top, cloth.left, cloth.left}});
}

void stand(const ShopProperties& room, const Series& series) {
  room.shadow(-0.42, 0.42, -0.3, 0.32);
  for (const double a : {0.38, -0.38}) room.tube(a, -0.24, 2.2, 0, 84, series.trim);
  room.block({-0.4, 0.4, -0.26, 0.26, 0, 22, 0.05}, series.body);
  border(room, series, Side::right, room.at(0, 0.26, 11), 3, 11, 0.42);
  border(room, series, Side::left, room.at(-0.4, 0, 11), 1, 0, 0.5);
  room.block({-0.44, 0.44, -0.3, 0.3, 22, 26, 0.06}, series.trim);
  for (int i = 0; i < 4; ++i) room.ornament(goods[i], room.at(0.3 - i * 0.2, 0.02 + i % 2 * 0.12, 26), 1.05);
  awning(room, series.cloth);
  room.ornament(series.crest, room.at(0, -0.2, 94), 1);
}

using namespace series;

const Pictures shelves("Furniture",
                       thingsOfOneTile({{12007, in(cottage, cabinet, 2), 110},
                                        {12010, in(oak, cabinet, 3), 116},
                                        {12013, in(crystal, cabinet, 3), 124},
                                        {12016, in(treasure, cabinet, 3), 124},
                                        {16001, in(market, stand), 118},
                                        {16004, in(boutique, stand), 118},
                                        {16007, in(jewel, stand), 122}}),
                       Home::server);

}  // namespace
