#include "content/draw/dolls/Scalp.h"

#include <cmath>
#include <map>
#include <numbers>

#include "content/draw/dolls/Sewing.h"

using namespace dolls;
using namespace shapes;

const std::vector<Lock>& dolls::edgeOf(Fringe fringe) {
  static const std::map<Fringe, std::vector<Lock>> edges = {
      {Fringe::straight, {{0.9, -24.5, 0}, {0.35, -26, 1.6}, {-0.35, -26, 1.6}, {-0.9, -24.5, 1.6}}},
      {Fringe::wispy,
       {{0.9, -26, 0}, {0.6, -29, 3}, {0.2, -30, 4}, {-0.15, -29, 4}, {-0.55, -29, 4}, {-0.9, -26, 3}}},
      {Fringe::swept, {{0.75, -31, 4}, {-0.35, -32, 8}, {-0.95, -22, 4}}},
      {Fringe::parted, {{0.95, -23, 0}, {0.1, -35, 5}, {-0.95, -23, 5}}},
      {Fringe::curtain, {{0.75, -24, 2}, {0, -34, 5}, {-0.75, -24, 5}}},
      {Fringe::raised, {{0.85, -28, 0}, {0.4, -31, -1}, {-0.4, -31, -1}, {-0.85, -28, -1}}},
      {Fringe::quiff, {{0.85, -27, 0}, {0.3, -31, 1.5}, {-0.5, -32, 3}, {-0.85, -27, 1}}},
      {Fringe::spikes,
       {{0.8, -27, -1},
        {0.65, -23, 0},
        {0.35, -29, 0},
        {0.1, -23.5, 0},
        {-0.2, -29, 0},
        {-0.5, -24, 0},
        {-0.8, -28, 0}}},
      {Fringe::curls, {{0.7, -27, 3}, {0.25, -28, 3.5}, {-0.2, -28, 3.5}, {-0.65, -27, 3.5}}},
      {Fringe::shaved, {{0.85, -28, 0}, {0.4, -30, 1}, {-0.4, -30, 1}, {-0.85, -28, 1}}},
  };
  return edges.at(fringe);
}

double dolls::across(const HeadLayout& turn, double place) {
  return turn.nose + place * (place < 0 ? turn.nose - turn.ear : turn.otherEar - turn.nose);
}

namespace {

/// Adds a curve that sags between two points by `depth`.
void sag(Way& way, Point from, Point to, double depth) {
  const auto between = [&](double part) {
    return Point{from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part + depth};
  };
  way << "C" << between(0.25) << between(0.75) << to;
}

Shape skull(const HeadLayout& turn, View view, Fringe fringe) {
  const double left = turn.left, right = turn.right;
  const Point nape{left + 0.5, -16}, top{(left + right) / 2, -39.5};
  // Seen from the side, the hair ends at the forehead
  const Point temple = view == side ? Point{17.5, -24} : Point{right - 0.5, -16};
  Way way;
  way << "M" << nape << "C" << left - 1.5 << -30 << left + 7 << top.y << top;
  way << "C" << right - 7 << top.y << temple.x + 1.5 << temple.y - 12 << temple;
  if (fromBehind(view)) {
    // The cheek shows when the head is turned
    way << "C" << (view == back ? "18 -8 14 -3 8 -3" : "16 -14 14 -9 14 -4");
    way << "C 4 -1.8 -4 -1.8 -8 -3 C -14 -3 -18 -8" << nape;
    return way.shape();
  }
  Point last = temple;
  for (const Lock& lock : edgeOf(fringe)) {
    if (view == side && lock.place >= 0) continue;
    const Point next{across(turn, lock.place), lock.height};
    sag(way, last, next, lock.sag);
    last = next;
  }
  way << "L" << turn.ear << -14;
  if (view != front) way << "C" << turn.ear - 3 << -14 << left + 10 << -5 << left + 7 << -5;
  way << "C" << left + 3 << -7 << left + 1 << -12 << nape;
  return way.shape();
}

}  // namespace

std::vector<Shape> dolls::scalp(const HairLook& look, View view) {
  const HeadLayout& turn = turns[view];
  const double middle = (turn.left + turn.right) / 2;
  const auto rim = [=](double degrees, double out) {
    const double angle = degrees / 180 * std::numbers::pi;
    return Point{middle + (19 + out) * std::sin(angle), -21 - (17.5 + out) * std::cos(angle)};
  };
  // The angle at which the curls end, so that they don't cover the eyes.
  const int last = turn.nose == 0 ? 100 : turn.nose < 10 ? 50 : 25;
  std::vector<Shape> all{skull(turn, view, look.fringe)};
  if (look.fringe == Fringe::spikes)
    for (int at = -75; at <= 75; at += 25)
      all.push_back(polygon({rim(at - 14, 0), rim(at + 8, 4.5), rim(at + 14, 0)}));
  if (look.fringe == Fringe::curls || look.fall == LooseHair::curls)
    for (int at = -100; at <= last; at += 25) all.push_back(circle(rim(at, -2), 5.5));
  if (look.fringe == Fringe::quiff)
    all.push_back(outline("M", middle - 12, -34, "C", middle - 10, -44, middle + 10, -47, middle + 15, -40, "C",
                          middle + 18, -36, middle + 14, -30, middle + 8, -31, "Z"));
  return all;
}
