#include <cmath>

#include "content/draw/furniture/Series.h"
#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

/// A swivel chair, with its back towards the clerk.
void turningChair(const ShopProperties& room, const Series& series) {
  room.shadow(-0.22, 0.22, -0.22, 0.22);
  carpet(room, series, 25);
  room.tube(0, 0, 13, 0, 3, series.trim);
  room.tube(0, 0, 3.5, 3, 11, series.trim);
  room.block({-0.16, 0.2, -0.3, -0.23, 19, 23, 0.03}, series.trim);
  room.tube(0.02, 0, 15, 10, 18, series.cloth);
  room.block({-0.16, 0.2, 0.23, 0.3, 19, 23, 0.03}, series.trim);
  room.board(Side::left, room.at(-0.24, 0, 12), form::of(series.form, 21, 21), 4, series.cloth);
  room.ornament(series.motif, Side::left, room.at(-0.24, 0, 23), 0.5);
}

/// A place for haircuts: a chair, and on the next tile a table with a mirror.
void cutStation(const ShopProperties& room, const Series& series) {
  room.shadow(0.95, 1.3, -0.38, 0.38);
  room.block({0.98, 1.28, -0.38, 0.38, 0, 25, 0.04}, series.body);
  for (const double b : {-0.18, 0.18}) {
    room.canvas.draw(room.onLeft(0.98, b - 0.15, b + 0.15, 4, 21),
                     {.fill = {series.body.top, series.body.left}, .edge = {0.8, series.body.right}});
    room.ornament(series.motif == ornament::none ? ornament::button : series.motif, Side::left, room.at(0.98, b, 13),
                  0.4);
  }
  room.block({0.95, 1.3, -0.42, 0.42, 25, 28, 0.05}, series.trim);
  mirror(room, series, Side::left, room.at(1.18, 0, 28), 31, 52);
  room.ornament(product::lotion, room.at(1.03, -0.26, 28));
  room.ornament(product::brushes, room.at(1.03, 0.26, 28));
  turningChair(room, series);
}

/// A chair to lie on while the hair is washed. The feet are at the near end, and the basin is at the far end.
void shampooChair(const ShopProperties& room, const Series& series) {
  room.shadow(-0.3, 1.3, -0.25, 0.25);
  room.block({0.84, 1.22, -0.28, 0.28, 0, 20, 0.08}, series.body);
  room.board(Side::left, room.at(1.28, 0, 20), form::of(series.form, 26, 20), 3, series.cloth);
  room.ornament(series.crest, room.at(1.28, 0, 39), 1);
  room.block({0.78, 1.28, -0.33, 0.33, 20, 27, 0.16}, finish::snow);
  room.disc(1.03, 0, 27, 14, {.fill = {blue, sky}, .edge = {1, plum.faded(0.6)}});
  room.disc(1.03, 0.02, 25.5, 11, {.fill = {sky, ice}});
  room.tube(1.2, -0.12, 1.6, 27, 36, series.trim);
  room.block({0.08, 0.7, -0.12, 0.12, 0, 12, 0.05}, series.body);
  room.block({-0.3, 0.76, -0.22, 0.22, 12, 19, 0.1}, series.cloth);
  border(room, series, Side::right, room.at(0.23, 0.22, 15), 4, 10, 0.26);
}

/// A chair for perms. Its hood hangs from a pole behind the chair.
void permChair(const ShopProperties& room, const Series& series) {
  room.shadow(-0.25, 0.25, -0.3, 0.25);
  carpet(room, series, 27);
  room.tube(0, -0.36, 2.5, 0, 84, series.trim);
  room.tube(0, 0, 11, 0, 3, series.trim);
  room.board(Side::right, room.at(0, -0.18, 8), form::of(series.form, 20, 30), 4, series.cloth);
  room.ornament(series.motif, Side::right, room.at(0, -0.18, 29), 0.5);
  room.block({-0.2, 0.2, -0.2, 0.2, 8, 17, 0.08}, series.cloth);
  border(room, series, Side::right, room.at(0, 0.2, 12), 2, 9, 0.28);
  const Point head = room.at(0, -0.22, 82);
  room.canvas.placed(head, 1, [&] {
    const Finish& hood = series.body;
    room.canvas.draw(path("M -24 10 C -26 -27 26 -27 24 10 Z"),
                     {.fill = {hood.top, hood.left, hood.right}, .edge = {1.6, plum}, .gloss = 3});
    room.canvas.draw(
        path("M -26 8 C -10 14 10 14 26 8 C 27 10 27 13 25 15 C 10 21 -10 21 -25 15 C -27 13 -27 10 -26 8 Z"),
        {.fill = {series.trim.top, series.trim.left}, .edge = {1.4, plum}});
  });
  for (const auto& [x, y] : {std::pair{-13.0, 0.0}, {0.0, -2.0}, {13.0, 0.0}})
    room.ornament(series.motif, {head.x + x, head.y + y}, 0.5);
  room.ornament(series.crest, {head.x, head.y - 21}, 1.1);
}

