#include <cmath>

#include "content/draw/street/Greens.h"
#include "content/draw/street/House.h"
#include "content/draw/street/Street.h"

using namespace palette;
using namespace shapes;
using namespace town;

namespace {

// The edges of the left garden: it ends at `a` = `curb`, where the road begins, and at `b` = `end`. The right garden
// is its mirror image.
constexpr double curb = -26.1, end = 13.3;

Point reflected(double a, double b) { return {-b, -a}; }

void lawns(const ShopProperties& room) {
  for (const bool isRight : {false, true}) {
    const auto at = [&](double a, double b) {
      const Point there = isRight ? reflected(a, b) : Point{a, b};
      return room.at(there.x, there.y);
    };
    room.canvas.draw(polygon({at(curb, 0), at(curb, end), at(-45, end), at(-45, 0)}),
                     {.fill = {lawn}, .edge = {2.5, white}});
  }
}

/// A van that drives up to the right if `goesUp` is true, otherwise down to the right.
void van(const ShopProperties& room, Color color, const char* sign, bool goesUp) {
  constexpr double side = 0.42, half = 1.05, z0 = 9, z1 = 50;
  const ShopProperties::Block body = goesUp ? ShopProperties::Block{-half, half, -side, side, z0, z1}
                                            : ShopProperties::Block{-side, side, -half, half, z0, z1};
  room.shadow(body.a0, body.a1, body.b0, body.b1);
  room.block(body, {0xffffff, 0xfff3f8, 0xf1dcec});
  const Point foot = goesUp ? room.at(-half, side) : room.at(-side, -half);
  const double length = tiles::width * half;
  room.on(goesUp ? Side::right : Side::left, foot, [&] {
    room.canvas.draw(box({0, -24, length, 15}), {.fill = {color}});
    room.canvas.draw(box({length - 22, -44, 16, 17}, 4), {.fill = {ice, sky}, .edge = {1.4, white}});
    room.canvas.draw(box({8, -46, 52, 20}, 3), {.fill = {cream, butter}, .edge = {1.4, white}});
    for (int i = 0; i < 6; ++i)
      room.canvas.draw(box({6 + i * 9.4, -50, 9.4, 9}, 3), {.fill = {i % 2 ? white : color}});
    room.canvas.icon(sign, {34, -31}, 17);
    for (const double x : {18.0, length - 18}) {
      room.canvas.draw(circle({x, -8}, 9), {.fill = {plum}});
      room.canvas.draw(circle({x, -8}, 4), {.fill = {lilac}});
    }
  });
  const Point end = goesUp ? room.at(-half, -side) : room.at(-side, half);
  room.on(goesUp ? Side::left : Side::right, end, [&] {
    room.canvas.draw(box({0, -24, tiles::width * side, 15}), {.fill = {color}});
    room.canvas.draw(box({5, -44, tiles::width * side - 10, 16}, 4), {.fill = {ice, sky}, .edge = {1.4, white}});
    for (const double x : {6.0, tiles::width * side - 6})
      room.canvas.draw(circle({x, -17}, 3), {.fill = {goesUp ? coral : cream}});
  });
}

/// Hedges in front of the gardens, and petals in the wind.
void foreground(const ShopProperties& room) {
  constexpr double length = 7.2;
  hedge(ShopProperties(room.canvas, room.at(curb - length, end)), length, true);
  hedge(ShopProperties(room.canvas, room.at(-end, -curb)), length, false);
  for (int i = 0; i < 110; ++i) {
    const Point from = room.at(0, 0, 0);
    const Point at{from.x - 930 + std::fmod(i * 618.034, 1900), from.y + 560 + std::fmod(i * 277.3, 480)};
    const Shape petal = joined({circle(at, 2.2), circle({at.x + 3, at.y + 1}, 1.8)});
    room.canvas.draw(turned(petal, at, i * 47), {.fill = {white, pink}});
  }
}

/// A street lamp whose arm reaches over the road.
void lamp(const ShopProperties& room) {
  const Point foot = room.at(0, 0);
  const Shape post = [=](cairo_t* cairo) {
    cairo_move_to(cairo, foot.x, foot.y - 6);
    cairo_line_to(cairo, foot.x, foot.y - 88);
    cairo_curve_to(cairo, foot.x, foot.y - 108, foot.x + 24, foot.y - 108, foot.x + 26, foot.y - 94);
  };
  room.tube(0, 0, 6, 0, 5, finish::grape);
  room.canvas.draw(post, {.edge = {2.6, plum}});
  room.canvas.draw(post, {.edge = {1.3, lavender}});
  room.canvas.draw(circle({foot.x + 26, foot.y - 88}, 7),
                   {.fill = {white, butter}, .edge = {1.2, plum}, .shadow = {12, butter.faded(0.9)}});
}

/// A flower tub. It is low, so that it doesn't hide the fountain behind it.
void flowerTub(const ShopProperties& room) {
  roundShadow(room, 34);
  room.tube(0, 0, 30, 0, 13, finish::snow);
  room.disc(0, 0, 13, 26, {.fill = {Color{0x5fbcaa}}});
  constexpr Color petals[] = {white, pink, lavender, rose};
  for (int row = 0; row < 4; ++row)
    for (int i = -2; i <= (row < 3 ? 2 : 1); ++i) {
      const double x = i * 10.4 + row % 2 * 5.2 - 2.6, bulge = 9 - std::abs(x) / 4;
      const Point at{room.at(0, 0).x + x, room.at(0, 0, 13 + bulge).y - 9 + row * 5.4};
      room.canvas.draw(circle({at.x, at.y + 3}, 5.5), {.fill = {Color{0x8fdcc0}, Color{0x5fbcaa}}});
      room.canvas.draw(circle(at, 4.6), {.fill = {petals[(row * 5 + i + 2) % 4]}, .edge = {0.8, ink.faded(0.6)}});
      room.canvas.draw(circle(at, 1.5), {.fill = {gold}});
    }
}

/// A bus shelter, seen from the road. It is two tiles long, and each of its two frames shows the half on one tile.
SheetFrame shelter(int type, bool isLower) {
  return standing("Furniture" + std::to_string(type), 92, 130, [=](const ShopProperties& tile) {
    const ShopProperties room(tile.canvas, isLower ? tile.at(0, -0.5) : tile.at(0, 0.5));
    const auto half = box({isLower ? room.at(0, 0).x - 2 : 0, 0, isLower ? 200 : room.at(0, 0).x + 2, 200});
    room.canvas.inside(half, [&] {
      room.shadow(-0.25, 0.3, -0.85, 0.85);
      for (const double b : {-0.85, 0.8}) room.block({0.22, 0.28, b, b + 0.05, 0, 74}, finish::grape);
      room.canvas.draw(room.onLeft(0.22, -0.78, 0.78, 14, 70),
                       {.fill = {ice.faded(0.7), sky.faded(0.55)}, .edge = {1, white}});
      room.block({-0.04, 0.14, -0.62, 0.42, 13, 17}, finish::wood);
      for (const double b : {-0.55, 0.3}) room.block({0.02, 0.08, b, b + 0.05, 0, 13}, finish::grape);
      for (const double b : {-0.85, 0.8}) room.block({-0.26, -0.2, b, b + 0.05, 0, 74}, finish::grape);
      room.block({-0.34, 0.34, -0.95, 0.95, 74, 80}, finish::candy);
      room.on(Side::left, room.at(-0.34, 0, 76), [&] {
        room.canvas.draw(box({-30, -10, 60, 20}, 7), {.fill = {white}, .edge = {1.2, plum}});
        room.canvas.draw(lettering("정류장", 15, {0, 0}), {.fill = {violet}});
      });
    });
  });
}

}  // namespace

