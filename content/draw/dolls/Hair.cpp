#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>

#include "content/draw/Pictures.h"
#include "content/draw/dolls/Locks.h"
#include "content/draw/dolls/Sewing.h"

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
                          {-20.5, 19, -3, 17, 17.5},
                          {-19.5, 20.5, 15, 18, 18},
                          {-20, 20, 0, 0, 0}};

/// -1 is the ear that is seen from the side, 1 the other one.
double across(const Turn& turn, double place) {
  return turn.nose + place * (place < 0 ? turn.nose - turn.ear : turn.otherEar - turn.nose);
}

/// A place on the fringe's edge, and how far the hair before it sags.
struct Lock {
  double place, height, sag;
};

const std::vector<Lock>& edgeOf(Fringe fringe) {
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

/// Everything above the face, down to the ears and the nape.
Shape skull(const Turn& turn, View view, Fringe fringe) {
  constexpr double top = -39.5;
  const double left = turn.left, right = turn.right, middle = (left + right) / 2;
  // Seen from the side, the hair ends at the forehead
  Point last = view == side ? Point{17.5, -24} : Point{right - 0.5, -16};
  std::ostringstream way;
  way << "M " << left + 0.5 << " -16 C " << left - 1.5 << " -30 " << left + 7 << ' ' << top << ' ' << middle << ' '
      << top << " C " << right - 7 << ' ' << top << ' ' << last.x + 1.5 << ' ' << last.y - 12 << ' ' << last.x << ' '
      << last.y << ' ';
  if (fromBehind(view)) {
    // The cheek shows when the head is turned
    way << "C " << (view == back ? "18 -8 14 -3 8 -3 " : "16 -14 14 -9 14 -4 ")
        << "C 4 -1.8 -4 -1.8 -8 -3 C -14 -3 -18 -8 " << left + 0.5 << " -16 Z";
    return path(way.str());
  }
  const auto sagTo = [&](Point to, double sag) {
    way << "C " << last.x + (to.x - last.x) * 0.25 << ' ' << last.y + (to.y - last.y) * 0.25 + sag << ' '
        << last.x + (to.x - last.x) * 0.75 << ' ' << last.y + (to.y - last.y) * 0.75 + sag << ' ' << to.x << ' '
        << to.y << ' ';
    last = to;
  };
  for (const Lock& lock : edgeOf(fringe))
    if (view != side || lock.place < 0) sagTo({across(turn, lock.place), lock.height}, lock.sag);
  sagTo({turn.ear, -14}, 0);
  if (view != front) way << "C " << turn.ear - 3 << " -14 " << left + 10 << " -5 " << left + 7 << " -5 ";
  way << "C " << left + 3 << " -7 " << left + 1 << " -12 " << left + 0.5 << " -16 Z";
  return path(way.str());
}

/// What rises above it, from one temple to the other.
std::vector<Shape> crown(const HairLook& look, const Turn& turn) {
  const double middle = (turn.left + turn.right) / 2;
  const auto rim = [=](double degrees, double out) {
    const double angle = degrees / 180 * std::numbers::pi;
    return Point{middle + (19 + out) * std::sin(angle), -21 - (17.5 + out) * std::cos(angle)};
  };
  // Curls in front of the eyes would be in the way.
  const int last = turn.nose == 0 ? 100 : turn.nose < 10 ? 50 : 25;
  std::vector<Shape> all;
  if (look.fringe == Fringe::spikes)
    for (int at = -75; at <= 75; at += 25)
      all.push_back(polygon({rim(at - 14, 0), rim(at + 8, 4.5), rim(at + 14, 0)}));
  if (look.fringe == Fringe::curls || look.fall == Fall::curls)
    for (int at = -100; at <= last; at += 25) all.push_back(circle(rim(at, -2), 5.5));
  if (look.fringe == Fringe::quiff)
    all.push_back(outline("M", middle - 12, -34, "C", middle - 10, -44, middle + 10, -47, middle + 15, -40, "C",
                          middle + 18, -36, middle + 14, -30, middle + 8, -31, "Z"));
  return all;
}

/// Tails, braids and buns. Seen from behind they lie on the head.
void bound(Canvas& canvas, const HairLook& look, View view) {
  // Where hair is bound at the back of the head, and to which side it swings.
  constexpr double roots[] = {13, -14, -15, -5, 0}, swings[] = {1, -0.9, -0.8, -0.3, 0};
  const double root = roots[view], swing = swings[view];
  const bool pair = view == front || view == back;
  for (const double side : {-1, 1}) {
    const double x = pair ? 17 * side : -14;
    const bool seen = pair || side < 0;
    if (look.fall == Fall::tails && seen)
      drawTail(canvas, look.tint, {{x, -28}, {x + 14 * side, -34}, {x + 5 * side, 5}, 5.5});
    if (look.fall == Fall::braids && seen)
      drawBraid(canvas, look.tint, {{x, -12}, {x + 4 * side, -6}, {x + 2 * side, 14}, 4});
    if (look.fall == Fall::buns)
      canvas.draw(circle({(pair ? 15 : 11) * side, -36.5}, 7), {.fill = look.tint, .edge = line, .gloss = 1.2});
  }
  if (look.fall == Fall::ponytail)
    drawTail(canvas, look.tint, {{root, -33}, {root + 14 * swing, -34}, {root + 7 * swing, -2}, 6});
  if (look.fall == Fall::braid)
    drawBraid(canvas, look.tint, {{root * 0.8, -12}, {root + 4 * swing, 0}, {root + 2 * swing, 18}, 4.5});
  if (look.fall == Fall::knot || look.fall == Fall::topknot)
    canvas.draw(circle({root * 0.3, -39.5}, 5), {.fill = look.tint, .edge = line, .gloss = 1});
}

void hanging(Canvas& canvas, const HairLook& look, View view) {
  const Turn& turn = turns[view];
  if (const Length* length = lengthOf(look.fall)) {
    const Color dark = look.tint.back();
    const double right = view == side ? 4 : view == backSide ? 16 : turn.right + 0.5;
    canvas.draw(sheet(turn.left - 0.5, right, length->behind, *length),
                {.fill = fromBehind(view) ? look.tint : Tint{dark, shaded(dark, 0.85)}, .edge = line});
  }
  bound(canvas, look, view);
}

/// Thin lines that let hair look combed.
void strands(Canvas& canvas, const HairLook& look, View view) {
  const Edge thin{0.35, shaded(look.tint.back(), 0.72)};
  const Turn& turn = turns[view];
  if (fromBehind(view)) {
    const Length* length = lengthOf(look.fall);
    const double end = length ? length->behind : -4;
    for (const double x : {-11.0, -4.0, 4.0, 11.0})
      canvas.draw(outline("M", x, end, "C", x, end - 5, x * 0.9, end - 9, x * 0.8, end - 13), {.edge = thin});
    return;
  }
  for (const Lock& lock : edgeOf(look.fringe)) {
    const double x = across(turn, lock.place);
    if (view == side && lock.place >= 0) continue;
    canvas.draw(
        outline("M", x, lock.height, "C", x, lock.height - 2, x * 0.9, lock.height - 4, x * 0.8, lock.height - 5),
        {.edge = thin});
  }
}

/// On the right side of the head, as its wearer sees it.
void adorn(Canvas& canvas, const HairLook& look, View view) {
  constexpr double sides[] = {-11, -8, 0, 11, 11};
  const Point at{sides[view], -32.5};
  const Turn& turn = turns[view];
  switch (look.ornament) {
    case Ornament::plain: break;
    case Ornament::ribbon:
      canvas.placed(at, 1, [&] {
        canvas.draw(path("M 0 0 C -6 -5 -8 -3 -7 0 C -8 3 -6 5 0 0 C 6 5 8 3 7 0 C 8 -3 6 -5 0 0 Z"),
                    {.fill = {pink, palette::rose}, .edge = thinLine});
        canvas.draw(circle({0, 0}, 1.6), {.fill = {butter, gold}, .edge = thinLine});
      });
      break;
    case Ornament::band:
      canvas.draw(
          outline("M", turn.left + 0.5, -25, "C", turn.left + 4, -37, turn.right - 4, -37, turn.right - 0.5, -25),
          {.edge = {1.9, umber}});
      canvas.draw(
          outline("M", turn.left + 0.5, -25, "C", turn.left + 4, -37, turn.right - 4, -37, turn.right - 0.5, -25),
          {.edge = {1.2, coral}});
      break;
    case Ornament::clip:
      for (const double y : {-28.0, -25.5})
        canvas.draw(box({at.x - 3.5, y, 6, 1.5}, 0.7), {.fill = {butter, gold}, .edge = {0.4, umber}});
      break;
    case Ornament::flower:
      for (const Point petal : {Point{0, -3}, Point{2.9, -0.9}, Point{1.8, 2.4}, Point{-1.8, 2.4}, Point{-2.9, -0.9}})
        canvas.draw(circle({at.x + petal.x, at.y + petal.y}, 2.1), {.fill = {white, blush}, .edge = {0.5, umber}});
      canvas.draw(circle(at, 1.9), {.fill = {gold}});
      break;
    case Ornament::crown:
      canvas.placed({(turn.left + turn.right) / 2 + (view == side ? 6 : 0), -37}, 1, [&] {
        canvas.draw(polygon({{-7, 2}, {-8, -5}, {-3.5, -2}, {0, -7}, {3.5, -2}, {8, -5}, {7, 2}}),
                    {.fill = {butter, gold, amber}, .edge = thinLine});
        canvas.draw(circle({0, -0.6}, 1.3), {.fill = {palette::rose}});
      });
      break;
    case Ornament::stars:
      for (const Point star : {Point{-10, -31}, Point{8, -34}, Point{1, -28}, Point{13, -25}})
        canvas.draw(sparkle(star, 3.4), {.fill = {white}});
      break;
    case Ornament::drops:
      for (const Point drop : {Point{-12, -26}, Point{9, -31}, Point{-4, -34}, Point{15, -20}, Point{-16, -13}})
        canvas.draw(circle(drop, 1.3), {.fill = {white, sky}, .edge = {0.3, blue}});
      break;
  }
}

void cap(Canvas& canvas, const HairLook& look, View view) {
  const Turn& turn = turns[view];
  const Length* length = lengthOf(look.fall);
  const Style style{.fill = look.tint, .edge = line};
  // Who is seen from the front has a braid on the back; all else stands off beside the head.
  if (!fromBehind(view) && !length && look.fall != Fall::braid) bound(canvas, look, view);
  std::vector<Shape> all = crown(look, turn);
  all.push_back(skull(turn, view, look.fringe));
  if (length && fromBehind(view))
    all.push_back(sheet(turn.left, view == back ? turn.right : 16, length->behind, *length));
  if (length && !fromBehind(view)) {
    all.push_back(sheet(turn.left, turn.ear + 1, length->beside, *length));
    if (view != side) all.push_back(sheet(turn.otherEar - 1, turn.right, length->beside, *length));
  }
  const Shape shape = joined(all);
  canvas.draw(shape, style);
  canvas.inside(shape, [&] {
    strands(canvas, look, view);
    if (look.fringe == Fringe::shaved)
      canvas.draw(box({-24,
                       view == front      ? -25.0
                       : fromBehind(view) ? -15
                                          : -21,
                       48, 40}),
                  {.fill = {skin.faded(0.45)}, .edge = {0.4, look.tint.back()}});
    canvas.draw(
        outline("M", turn.left + 8, -32.5, "C", turn.left + 14, -36.5, turn.right - 14, -36.5, turn.right - 9, -33.5),
        {.edge = {0.9, white.faded(0.35)}});
  });
  if (fromBehind(view)) bound(canvas, look, view);
  adorn(canvas, look, view);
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