/// A dressing table with light bulbs around the mirror, and a stool in front of it.
void dresser(const ShopProperties& room, const Series& series) {
  room.shadow(-0.42, 0.44, -0.46, -0.2);
  room.roundShadow(15);
  room.block({-0.42, 0.42, -0.46, -0.24, 0, 24, 0.04}, series.body);
  border(room, series, Side::right, room.at(0, -0.24, 13), 3, 11);
  room.block({-0.45, 0.45, -0.48, -0.2, 24, 27, 0.05}, series.trim);
  mirror(room, series, Side::right, room.at(0, -0.38, 27), 32, 57);
  for (const double x : {-14.0, 14.0})
    for (const double z : {33.0, 44.0, 55.0, 66.0})
      room.canvas.draw(circle(room.at(x / 44, -0.38, z), 2.4),
                       {.fill = {white, butter}, .edge = {0.8, plum}, .shadow = {3, butter}});
  room.ornament(product::lipstick, room.at(-0.32, -0.28, 27), 0.9);
  room.ornament(product::perfume, room.at(0.3, -0.28, 27), 0.9);
  room.tube(0, 0, 9, 0, 11, series.trim);
  room.tube(0, 0, 11, 11, 17, series.cloth);
}

void sofa(const ShopProperties& room, const Series& series) {
  const Finish& side = series.body;
  room.shadow(-0.45, 0.45, -0.4, 0.35);
  for (const auto& [a, b] : {std::pair{0.36, 0.24}, {-0.36, -0.3}, {-0.36, 0.24}})
    room.tube(a, b, 2.4, 0, 5, series.trim);
  room.board(Side::right, room.at(0, -0.26, 4), form::of(series.form, 39, 37), 7, series.cloth);
  if (series.crest == ornament::none) border(room, series, Side::right, room.at(0, -0.26, 29), 3, 11, 0.45);
  room.ornament(series.crest, Side::right, room.at(0, -0.26, 29), 0.8);
  room.block({0.34, 0.45, -0.3, 0.3, 4, 26, 0.05}, side);
  room.block({0, 0.34, -0.26, 0.32, 4, 17, 0.05}, series.cloth);
  room.block({-0.34, 0, -0.26, 0.32, 4, 17, 0.05}, series.cloth);
  border(room, series, Side::right, room.at(0, 0.32, 9), 4, 7.5, 0.26);
  room.block({-0.45, -0.34, -0.3, 0.3, 4, 26, 0.05}, side);
  border(room, series, Side::left, room.at(-0.45, 0, 14), 3, 7.5, 0.26);
}

void footBath(const ShopProperties& room, const Series& series) {
  room.shadow(-0.3, 0.3, -0.35, 0.2);
  carpet(room, series, 31);
  room.board(Side::right, room.at(0, -0.22, 2), form::of(series.form, 28, 50), 5, series.body);
  room.canvas.draw(ShopProperties::upright(Side::right, room.at(0, -0.22, 16), form::of(series.form, 20, 32)),
                   {.fill = {series.cloth.top, series.cloth.left}, .edge = {1, plum.faded(0.7)}});
  room.ornament(series.crest, Side::right, room.at(0, -0.22, 53), 0.8);
  room.block({0.2, 0.3, -0.24, 0.16, 0, 25, 0.05}, series.body);
  room.block({-0.2, 0.2, -0.22, 0.16, 0, 17, 0.05}, series.cloth);
  room.block({-0.3, -0.2, -0.24, 0.16, 0, 25, 0.05}, series.body);
  border(room, series, Side::left, room.at(-0.3, -0.04, 13), 1, 0, 0.45);
  room.tube(0, 0.34, 14, 0, 9, finish::wood);
  room.tube(0, 0.34, 15, 7, 10, series.trim);
  room.disc(0, 0.34, 10, 11.5, {.fill = {sky, ice}, .edge = {0.8, plum.faded(0.6)}});
  for (const auto& [a, b] : {std::pair{0.1, 0.3}, {-0.06, 0.42}, {-0.08, 0.26}})
    room.ornament(series.motif, room.at(a, b, 10), 0.28);
}

