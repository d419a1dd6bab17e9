#include "content/draw/street/Greens.h"

using namespace palette;
using namespace shapes;
using namespace town;

namespace {

constexpr Edge line{1.2, ink};

struct Leaves {
  Color light, middle, dark;
};
constexpr Leaves green{Color(0xc4f2d8), Color(0x8fdcc0), Color(0x5fbcaa)};
constexpr Leaves blossom{Color(0xffe6f0), Color(0xffbfd8), Color(0xf093bd)};

/// The circles that form the crown of a tree. Their positions and radii are for a crown with a radius of 1.
constexpr struct {
  double x, y, radius;
} puffs[] = {{-0.62, 0.3, 0.52},  {0.62, 0.3, 0.52},  {0, 0.42, 0.56},
             {-0.45, -0.3, 0.55}, {0.45, -0.3, 0.55}, {0, -0.58, 0.5}};

void tree(const ShopProperties& room, double height, const Leaves& leaves) {
  Canvas& canvas = room.canvas;
  const Point foot = room.at(0, 0);
  const double r = height * 0.34;
  const Point crown{foot.x, foot.y - height + r * 1.08};
  roundShadow(room, r * 0.9);
  canvas.draw(box({foot.x - r * 0.13, crown.y, r * 0.26, foot.y - crown.y}, 2),
              {.fill = {Color(0xc08a86)}, .edge = line});
  const auto at = [&](double x, double y) { return Point{crown.x + x * r, crown.y + y * r}; };
  std::vector<Shape> all;
  for (const auto& [x, y, radius] : puffs) all.push_back(circle(at(x, y), radius * r));
  canvas.draw(joined(all), {.edge = line});
  canvas.draw(joined(all), {.fill = {leaves.middle, leaves.dark}});
  // Light from the upper left
  for (const auto& [x, y, radius] : puffs)
    canvas.draw(circle(at(x - 0.07, y - 0.08), radius * r * 0.72),
                {.fill = {leaves.light.faded(0.75), leaves.middle.faded(0)}});
}

void hangingFlowers(Canvas& canvas, Point centre) {
  const auto [x, y] = centre;
  canvas.draw(circle(centre, 5.5), {.fill = {green.light, green.dark}, .edge = line});
  for (const auto& [right, down] : {std::pair{-3.0, -2.0}, {2.5, -3.0}, {-0.5, 1.5}, {3.5, 2.0}, {-4.0, 3.0}})
    canvas.draw(circle({x + right, y + down}, 2), {.fill = {white, rose}});
}

}  // namespace

void town::greenTree(const ShopProperties& room, double height) { tree(room, height, green); }

void town::cherryTree(const ShopProperties& room, double height) {
  tree(room, height, blossom);
  const Point foot = room.at(0, 0);
  for (const auto& [x, y] :
       {std::pair{-0.22, 0.62}, {0.1, 0.78}, {0.2, 0.52}, {-0.05, 0.5}, {-0.12, 0.88}, {0.27, 0.72}})
    room.canvas.draw(circle({foot.x + x * height, foot.y - y * height}, height * 0.022), {.fill = {white}});
}

void town::cypress(const ShopProperties& room, double height) {
  const Point foot = room.at(0, 0);
  const double width = height * 0.17;
  roundShadow(room, width * 1.2);
  const Shape leaves = [=](cairo_t* cairo) {
    cairo_move_to(cairo, foot.x, foot.y - height);
    cairo_curve_to(cairo, foot.x + width * 1.5, foot.y - height * 0.45, foot.x + width * 1.3, foot.y, foot.x, foot.y);
    cairo_curve_to(cairo, foot.x - width * 1.3, foot.y, foot.x - width * 1.5, foot.y - height * 0.45, foot.x,
                   foot.y - height);
    cairo_close_path(cairo);
  };
  room.canvas.draw(leaves, {.edge = line});
  room.canvas.draw(leaves, {.fill = {green.light, green.middle, green.dark, green.dark}, .across = true});
}

