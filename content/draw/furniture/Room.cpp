#include "content/draw/furniture/Room.h"

#include <cmath>
#include <numbers>

using namespace palette;
using namespace shapes;

namespace {

constexpr Edge line{1.6, plum};

/// A circle that is drawn by where its points lie.
template <class Place>
Shape around(Place place) {
  std::vector<Point> points;
  constexpr int count = 40;
  for (int i = 0; i < count; ++i) {
    const double angle = 2 * std::numbers::pi * i / count;
    points.push_back(place(std::cos(angle), std::sin(angle)));
  }
  return polygon(points);
}

}  // namespace

Shape Room::outline(const Block& c) const {
  return polygon({at(c.a0, c.b0, c.z0), at(c.a0, c.b1, c.z0), at(c.a1, c.b1, c.z0), at(c.a1, c.b1, c.z1),
                  at(c.a1, c.b0, c.z1), at(c.a0, c.b0, c.z1)});
}

void Room::faces(const Block& c, const Finish& finish) const {
  canvas.draw(onLeft(c.a0, c.b0, c.b1, c.z0, c.z1), {.fill = {finish.left}});
  canvas.draw(onRight(c.b1, c.a0, c.a1, c.z0, c.z1), {.fill = {finish.right}});
  canvas.draw(polygon({at(c.a0, c.b0, c.z1), at(c.a0, c.b1, c.z1), at(c.a1, c.b1, c.z1), at(c.a1, c.b0, c.z1)}),
              {.fill = {finish.top}});
  canvas.draw(polygon({at(c.a0, c.b0, c.z1), at(c.a0, c.b1, c.z1), at(c.a1, c.b1, c.z1), at(c.a0, c.b1, c.z1 - 1)}),
              {.fill = {white.faded(0.55)}});
}

void Room::block(const Block& c, const Finish& finish) const {
  canvas.draw(outline(c), {.edge = line});
  faces(c, finish);
}

void Room::inlay(const Block& c, const Finish& finish) const { faces(c, finish); }

void Room::disc(double a, double b, double z, double radius, const Style& style) const {
  const Point centre = at(a, b, z);
  canvas.draw(around([&](double x, double y) { return Point{centre.x + radius * x, centre.y + radius * y / 2}; }),
              style);
}

void Room::tube(double a, double b, double radius, double z0, double z1, const Finish& finish) const {
  const Point foot = at(a, b, z0), head = at(a, b, z1);
  const Shape wall = [=](cairo_t* cairo) {
    cairo_move_to(cairo, head.x - radius, head.y);
    cairo_line_to(cairo, foot.x - radius, foot.y);
    cairo_curve_to(cairo, foot.x - radius, foot.y + radius * 0.66, foot.x + radius, foot.y + radius * 0.66,
                   foot.x + radius, foot.y);
    cairo_line_to(cairo, head.x + radius, head.y);
    cairo_curve_to(cairo, head.x + radius, head.y - radius * 0.66, head.x - radius, head.y - radius * 0.66,
                   head.x - radius, head.y);
    cairo_close_path(cairo);
  };
  canvas.draw(wall, {.fill = {finish.left, finish.left, finish.right}, .across = true, .edge = line});
  disc(a, b, z1, radius, {.fill = {finish.top}});
}

Shape Room::onRight(double b, double a0, double a1, double z0, double z1) const {
  return polygon({at(a0, b, z0), at(a1, b, z0), at(a1, b, z1), at(a0, b, z1)});
}

Shape Room::onLeft(double a, double b0, double b1, double z0, double z1) const {
  return polygon({at(a, b0, z0), at(a, b1, z0), at(a, b1, z1), at(a, b0, z1)});
}

Shape Room::roundOnRight(double b, double a, double z, double radius) const {
  return around([&](double x, double y) { return at(a + x * radius / 44, b, z + y * radius); });
}

Shape Room::roundOnLeft(double a, double b, double z, double radius) const {
  return around([&](double x, double y) { return at(a, b + x * radius / 44, z + y * radius); });
}

void Room::shadow(double a0, double a1, double b0, double b1) const {
  canvas.draw(polygon({at(a0, b0), at(a0, b1), at(a1, b1), at(a1, b0)}),
              {.fill = {plum.faded(0.18)}, .edge = {5, plum.faded(0.12)}});
}

void Room::icon(const std::string& emoji, double a, double b, double z, double size) const {
  const Point foot = at(a, b, z);
  canvas.icon(emoji, {foot.x, foot.y - size / 2}, size);
}