/// A tanning booth, which glows while somebody is in it.
void tanningBooth(const ShopProperties& room, double t) {
  const Finish& shell = finish::candy;
  const double glow = t == 0 ? 0.25 : 0.9 - 0.5 * std::abs(t - 0.5);
  room.shadow(-0.35, 0.35, -0.35, 0.35);
  room.tube(0, 0, 28, 0, 5, finish::brass);
  room.tube(0, 0, 26, 5, 9, shell);
  const Point low = room.at(0, 0, 8), high = room.at(0, 0, 97);
  room.canvas.draw(box({low.x - 25, high.y, 50, low.y - high.y}, 12),
                   {.fill = {butter.faded(glow), gold.faded(glow * 0.8)}, .edge = {1.6, plum.faded(0.7)}});
  for (const double x : {-18.0, -6.0, 6.0, 18.0})
    room.canvas.draw(box({low.x + x - 2, high.y + 8, 4, low.y - high.y - 14}, 2),
                     {.fill = {white.faded(0.4 + glow / 2), butter.faded(0.4 + glow / 2)}});
  room.tube(0, 0, 27, 92, 104, shell);
  room.ornament(ornament::henna, room.at(0, 0, 86), 1);
}

/// A table for nail care. The customer sits at the far end, and the clerk at the near end.
void nailTable(const ShopProperties& room, const Series& series) {
  room.shadow(0.4, 0.64, -0.42, 0.44);
  for (const double a : {-0.05, 1.0}) room.roundShadow(13, a);
  room.tube(1, 0, 8, 0, 11, series.trim);
  room.tube(1, 0, 11, 11, 17, series.cloth);
  room.block({0.4, 0.6, -0.42, 0.42, 0, 21, 0.05}, series.body);
  border(room, series, Side::left, room.at(0.4, 0, 11), 3, 11, 0.5);
  room.block({0.34, 0.66, -0.48, 0.48, 21, 25, 0.08}, series.trim);
  room.block({0.44, 0.56, -0.1, 0.12, 25, 28, 0.06}, series.cloth);
  for (const auto& [b, item] : {std::pair<double, Ornament>{-0.36, product::polish},
                                {-0.22, product::jar},
                                {0.24, product::polish},
                                {0.37, product::lotion}})
    room.ornament(item, room.at(0.5, b, 25), 0.85);
  room.tube(-0.05, 0, 8, 0, 9, series.trim);
  room.tube(-0.05, 0, 11, 9, 15, series.cloth);
}

void bed(const ShopProperties& room, const Series& series) {
  room.shadow(-0.4, 1.4, -0.3, 0.3);
  room.board(Side::left, room.at(1.44, 0, 8), form::of(series.form, 26, 26), 3, series.trim);
  room.ornament(series.crest, Side::left, room.at(1.44, 0, 33), 0.9);
  for (const auto& [a, b] : {std::pair{1.34, 0.22}, {-0.32, -0.22}, {-0.32, 0.22}})
    room.tube(a, b, 2.4, 0, 12, series.trim);
  room.block({-0.4, 1.42, -0.28, 0.28, 9, 15, 0.05}, series.body);
  room.block({-0.39, 1.41, -0.27, 0.27, 15, 20, 0.1}, series.cloth);
  border(room, series, Side::right, room.at(0.5, 0.28, 14), 6, 12, 0.36);
  room.block({1.1, 1.36, -0.2, 0.2, 20, 24, 0.1}, finish::snow);
}

