#include "content/draw/dolls/Locks.h"

#include <algorithm>
#include <cmath>
#include <map>

using namespace dolls;
using namespace shapes;

namespace {

Point along(const TailOrBraid& tress, double t) {
  const double s = 1 - t;
  const auto between = [=](double a, double b, double c) { return s * s * a + 2 * s * t * b + t * t * c; };
  return {between(tress.root.x, tress.bend.x, tress.tip.x), between(tress.root.y, tress.bend.y, tress.tip.y)};
}

}  // namespace

Shape dolls::tuft(const std::vector<Point>& corners, double arc, double bulge) {
  Way way;
  way << "M" << corners[0];
  for (size_t i = 0; i < corners.size(); ++i) {
    const Point from = corners[i], to = corners[(i + 1) % corners.size()];
    const double x = to.x - from.x, y = to.y - from.y, length = std::hypot(x, y);
    const int arcs = std::max(1, static_cast<int>(std::lround(length / arc)));
    const auto at = [&](double part, double away) {
      return Point{from.x + x * part / arcs + y / length * away, from.y + y * part / arcs - x / length * away};
    };
    for (int a = 0; a < arcs; ++a)
      way << "C" << at(a + 0.2, 1.33 * bulge) << at(a + 0.8, 1.33 * bulge) << at(a + 1, 0);
  }
  return way.shape();
}

const LooseHairShape* dolls::lengthOf(LooseHair fall) {
  static const std::map<LooseHair, LooseHairShape> lengths = {
      {LooseHair::nape, {1, -10, 5, 1.3, 1}},    {LooseHair::tousled, {-3, -11, 6.5, 2.8, 0.5}},
      {LooseHair::bob, {-1, -2, 14, 1.2, -1.5}}, {LooseHair::layers, {7, 3, 5, 1.3, 2.5}},
      {LooseHair::straight, {19, 8, 12, 1, 0}},  {LooseHair::waves, {18, 9, 7.5, 2.2, 0.5}},
      {LooseHair::curls, {9, 3, 7, 3, 2}},       {LooseHair::buns, {13, 7, 12, 1, 0}},
      {LooseHair::knot, {8, 3, 12, 1, 0}},
  };
  const auto found = lengths.find(fall);
  return found == lengths.end() ? nullptr : &found->second;
}

Shape dolls::sheet(double left, double right, double bottom, const LooseHairShape& length) {
  const double slim = std::min(2.0, (right - left) / 4);
  return tuft({{left + slim, -28},
               {right - slim, -28},
               {right, (bottom - 28) / 2},
               {right - slim + length.flare, bottom},
               {left + slim - length.flare, bottom},
               {left, (bottom - 28) / 2}},
              length.arc, length.bulge);
}

void dolls::drawTail(Canvas& canvas, const Tint& tint, const TailOrBraid& tress) {
  std::vector<Shape> all;
  for (double t = 0; t < 1.01; t += 0.04)
    all.push_back(circle(along(tress, t), tress.width * (0.5 + 1.9 * t * (1 - t))));
  canvas.draw(joined(all), {.fill = tint, .edge = line});
}

void dolls::drawBraid(Canvas& canvas, const Tint& tint, const TailOrBraid& tress) {
  for (const bool outlined : {true, false})
    for (int knot = 6; knot >= 0; --knot)
      canvas.draw(circle(along(tress, knot / 6.0), tress.width * (1 - 0.07 * knot)),
                  outlined ? Style{.edge = line} : Style{.fill = tint, .edge = {0.5, tint.back()}});
}
