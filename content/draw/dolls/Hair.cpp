#include <algorithm>
#include <cmath>
#include <map>

#include "content/dolls/Looks.h"
#include "content/draw/Pictures.h"
#include "content/draw/dolls/Cells.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

/// How the head stands in a view: the hair's outline, and the face within it from ear to ear.
struct Turn {
  double left, right;
  double ear, nose, otherEar;
};

constexpr Turn turns[] = {{-20, 20, -14.5, 0, 14.5},
                          {-20.5, 19.5, -11, 5, 17.5},
                          {-20.5, 19, 0, 17, 17.5},
                          {-19.5, 20.5, 15, 18, 18},
                          {-20, 20, 0, 0, 0}};

bool fromBehind(View view) { return view == backSide || view == back; }

/// -1 is the ear that is seen from the side, 1 the other one.
double across(const Turn& turn, double place) {
  return place < 0 ? turn.nose + place * (turn.nose - turn.ear) : turn.nose + place * (turn.otherEar - turn.nose);
}

/// A place on the fringe's edge, and how far the lock before it sags.
struct Lock {
  double place, height, sag;
};

const std::vector<Lock>& edgeOf(Fringe fringe) {
  static const std::map<Fringe, std::vector<Lock>> edges = {
      {Fringe::straight, {{0.9, -24.5, 0}, {0.35, -26, 1.6}, {-0.35, -26, 1.6}, {-0.9, -24.5, 1.6}}},
      {Fringe::wispy,
       {{0.9, -26, 0}, {0.6, -29, 3}, {0.2, -30, 4}, {-0.15, -29, 4}, {-0.55, -29, 4}, {-0.9, -26, 3}}},
      {Fringe::swept, {{0.75, -31, 4}, {-0.35, -32, 8}, {-0.95, -22, 4}}},
      {Fringe::parted, {{0.1, -35, 8}, {-0.95, -22, 8}}},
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

/// Everything above the face, down to the ears and the nape.
Shape skull(const Turn& turn, View view, Fringe fringe) {
  constexpr double top = -39.5;
  const double left = turn.left, right = turn.right, middle = (left + right) / 2;
  std::ostringstream way;
  way << "M " << left + 0.5 << " -16 C " << left - 1.5 << " -30 " << left + 7 << ' ' << top << ' ' << middle << ' '
      << top << " C " << right - 7 << ' ' << top << ' ' << right + 1.5 << " -30 " << right - 0.5 << " -16 ";
  if (fromBehind(view)) {
    // The cheek shows when the head is turned
    way << "C " << (view == back ? "18 -8 14 -3 8 -3 " : "16 -14 14 -9 14 -4 ") << "L -8 -3 C -14 -3 -18 -8 "
        << left + 0.5 << " -16 Z";
    return path(way.str());
  }
  Point last{right - 0.5, -16};
  const auto sagTo = [&](Point to, double sag) {
    way << "C " << last.x + (to.x - last.x) * 0.25 << ' ' << last.y + (to.y - last.y) * 0.25 + sag << ' '
        << last.x + (to.x - last.x) * 0.75 << ' ' << last.y + (to.y - last.y) * 0.75 + sag << ' ' << to.x << ' '
        << to.y << ' ';
    last = to;
  };
  if (view == side) sagTo({right - 1, -26}, 0);
  for (const Lock& lock : edgeOf(fringe))
    if (view != side || lock.place < 0) sagTo({across(turn, lock.place), lock.height}, lock.sag);
  sagTo({turn.ear, -14}, 0);
  if (view != front) way << "C " << turn.ear - 3 << " -14 " << left + 10 << " -5 " << left + 7 << " -5 ";
  way << "C " << left + 3 << " -7 " << left + 1 << " -12 " << left + 0.5 << " -16 Z";
  return path(way.str());
}

/// How hair ends: in small arcs along each side of the polygon, clockwise.
Shape tuft(const std::vector<Point>& corners, double arc, double bulge) {
  std::ostringstream way;
  way << "M " << corners[0].x << ' ' << corners[0].y << ' ';
  for (size_t i = 0; i < corners.size(); ++i) {
    const Point from = corners[i], to = corners[(i + 1) % corners.size()];
    const double x = to.x - from.x, y = to.y - from.y, length = std::hypot(x, y);
    const int arcs = std::max(1, static_cast<int>(std::lround(length / arc)));
    const Point out{y / length * bulge, -x / length * bulge};
    for (int a = 0; a < arcs; ++a) {
      const auto at = [&](double part, double away) {
        way << from.x + x * (a + part) / arcs + out.x * away << ' ' << from.y + y * (a + part) / arcs + out.y * away
            << ' ';
      };
      way << "C ";
      at(0.2, 1.33);
      at(0.8, 1.33);
      at(1, 0);
    }
  }
  way << "Z";
  return path(way.str());
}

struct Length {
  double behind, beside;  // how far below the neck it reaches
  double arc, bulge;
};

const Length* lengthOf(Fall fall) {
  static const std::map<Fall, Length> lengths = {
      {Fall::bob, {-1, -3, 14, 1.2}},   {Fall::layers, {7, 2, 6, 1.2}}, {Fall::straight, {19, 8, 12, 1}},
      {Fall::waves, {18, 9, 7.5, 2.2}}, {Fall::curls, {12, 4, 7, 3}},   {Fall::buns, {13, 7, 12, 1}},
  };
  const auto found = lengths.find(fall);
  return found == lengths.end() ? nullptr : &found->second;
}

Shape sheet(double left, double right, double bottom, const Length& length) {
  const double slim = std::min(2.0, (right - left) / 4);
  return tuft({{left + slim, -28},
               {right - slim, -28},
               {right, (bottom - 28) / 2},
               {right - slim, bottom},
               {left + slim, bottom},
               {left, (bottom - 28) / 2}},
              length.arc, length.bulge);
}

/// Hair bound together, from its root over a bend to its tip.
void tress(Canvas& canvas, const Tint& tint, Point root, Point bend, Point tip, double width, bool braided) {
  const int knots = braided ? 6 : 24;
  std::vector<Shape> all;
  for (int i = 0; i <= knots; ++i) {
    const double t = 1.0 * i / knots, s = 1 - t;
    const Point at{s * s * root.x + 2 * s * t * bend.x + t * t * tip.x,
                   s * s * root.y + 2 * s * t * bend.y + t * t * tip.y};
    all.push_back(circle(at, braided ? width * (1 - 0.45 * t) : width * (0.5 + 1.9 * t * s + 0.05 * s)));
  }
  if (!braided) return canvas.draw(joined(all), {.fill = tint, .edge = line});
  canvas.draw(joined(all), {.edge = line});
  for (size_t i = all.size(); i-- > 0;) canvas.draw(all[i], {.fill = tint, .edge = {0.5, tint.back()}});
}

void tails(Canvas& canvas, const HairLook& look, View view) {
  const Tint& tint = look.tint;
  // Where hair is bound at the back of the head, and to which side it swings.
  constexpr double roots[] = {13, -15, -18, -5, 0}, swings[] = {1, -1, -1, -0.3, 0};
  const double root = roots[view], swing = swings[view];
  const bool pair = view == front || view == back;
  switch (look.fall) {
    case Fall::ponytail:
      tress(canvas, tint, {root, -33}, {root + 14 * swing, -34}, {root + 7 * swing, -2}, 6, false);
      break;
    case Fall::braid:
      tress(canvas, tint, {root * 0.8, -12}, {root + 4 * swing, 0}, {root + 2 * swing, 18}, 4.5, true);
      break;
    case Fall::tails:
    case Fall::braids:
      for (const double side : {-1, 1}) {
        if (!pair && side > 0) continue;
        const double x = pair ? 17 * side : view == backSide ? -14 : -13;
        const bool braided = look.fall == Fall::braids;
        tress(canvas, tint, {x, braided ? -12.0 : -28}, {x + 14 * side, braided ? -6.0 : -34},
              {x + 5 * side, braided ? 14.0 : 5}, braided ? 4 : 5.5, braided);
      }
      break;
    case Fall::buns:
      for (const double side : {-1, 1})
        canvas.draw(circle({(pair ? 15 : 11) * side, -36.5}, 7), {.fill = tint, .edge = line, .gloss = 1.2});
      break;
    case Fall::topknot: canvas.draw(circle({root * 0.4, -39.5}, 5), {.fill = tint, .edge = line, .gloss = 1}); break;
    default: break;
  }
}

void hanging(Canvas& canvas, const HairLook& look, View view) {
  if (const Length* length = lengthOf(look.fall)) {
    const Tint tint = fromBehind(view) ? look.tint : Tint{look.tint.back(), shaded(look.tint.back(), 0.85)};
    const double right = view == side ? 4 : turns[view].right + 0.5;
    canvas.draw(sheet(turns[view].left - 0.5, right, length->behind, *length), {.fill = tint, .edge = line});
  }
  tails(canvas, look, view);
}

/// The hair that falls before the ears.
void besideTheFace(Canvas& canvas, const HairLook& look, View view) {
  const Length* length = lengthOf(look.fall);
  if (!length) return;
  const Turn& turn = turns[view];
  const Style style{.fill = look.tint, .edge = line};
  canvas.draw(sheet(turn.left, turn.ear + 1, length->beside, *length), style);
  if (view == front) canvas.draw(sheet(turn.otherEar - 1, turn.right, length->beside, *length), style);
  if (view == frontSide) canvas.draw(sheet(turn.otherEar - 1, turn.right, length->beside - 3, *length), style);
}

void cap(Canvas& canvas, const HairLook& look, View view) {
  const Turn& turn = turns[view];
  if (fromBehind(view) || !lengthOf(look.fall)) tails(canvas, look, view);
  Shape shape = skull(turn, view, look.fringe);
  const Length* length = lengthOf(look.fall);
  if (length && fromBehind(view))
    shape = joined({shape, sheet(turn.left, view == back ? turn.right : 16, length->behind, *length)});
  else besideTheFace(canvas, look, view);
  canvas.draw(shape, {.fill = look.tint, .edge = line});
  canvas.inside(shape, [&] {
    canvas.draw(
        outline("M", turn.left + 8, -32.5, "C", turn.left + 14, -36.5, turn.right - 14, -36.5, turn.right - 9, -33.5),
        {.edge = {0.9, white.faded(0.35)}});
  });
}

std::vector<Picture> pictures() {
  std::vector<Picture> all;
  for (const HairLook& look : hairLooks())
    all.push_back({"hair_" + std::to_string(look.type) + ".png", 960, 114, [&look](Canvas& canvas) {
                     drawCells(canvas, hair, {0, 0}, [&](int frame) {
                       (frame < views ? cap : hanging)(canvas, look, View(frame % views));
                     });
                   }});
  return all;
}

const Pictures allHair("Images", pictures(), Home::server);

}  // namespace