Scene town::beforeShop() {
  std::vector<Thing> things;
  const auto put = [&](double a, double b, const std::function<void(const ShopProperties&, bool isRight)>& draw) {
    things.push_back({a, b, [=](const ShopProperties& room) { draw(room, false); }});
    const Point there = reflected(a, b);
    things.push_back({there.x, there.y, [=](const ShopProperties& room) { draw(room, true); }});
  };
  const auto build = [&](double a, double b, const House& left, const Paint& right) {
    put(a, b, [=](const ShopProperties& room, bool isRight) {
      House house = left;
      house.looksLeft = !isRight;
      if (isRight) house.paint = right;
      draw(room, house);
    });
  };
  const auto plant = [&](double a, double b, void (*left)(const ShopProperties&, double),
                         void (*right)(const ShopProperties&, double)) {
    put(a, b, [=](const ShopProperties& room, bool isRight) { (isRight ? right : left)(room, 88); });
  };
  build(-29.2, 8.6, {2.8, 2.4, 0, rosy, Roof::hip}, skies);
  build(-29.2, 11.9, {2.6, 2.4, 0, lilacs, Roof::gable}, peachy);
  build(-33.4, 11.0, {2.8, 2.4, 0, minty, Roof::gable}, rosy);
  plant(-30.2, 9.9, cherryTree, greenTree);
  plant(-30.8, 11.5, greenTree, cherryTree);
  plant(-26.8, 5.5, greenTree, cherryTree);
  plant(-31.0, 7.6, greenTree, greenTree);
  plant(-32.2, 12.8, cherryTree, cherryTree);
  plant(-27.0, 12.8, cherryTree, greenTree);
  plant(-29.4, 13.0, greenTree, cherryTree);
  std::vector<Thing> onRoad{{-24.6, 9.6, [](const ShopProperties& room) { van(room, pink, "🍦", false); }},
                            {-9.6, 24.6, [](const ShopProperties& room) { van(room, lavender, "💐", true); }}};
  return {lawns, things, onRoad, foreground};
}

std::vector<SheetFrame> town::alongRoad() {
  return {standing("Furniture2000", 88, 80, flowerTub), shelter(2001, false), shelter(2002, true),
          standing("Furniture2005", 88, 136, lamp)};
}