void town::hedge(const ShopProperties& room, double length, bool goesUp) {
  const auto at = [&](double along, double z) { return goesUp ? room.at(along, 0, z) : room.at(0, along, z); };
  std::vector<Shape> leaves;
  for (double along = 0; along <= length; along += 0.25) leaves.push_back(circle(at(along, 11), 12));
  room.canvas.draw(joined(leaves), {.edge = line});
  room.canvas.draw(joined(leaves), {.fill = {green.middle, green.dark}});
  int next = 0;
  for (double along = 0; along <= length; along += 0.25) {
    const Point middle = at(along, 11);
    room.canvas.draw(circle({middle.x - 1, middle.y - 4}, 7),
                     {.fill = {green.light.faded(0.8), green.middle.faded(0)}});
    const double y = ++next % 2 ? 2 : -6;
    room.canvas.draw(circle({middle.x, middle.y + y}, 3), {.fill = {next % 3 ? white : pink}});
    room.canvas.draw(circle({middle.x, middle.y + y}, 1.1), {.fill = {gold}});
  }
}

void town::clock(Canvas& canvas, double radius) {
  canvas.draw(circle({0, 0}, radius), {.fill = {pink, rose}, .edge = {1.4, plum}});
  canvas.draw(circle({0, 0}, radius - 4), {.fill = {white, cream}});
  canvas.draw(polygon({{0, 0}, {0, 9 - radius}}), {.edge = {1, plum}});
  canvas.draw(polygon({{0, 0}, {6, 3}}), {.edge = {1, plum}});
}

void town::lantern(const ShopProperties& room) {
  roundShadow(room, 9);
  room.canvas.placed(room.at(0, 0), 1, [&] {
    const Style iron{.fill = {lavender, violet}, .edge = line};
    for (const Box part : {Box{-1.6, -66, 3.2, 66}, {-5, -7, 10, 8}, {-11, -52, 22, 2.4}, {-5, -66, 10, 4}})
      room.canvas.draw(box(part, 1.5), iron);
    room.canvas.draw(circle({0, -73}, 8), {.fill = {white, butter}, .edge = line, .shadow = {12, butter.faded(0.9)}});
    room.canvas.draw(path("M -8 -77 C -6 -86 6 -86 8 -77 Z"), iron);
    for (const double side : {-11.0, 11.0}) hangingFlowers(room.canvas, {side, -46});
  });
}

void town::parasol(const ShopProperties& room, Color color) {
  constexpr double radius = 31, z = 50;
  roundShadow(room, 26);
  for (const auto& [a, b] : {std::pair{0.45, -0.1}, {-0.1, 0.45}, {-0.45, 0.0}})
    room.tube(a, b, 6, 0, 13, finish::snow);
  room.tube(0, 0, 12, 16, 19, finish::snow);
  const Point top = room.at(0, 0, z + 16), middle = room.at(0, 0, z);
  room.canvas.draw(box({middle.x - 1.2, top.y, 2.4, z + 16}), {.fill = {white}, .edge = {0.8, ink}});
  const Shape cloth = [=](cairo_t* cairo) {
    cairo_move_to(cairo, top.x, top.y);
    cairo_curve_to(cairo, top.x + radius * 0.6, top.y + 2, middle.x + radius, middle.y - 8, middle.x + radius,
                   middle.y);
    cairo_curve_to(cairo, middle.x + radius, middle.y + radius * 0.6, middle.x - radius, middle.y + radius * 0.6,
                   middle.x - radius, middle.y);
    cairo_curve_to(cairo, middle.x - radius, middle.y - 8, top.x - radius * 0.6, top.y + 2, top.x, top.y);
    cairo_close_path(cairo);
  };
  room.canvas.draw(cloth, {.fill = {color}, .edge = line});
  room.canvas.inside(cloth, [&] {
    for (const double x : {-30.0, -6.0, 18.0})
      room.canvas.draw(polygon({top, {middle.x + x, middle.y + 24}, {middle.x + x + 12, middle.y + 24}}),
                       {.fill = {white.faded(0.85)}});
  });
}
