#include "content/draw/street/Greens.h"
#include "content/draw/street/Street.h"

using namespace palette;
using namespace shapes;
using namespace town;

namespace {

constexpr Finish stone{0xfffafd, 0xf3e4f2, 0xdcc8e6};
constexpr Color deep{0x86c4f6}, shallow{0xc4ecff};

void bench(const ShopProperties& room) {
  room.shadow(-0.4, 0.4, -0.16, 0.24);
  for (const double a : {0.3, -0.36}) room.block({a, a + 0.06, -0.14, 0.2, 0, 14}, stone);
  for (const double z : {19.0, 26.0}) room.block({-0.42, 0.42, -0.2, -0.15, z, z + 5}, finish::wood);
  for (const double b : {-0.12, 0.0, 0.12}) room.block({-0.42, 0.42, b, b + 0.09, 14, 17}, finish::wood);
}

constexpr struct {
  double a, b;
  Color color;
} flowers[] = {{0.42, -0.2, pink},   {0.12, -0.24, white},   {-0.2, -0.2, pink},   {0.28, 0.0, white},
               {-0.04, -0.02, rose}, {-0.38, 0.0, lavender}, {0.4, 0.2, lavender}, {0.1, 0.2, pink},
               {-0.2, 0.2, white},   {-0.46, 0.22, pink}};

/// The part of a flower bed between `a0` and `a1`. It has no outline at its ends, so that several parts look like one
/// bed.
void flowerBed(const ShopProperties& room, double a0, double a1) {
  constexpr double side = 0.4, z = 8;
  room.canvas.draw(
      polygon({room.at(a0, side + 0.12), room.at(a1, side + 0.12), room.at(a1, side), room.at(a0, side)}),
      {.fill = {violet.faded(0.14)}});
  room.inlay({a0, a1, -side, side, 0, z}, stone);
  room.canvas.draw(polygon({room.at(a0, -side, z), room.at(a1, -side, z)}), {.edge = {0.7, ink}});
  room.canvas.draw(polygon({room.at(a0, side), room.at(a1, side)}), {.edge = {0.7, plum}});
  room.canvas.draw(polygon({room.at(a0, 0.3 - side, z), room.at(a1, 0.3 - side, z), room.at(a1, side - 0.07, z),
                            room.at(a0, side - 0.07, z)}),
                   {.fill = {Color(0x8fdcc0)}});
  room.canvas.draw(polygon({room.at(a0, 0.08 - side, z), room.at(a1, 0.08 - side, z), room.at(a1, side - 0.08, z),
                            room.at(a0, side - 0.08, z)}),
                   {.fill = {Color(0xa8e8cd), Color(0x6fcdb0)}});
  for (const auto& [a, b, color] : flowers) {
    if (a < a0 + 0.05 || a > a1 - 0.05) continue;
    const Point at = room.at(a, b, z + 6);
    room.canvas.draw(circle(at, 5.6), {.fill = {color}, .edge = {0.7, ink.faded(0.7)}});
    room.canvas.draw(circle({at.x - 0.8, at.y - 1.2}, 3), {.fill = {white.faded(0.5)}});
    room.canvas.draw(circle(at, 1.7), {.fill = {gold}});
  }
}

void bedEnd(const ShopProperties& room, bool isFar) {
  const double a0 = isFar ? -0.5 : -0.4, a1 = isFar ? 0.4 : 0.5;
  flowerBed(room, a0, a1);
  room.canvas.draw(polygon({room.at(isFar ? a1 : a0, -0.4, 8), room.at(isFar ? a1 : a0, 0.4, 8)}),
                   {.edge = {0.7, plum}});
  if (isFar) greenTree(ShopProperties(room.canvas, room.at(0.05, 0, 8)), 52);
}

void water(Canvas& canvas, Point from, double reach, double rise, double fall) {
  canvas.draw(
      [=](cairo_t* cairo) {
        cairo_move_to(cairo, from.x, from.y);
        cairo_curve_to(cairo, from.x + reach * 0.3, from.y - rise, from.x + reach * 0.9, from.y - rise,
                       from.x + reach, from.y + fall);
        cairo_curve_to(cairo, from.x + reach * 0.9, from.y - rise, from.x + reach * 0.3, from.y - rise, from.x,
                       from.y);
      },
      {.edge = {1.3, white.faded(0.85)}});
}

void fountain(const ShopProperties& tile) {
  // A little further back, otherwise the basin would reach below the picture.
  const ShopProperties room(tile.canvas, tile.at(0, 0, 7));
  roundShadow(room, 55);
  room.tube(0, 0, 51, 0, 13, stone);
  room.disc(0, 0, 13, 44, {.fill = {deep, shallow}, .edge = {0.8, ink}});
  for (const double radius : {36.0, 25.0}) room.disc(0, 0, 13, radius, {.edge = {0.7, white.faded(0.6)}});
  room.tube(0, 0, 8, 13, 42, stone);
  room.tube(0, 0, 25, 42, 48, stone);
  room.disc(0, 0, 48, 21, {.fill = {deep, shallow}});
  room.tube(0, 0, 4, 48, 62, stone);
  const Point top = room.at(0, 0, 63), rim = room.at(0, 0, 46);
  for (const double side : {-1.0, 1.0}) {
    water(room.canvas, top, side * 9, 14, 16);
    water(room.canvas, top, side * 17, 17, 18);
    water(room.canvas, {rim.x + side * 22, rim.y}, side * 13, 5, 32);
    water(room.canvas, {rim.x + side * 12, rim.y + 8}, side * 8, 4, 33);
  }
  for (const auto& [x, y] : {std::pair{-34.0, 4.0}, {-20.0, 13.0}, {20.0, 13.0}, {35.0, 4.0}})
    room.canvas.draw(circle({rim.x + x, rim.y + 30 + y}, 2.4), {.fill = {white.faded(0.85)}});
  room.canvas.draw(sparkle({top.x, top.y - 12}, 8), {.fill = {white}});
}

/// The letters on the lawn along the lower sides of the shop. They say "We will soon be larger."
constexpr const char* letters[] = {"곧", "넓", "어", "져", "요"};

SheetFrame notice(const std::string& name, bool goesUp, int number) {
  return standing(name + std::to_string(number), 88, 44, [=](const ShopProperties& room) {
    const auto [right, down] =
        goesUp ? std::pair{Point{1, -0.5}, Point{1, 0.5}} : std::pair{Point{1, 0.5}, Point{-1, 0.5}};
    room.canvas.tilted(room.at(0, 0), right, down, [&] {
      room.canvas.draw(box({-17, -17, 34, 34}, 9), {.fill = {white.faded(0.75)}, .edge = {1.2, pink.faded(0.7)}});
      room.canvas.draw(lettering(letters[number], 24, {0, 0}), {.fill = {rose, orchid}});
    });
  });
}

}  // namespace

std::vector<SheetFrame> town::park() {
  std::vector<SheetFrame> frames{
      standing("Furniture2004", 100, 66, bench),
      standing("Furniture2006", 100, 66, [](const ShopProperties& room) { bedEnd(room, false); }),
      standing("Furniture2007", 100, 66, [](const ShopProperties& room) { flowerBed(room, -0.5, 0.5); }),
      standing("Furniture2008", 100, 90, [](const ShopProperties& room) { bedEnd(room, true); }),
      standing("Furniture2009", 130, 130, fountain)};
  for (int number = 0; number < 5; ++number) {
    frames.push_back(notice("expand", false, number));
    frames.push_back(notice("expand_r", true, number));
  }
  return frames;
}
