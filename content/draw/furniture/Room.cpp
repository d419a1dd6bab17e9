#include "content/draw/furniture/Room.h"

#include <algorithm>
#include <cmath>
#include <numbers>

using namespace palette;
using namespace shapes;

namespace {

constexpr Edge line{1.6, plum};

/// Returns the points of a circle. `place` converts each point of the unit circle into a point of the picture.
template <class Place>
std::vector<Point> around(Place place) {
  std::vector<Point> points;
  constexpr int count = 40;
  for (int i = 0; i < count; ++i) {
    const double angle = 2 * std::numbers::pi * i / count;
    points.push_back(place(std::cos(angle), std::sin(angle)));
  }
  return points;
}

std::vector<Point> lowered(std::vector<Point> points, double depth) {
  for (Point& point : points) point.y += depth;
  return points;
}

/// The area that a convex outline covers while it moves down by `depth`.
Shape swept(const std::vector<Point>& ring, double depth) {
  const auto across = [](Point one, Point other) { return std::pair(one.x, one.y) < std::pair(other.x, other.y); };
  const auto [left, right] = std::ranges::minmax_element(ring, across);
  const double slope = (right->y - left->y) / (right->x - left->x);
  const Point start = *left;
  std::vector<Point> upper, lower;
  for (const Point point : ring) (point.y <= start.y + slope * (point.x - start.x) ? upper : lower).push_back(point);
  lower.push_back(*left);
  lower.push_back(*right);
  std::ranges::sort(upper, across);
  std::ranges::sort(lower, [&](Point one, Point other) { return across(other, one); });
  lower = lowered(lower, depth);
  upper.insert(upper.end(), lower.begin(), lower.end());
  return polygon(upper);
}

/// Returns a gradient from the colour of the left side to that of the right one. `corner` is where they meet, from 0
/// to 1, and `blend` is the width of the transition.
std::vector<Color> sidesOf(const Finish& finish, double corner, double blend) {
  constexpr int steps = 48;
  std::vector<Color> colors;
  for (int i = 0; i <= steps; ++i)
    colors.push_back(
        finish.left.mixed(finish.right, std::clamp((double(i) / steps - corner) / blend + 0.5, 0.0, 1.0)));
  return colors;
}

std::vector<Color> sidesOf(const ShopProperties::Block& c, const Finish& finish) {
  const double width = c.a1 - c.a0 + c.b1 - c.b0;
  return sidesOf(finish, (c.b1 - c.b0) / width, std::max(0.02, 1.6 * c.round / width));
}

/// The first function returns how far a line on an upright surface goes down for each pixel to the right. The second
/// one returns the direction from the surface into the thing behind it.
constexpr double slopeOf(Side side) { return side == Side::left ? 0.5 : -0.5; }
constexpr Point intoOf(Side side) { return side == Side::left ? Point{1, -0.5} : Point{-1, -0.5}; }

}  // namespace

ShopProperties::Ring ShopProperties::cornersOf(const Block& c) const {
  const double round = std::min({c.round, (c.a1 - c.a0) / 2, (c.b1 - c.b0) / 2});
  Ring ring;
  for (const auto& [a, b, turn] : {std::tuple{c.a1 - round, c.b1 - round, 0},
                                   {c.a0 + round, c.b1 - round, 1},
                                   {c.a0 + round, c.b0 + round, 2},
                                   {c.a1 - round, c.b0 + round, 3}})
    for (int i = 0; i <= 6; ++i) {
      const double angle = (turn + i / 6.0) * std::numbers::pi / 2;
      ring.push_back(at(a + round * std::cos(angle), b + round * std::sin(angle), c.z1));
    }
  return ring;
}

void ShopProperties::column(const Ring& head, double depth, const std::vector<Color>& sides, Color top) const {
  const Shape body = swept(head, depth), face = polygon(head);
  canvas.draw(body, {.fill = sides, .across = true});
  canvas.draw(body, {.fill = {plum.faded(0), plum.faded(0), plum.faded(0.16)}});
  canvas.draw(face, {.fill = {top.mixed(white, 0.7)}});
  // The edge that is nearest to the viewer is brighter.
  canvas.inside(face, [&] {
    canvas.draw(polygon(lowered(head, -1.1)), {.fill = {top.mixed(white, 0.4), top, top}, .across = true});
  });
}