/// An outdoor bath between stones, with its own spring.
void spa(const ShopProperties& room, double) {
  constexpr Finish stone{0xe4dcf2, 0xc4b8dc, 0x9c8cba};
  room.shadow(-0.45, 1.45, -0.42, 0.42);
  room.block({-0.46, 1.46, -0.44, 0.44, 0, 18, 0.14}, finish::wood);
  const auto water = [&](double inset, const Style& style) {
    room.canvas.draw(polygon({room.at(-0.4 + inset, -0.38 + inset, 17), room.at(-0.4 + inset, 0.38 - inset, 17),
                              room.at(1.4 - inset, 0.38 - inset, 17), room.at(1.4 - inset, -0.38 + inset, 17)}),
                     style);
  };
  water(0.04, {.fill = {sky, ice}, .edge = {1.2, finish::wood.right}});
  for (const auto& [a, b] : {std::pair{0.9, -0.1}, {1.1, 0.18}, {0.5, 0.2}}) {
    room.disc(a, b, 17, 8, {.edge = {0.8, white.faded(0.9)}});
    room.disc(a, b, 17, 4, {.edge = {0.6, white.faded(0.9)}});
  }
  for (const auto& [a, b, size] :
       {std::tuple{1.4, -0.36, 13.0}, {1.08, -0.42, 9.0}, {1.42, -0.06, 9.0}, {0.82, -0.42, 7.0}, {1.42, 0.2, 7.0}})
    room.canvas.placed(room.at(a, b, 16), size / 10, [&] {
      room.canvas.draw(path("M -10 2 C -11 -8 -3 -12 3 -10 C 10 -9 12 -2 10 2 C 6 6 -6 6 -10 2 Z"),
                       {.fill = {stone.top, stone.left, stone.right}, .edge = {1.3, plum}, .gloss = 1.5});
    });
  const Point spring = room.at(1.42, -0.1, 30);
  room.canvas.placed(spring, 1, [&] {
    room.canvas.draw(path("M -9 5 C -13 8 -13 13 -13 21 L -8 21 C -8 14 -7 11 -5 8 Z"),
                     {.fill = {white, ice, sky}, .edge = {0.8, blue}});
    room.canvas.draw(path("M 16 -13 L 18 -7 L -8 8 L -11 2 Z"),
                     {.fill = {Color(0xdff2a0), Color(0x84b24e)}, .edge = {1.3, plum}});
  });
  room.ornament(ornament::blossom, room.at(0.95, -0.42, 24), 0.6);
}

using namespace series;

const Pictures twoTiles("Furniture",
                        thingsOfTwoTiles({{9006, in(basic, cutStation)},
                                          {9010, in(red, cutStation)},
                                          {9014, in(princess, cutStation), 112},
                                          {9018, in(royal, cutStation), 116},
                                          {9022, in(dream, cutStation), 116},
                                          {10006, in(basic, shampooChair)},
                                          {10010, in(series::sky, shampooChair)},
                                          {10014, in(sea, shampooChair)},
                                          {10018, in(dream, shampooChair)},
                                          {14001, in(basic, nailTable)},
                                          {14005, in(jewel, nailTable)},
                                          {14009, in(dream, nailTable)},
                                          {17001, in(linen, bed)},
                                          {17005, in(clouds, bed)},
                                          {17009, in(dream, bed)},
                                          {18201, spa},
                                          {18301, in(orient, bed)},
                                          {18305, in(dreamOrient, bed)}}),
                        Home::server);

const Pictures oneTile("Furniture",
                       thingsOfOneTile({{11001, in(enamel, permChair), 110},
                                        {11004, in(bud, permChair), 122},
                                        {11007, in(space, permChair), 124},
                                        {11010, in(dream, permChair), 130},
                                        {13001, in(pastel, dresser)},
                                        {13004, in(stage, dresser), 112},
                                        {13007, in(dream, dresser), 112},
                                        {15003, in(basic, sofa)},
                                        {15006, in(pastel, sofa)},
                                        {15009, in(hearts, sofa)},
                                        {15012, in(club, sofa)},
                                        {15015, in(palace, sofa)},
                                        {15018, in(dream, sofa)},
                                        {18001, tanningBooth, 120, 5, true},
                                        {18101, in(bud, footBath)},
                                        {18104, in(palace, footBath)}}),
                       Home::server);

}  // namespace
