#include "content/draw/street/House.h"

#include <cmath>

#include "content/draw/street/Greens.h"

using namespace palette;
using namespace shapes;
using namespace town;

namespace {

constexpr double groundFloor = 68, floorHeight = 46;
constexpr Edge line{1.2, ink};

double heightOf(const House& house) { return groundFloor + house.floors * floorHeight; }

/// One of the two visible walls of a house, drawn as if seen from the front: x begins at its left end, and y is 0 at
/// the ground and negative above it. What stands out from the wall by one pixel is shifted by (`out`, 1).
struct Wall {
  Canvas& canvas;
  double width;
  double out;
  const House& house;
};

void on(const ShopProperties& room, const House& house, bool isLeft,
        const std::function<void(const Wall&)>& drawing) {
  const Point foot = isLeft ? room.at(0, -house.wide()) : room.at(0, 0);
  const Wall wall{room.canvas, tiles::width / 2 * (isLeft ? house.wide() : house.deep()), isLeft ? -1.0 : 1.0, house};
  room.on(isLeft ? Side::left : Side::right, foot, [&] { drawing(wall); });
}

void pane(Canvas& canvas, Box place, double radius = 3) {
  canvas.draw(box(place, radius), {.edge = {3, ink.faded(0.45)}});
  canvas.draw(box(place, radius), {.fill = {cream, butter}, .edge = {2, white}});
}

void flowerBox(Canvas& canvas, double x, double y, double width) {
  canvas.draw(box({x - width / 2, y - 3, width, 6}, 3), {.fill = {mint, teal}});
  for (double at = -width / 2 + 3; at < width / 2; at += 5) canvas.draw(circle({x + at, y - 3}, 2), {.fill = {pink}});
}

void windowWithShutters(const Wall& wall, double x, double y) {
  Canvas& canvas = wall.canvas;
  const Finish& color = wall.house.paint.roof;
  for (const double side : {-13.0, 8.0}) canvas.draw(box({x + side, y - 25, 5, 25}, 1), {.fill = {color.left}});
  pane(canvas, {x - 7, y - 25, 14, 25});
  canvas.draw(box({x - 0.7, y - 25, 1.4, 25}), {.fill = {white}});
  canvas.draw(box({x - 7, y - 14, 14, 1.4}), {.fill = {white}});
}

/// Draws as many windows as fit, at equal distances.
void rowOfWindows(const Wall& wall, double y, bool blooms) {
  const int count = std::max(1, int(wall.width / 40));
  for (int i = 0; i < count; ++i) {
    const double x = (i + 0.5) * wall.width / count;
    windowWithShutters(wall, x, y);
    if (blooms) flowerBox(wall.canvas, x, y + 4, 22);
  }
}

void door(Canvas& canvas, double x, const Finish& color) {
  canvas.draw(box({x - 12, -50, 24, 50}, 7), {.fill = {color.left, color.right}, .edge = {2.4, white}});
  canvas.draw(box({x - 7, -44, 14, 20}, 5), {.fill = {cream, butter}});
  canvas.draw(circle({x + 7, -19}, 1.6), {.fill = {gold}});
}

void awning(const Wall& wall, double x0, double x1, Color color) {
  constexpr double depth = 13, drop = 17;
  const int stripes = std::lround((x1 - x0) / 11);
  const double width = (x1 - x0) / stripes, shift = wall.out * depth;
  const auto stripe = [&](int i, int count) {
    const double left = x0 + i * width, right = left + count * width;
    return polygon({{left, -66}, {right, -66}, {right + shift, -66 + drop}, {left + shift, -66 + drop}});
  };
  std::vector<Shape> hem;
  for (int i = 0; i < stripes; ++i)
    hem.push_back(box({x0 + shift + i * width, -66 + drop - width / 2, width, width}, width / 2));
  wall.canvas.draw(box({x0, -52, x1 - x0, 12}), {.fill = {plum.faded(0.2), plum.faded(0)}});
  wall.canvas.draw(joined({joined(hem), stripe(0, stripes)}), {.edge = line});
  for (int i = 0; i < stripes; ++i) {
    const Color cloth = i % 2 ? white : color;
    wall.canvas.draw(hem[i], {.fill = {cloth}});
    wall.canvas.draw(stripe(i, 1), {.fill = {cloth}});
  }
}

void sign(const Wall& wall, double y, const std::string& name) {
  constexpr double letter = 15, bytesInLetter = 3;
  const double width = 20 + letter * name.size() / bytesInLetter, middle = wall.width / 2;
  wall.canvas.draw(box({middle - width / 2, y - 11, width, 22}, 8),
                   {.fill = {wall.house.paint.roof.right}, .edge = {2, white}});
  wall.canvas.draw(lettering(name, letter, {middle, y}), {.fill = {white}});
}

/// A shop window with reflections on the glass, and a board on which the goods stand.
void display(Canvas& canvas, Box place) {
  const auto [x, y, width, height] = place;
  pane(canvas, place, 5);
  canvas.inside(box(place, 5), [&] {
    canvas.draw(box({x, y + height - 10, width, 10}), {.fill = {peach, salmon}});
    for (const double at : {0.34, 0.44, 0.86})
      canvas.draw(polygon({{x + at * width, y},
                           {x + at * width + 5, y},
                           {x + at * width - 9, y + height},
                           {x + at * width - 14, y + height}}),
                  {.fill = {white.faded(0.7), white.faded(0.2)}});
  });
}

void shopFront(const Wall& wall) {
  const Trade& trade = wall.house.trade;
  const double doorAt = wall.width - 26, end = wall.width - 46;
  display(wall.canvas, {10, -46, end - 10, 34});
  const double step = (end - 10) / trade.goods.size();
  for (size_t i = 0; i < trade.goods.size(); ++i)
    wall.canvas.icon(trade.goods[i], {10 + (i + 0.5) * step, -27}, 26, {.edge = {1.4}});
  flowerBox(wall.canvas, (end + 10) / 2, -8, end - 14);
  door(wall.canvas, doorAt, wall.house.paint.roof);
  awning(wall, 5, wall.width - 5, trade.awning);
  sign(wall, -80, trade.name);
}

void homeFront(const Wall& wall) {
  const double doorAt = wall.width / 2;
  for (const double x : {doorAt - 40, doorAt + 40})
    if (x > 14 && x < wall.width - 14) {
      windowWithShutters(wall, x, -20);
      flowerBox(wall.canvas, x, -15, 22);
    }
  door(wall.canvas, doorAt, wall.house.paint.roof);
}

void wall(const ShopProperties& room, const House& house, bool isLeft) {
  on(room, house, isLeft, [&](const Wall& wall) {
    const double height = heightOf(house);
    const Color color = isLeft ? house.paint.light : house.paint.shade;
    wall.canvas.draw(box({0, -height, wall.width, height}), {.fill = {color}, .edge = line});
    wall.canvas.draw(box({0, -height, wall.width, height}),
                     {.fill = {pink.faded(0), pink.faded(0.1), violet.faded(0.16)}});
    wall.canvas.draw(box({0, -5, wall.width, 5}), {.fill = {house.paint.roof.right.faded(0.6)}});
    const bool isFront = isLeft == house.looksLeft;
    const bool hasSign = isFront && house.trade.name;
    // Above the sign of a shop, the upper windows begin higher and are closer together.
    for (int i = 0; i < house.floors; ++i)
      rowOfWindows(wall, hasSign ? -groundFloor - 24 - i * 40 : -groundFloor - 10 - i * floorHeight,
                   isFront && !hasSign);
    if (!isFront) rowOfWindows(wall, -20, false);
    else if (hasSign) shopFront(wall);
    else homeFront(wall);
  });
}

Point between(Point from, Point to, double part) {
  return {from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part};
}

/// One side of a roof, from the eaves up to the ridge, with lines between the rows of tiles.
void slope(Canvas& canvas, Point left, Point right, Point upperRight, Point upperLeft, Color color, Color light) {
  canvas.draw(polygon({left, right, upperRight, upperLeft}), {.fill = {light, color}, .edge = line});
  for (const double at : {0.2, 0.4, 0.6, 0.8}) {
    const Point from = between(left, upperLeft, at), to = between(right, upperRight, at);
    canvas.draw(polygon({from, to}), {.edge = {0.5, white.faded(0.3)}});
  }
}

void flatRoof(const ShopProperties& room, const House& house, double z) {
  constexpr double rim = 0.16;
  const Finish& color = house.paint.roof;
  room.canvas.draw(polygon({room.at(0, -house.wide(), z), room.at(0, 0, z), room.at(house.deep(), 0, z),
                            room.at(house.deep(), -house.wide(), z)}),
                   {.fill = {white}, .edge = line});
  const double a1 = house.deep() - rim, b0 = rim - house.wide();
  const Shape floor = polygon({room.at(rim, b0, z), room.at(rim, -rim, z), room.at(a1, -rim, z), room.at(a1, b0, z)});
  room.canvas.draw(floor, {.fill = {Color(0xb8ead0)}, .edge = {1, color.left}});
  cherryTree(ShopProperties(room.canvas, room.at(house.deep() * 0.75, -house.wide() * 0.75, z)), 56);
  parasol(ShopProperties(room.canvas, room.at(house.deep() * 0.5, -house.wide() * 0.4, z)), coral);
}

/// A roof whose ridge is parallel to the street.
void pitchedRoof(const ShopProperties& room, const House& house, double z) {
  constexpr double eaves = 0.14;
  const auto& [length, depth, floors, paint, kind, trade, looksLeft] = house;
  // `along` begins at the visible end of the house, `across` at its back
  const auto at = [&](double along, double across, double z) {
    return looksLeft ? room.at(depth - across, -along, z) : room.at(along, across - depth, z);
  };
  const double height = 17 * std::min(length, depth) + 6, low = z - 5;
  const double hip = kind == Roof::hip ? 0.75 : 0;
  const Point near = at(hip - eaves, depth / 2, z + height), far = at(length + eaves - hip, depth / 2, z + height);
  const Point back = at(-eaves, -eaves, low), corner = at(-eaves, depth + eaves, low);
  const Finish& color = paint.roof;
  if (kind == Roof::hip) {
    slope(room.canvas, back, corner, near, near, looksLeft ? color.right : color.left, color.top);
  } else {
    room.canvas.draw(polygon({at(0, 0, z - 1), at(0, depth, z - 1), at(0, depth / 2, z + height)}),
                     {.fill = {looksLeft ? paint.shade : paint.light}, .edge = line});
    room.on(looksLeft ? Side::right : Side::left, at(0, depth / 2, z + height * 0.36), [&] {
      room.canvas.draw(circle({0, 0}, 7), {.fill = {cream, butter}, .edge = {2, white}});
    });
  }
  slope(room.canvas, corner, at(length + eaves, depth + eaves, low), far, near, looksLeft ? color.left : color.right,
        looksLeft ? color.top : color.left);
}

}  // namespace

void town::draw(const ShopProperties& room, const House& house) {
  wall(room, house, true);
  wall(room, house, false);
  if (house.roof == Roof::flat) flatRoof(room, house, heightOf(house));
  else pitchedRoof(room, house, heightOf(house));
}