void ShopProperties::block(const Block& block, const Finish& finish) const {
  canvas.draw(swept(cornersOf(block), block.z1 - block.z0), {.edge = line});
  inlay(block, finish);
}

void ShopProperties::inlay(const Block& block, const Finish& finish) const {
  column(cornersOf(block), block.z1 - block.z0, sidesOf(block, finish), finish.top);
}

void ShopProperties::disc(double a, double b, double z, double radius, const Style& style) const {
  const Point centre = at(a, b, z);
  canvas.draw(polygon(around([&](double x, double y) {
                return Point{centre.x + radius * x, centre.y + radius * y / 2};
              })),
              style);
}

void ShopProperties::tube(double a, double b, double radius, double z0, double z1, const Finish& finish) const {
  const Point centre = at(a, b, z1);
  const Ring head = around([&](double x, double y) {
    return Point{centre.x + radius * x, centre.y + radius * y / 2};
  });
  canvas.draw(swept(head, z1 - z0), {.edge = line});
  column(head, z1 - z0, {finish.left, finish.left.mixed(white, 0.45), finish.left, finish.right, finish.right},
         finish.top);
}

Shape ShopProperties::onRight(double b, double a0, double a1, double z0, double z1) const {
  return polygon({at(a0, b, z0), at(a1, b, z0), at(a1, b, z1), at(a0, b, z1)});
}

Shape ShopProperties::onLeft(double a, double b0, double b1, double z0, double z1) const {
  return polygon({at(a, b0, z0), at(a, b1, z0), at(a, b1, z1), at(a, b0, z1)});
}

Shape ShopProperties::roundOnRight(double b, double a, double z, double radius) const {
  return upright(Side::right, at(a, b, z), circle({0, 0}, radius));
}

Shape ShopProperties::upright(Side side, Point at, const Shape& shape) {
  return tilted(shape, at, {1, slopeOf(side)}, {0, 1});
}

void ShopProperties::board(Side side, Point at, const Shape& shape, double depth, const Finish& finish) const {
  const Shape face = upright(side, at, shape);
  const Point into = intoOf(side);
  const auto sweep = [&](const Style& style) {
    for (double way = depth; way > 0; way -= 0.5)
      canvas.draw(upright(side, {at.x + way * into.x, at.y + way * into.y}, shape), style);
  };
  sweep({.edge = line});
  canvas.draw(face, {.edge = line});
  sweep({.fill = {finish.top.mixed(white, 0.3), side == Side::left ? finish.right : finish.left}});
  canvas.draw(face, {.fill = {finish.top, finish.left}, .gloss = 1.2});
}

void ShopProperties::ornament(Ornament ornament, Point at, double scale) const {
  canvas.placed(at, scale, [&] { ornament(canvas); });
}

void ShopProperties::ornament(Ornament ornament, Side side, Point at, double scale) const {
  on(side, at, [&] { canvas.placed({0, 0}, scale, [&] { ornament(canvas); }); });
}

void ShopProperties::on(Side side, Point at, const std::function<void()>& drawing) const {
  canvas.tilted(at, {1, slopeOf(side)}, {0, 1}, drawing);
}

void ShopProperties::roundShadow(double radius, double a) const {
  disc(a, 0, 0, radius, {.fill = {plum.faded(0.2)}});
}

void ShopProperties::shadow(double a0, double a1, double b0, double b1) const {
  const auto cast = [&](double from, double to, double strength) {
    canvas.inside(box({from, -1e4, to - from, 2e4}), [&] {
      canvas.draw(polygon({at(a0, b0), at(a0, b1), at(a1, b1), at(a1, b0)}),
                  {.fill = {plum.faded(0.18 * strength)}, .edge = {5, plum.faded(0.12 * strength)}});
    });
  };
  constexpr int fade = 8;
  cast(left_ + fade / 2, right_ - fade / 2, 1);
  for (int i = 0; i < fade; ++i) {
    const double inward = i - fade / 2, strength = (i + 0.5) / fade;
    cast(left_ + inward, left_ + inward + 1, strength);
    cast(right_ - inward - 1, right_ - inward, strength);
  }
}
