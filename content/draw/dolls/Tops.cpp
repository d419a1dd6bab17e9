#include "content/draw/dolls/Sewing.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

/// The outline of a top, from the shoulders to below the waist. It covers the upper end of the trousers or skirt a
/// little, unless it is `tucked` in.
Shape torso(View view, double neckline, bool tucked) {
  const double w = widths[view], middle = middles[view] * 0.5, neck = view == side ? 3 : 4.2;
  const double hem = tucked ? 1 : 2.8, wide = (tucked ? 6.8 : 8) * w;
  return outline("M", -wide, hem, "C", -7 * w, hem / 2 - 4, -8 * w, -8, -9.5 * w, -18, "C", -9 * w, -22,
                 middle - neck - 1, -22.5, middle - neck, -23.5, "C", middle - neck / 2, -23 + neckline,
                 middle + neck / 2, -23 + neckline, middle + neck, -23.5, "C", middle + neck + 1, -22.5, 9 * w, -22,
                 9.5 * w, -18, "C", 8 * w, -8, 7 * w, hem / 2 - 4, wide, hem, "C", wide / 2, hem + 0.6, -wide / 2,
                 hem + 0.6, -wide, hem, "Z");
}

/// The outline of a top with straps, which leaves the shoulders bare.
Shape bodice(View view) {
  const double w = widths[view];
  return outline("M", -6.8 * w, 1, "L", -8 * w, -14, "L", -6 * w, -22.5, "L", -4 * w, -22.5, "L", -3.6 * w, -16, "L",
                 3.6 * w, -16, "L", 4 * w, -22.5, "L", 6 * w, -22.5, "L", 8 * w, -14, "L", 6.8 * w, 1, "Z");
}

void collar(Canvas& canvas, Color color) {
  for (const double side : {-1, 1})
    canvas.draw(polygon({{0, -19}, {4.8 * side, -24}, {5.2 * side, -18}}), {.fill = {color}, .edge = thinLine});
}

void buttons(Canvas& canvas, Color color) {
  canvas.draw(path("M 0 -19 L 0 3"), {.edge = {0.3, umber.faded(0.5)}});
  for (const double y : {-14.0, -8.5, -3.0}) canvas.draw(circle({0, y}, 1), {.fill = {color}});
}

void bow(Canvas& canvas, Color color) {
  canvas.draw(
      path("M 0 -18 C -5 -22.5 -6 -20 -5.5 -18 C -6 -15 -5 -14 0 -18 C 5 -14 6 -15 5.5 -18 C 6 -20 5 -22.5 0 -18 Z"),
      sewn(color, thinLine));
  canvas.draw(circle({0, -18}, 1.2), {.fill = {color}, .edge = {0.4, umber}});
}

/// Draws the details on the front of a top, with the middle of the front at x = 0.
void frontOf(Canvas& canvas, const TopLook& look, bool ahead) {
  const Style accent = sewn(look.accent, thinLine), cloth = sewn(look.cloth, thinLine);
  switch (look.cut) {
    case Top::tee:
    case Top::knit:
    case Top::camisole: break;
    case Top::shirt:
      buttons(canvas, look.pattern == Pattern::plain ? look.accent : white);
      collar(canvas, shaded(look.cloth, 1.1));
      break;
    case Top::uniform:
      canvas.draw(polygon({{-1.2, -18}, {1.2, -18}, {2, -8}, {0, -5.5}, {-2, -8}}), accent);
      collar(canvas, look.cloth);
      break;
    case Top::hoodie:
      canvas.draw(path("M -6 -23 C -5 -16 5 -16 6 -23 C 3 -20 -3 -20 -6 -23 Z"), cloth);
      for (const double x : {-2.0, 2.0})
        canvas.draw(outline("M", x, -18, "L", x * 1.1, -13), {.edge = {0.5, look.accent}});
      if (ahead) canvas.draw(path("M -4 -5 L 4 -5 L 5.5 0 L -5.5 0 Z"), cloth);
      break;
    case Top::jacket:
      canvas.draw(path("M -3 -23 L 3 -23 L 2.4 4 L -2.4 4 Z"), accent);
      for (const double side : {-1, 1})
        canvas.draw(polygon({{3 * side, -23.5}, {5.8 * side, -21}, {5 * side, -15}, {2.5 * side, -10}}), cloth);
      break;
    case Top::blouse:
      canvas.draw(path("M 0 -13 L 0 1"), {.edge = {0.3, umber.faded(0.4)}});
      bow(canvas, look.accent);
      break;
    case Top::vest:
      canvas.draw(polygon({{-4.5, -23.5}, {4.5, -23.5}, {0, -11}}), accent);
      for (const double y : {-7.5, -3.0}) canvas.draw(circle({0, y}, 0.9), {.fill = {look.accent}});
      break;
    case Top::robe:
      canvas.draw(path("M -4.5 -23.5 L 5 -10 L 3 -8 L -6.5 -22 Z"), {.fill = {white}, .edge = thinLine});
      canvas.draw(path("M 4.5 -23.5 L -0.5 -16.5 L 1 -14.5 L 6.5 -22 Z"), {.fill = {white}, .edge = thinLine});
      canvas.draw(path("M 3 -10 L 5.5 -10 L 6 2 L 3 2 Z"), accent);
      break;
    case Top::bib:
      canvas.draw(path("M -4.8 -13 L 4.8 -13 L 6 2 L -6 2 Z"), cloth);
      for (const double side : {-1, 1}) {
        canvas.draw(polygon({{3.2 * side, -13}, {5 * side, -13}, {6 * side, -22.5}, {4.2 * side, -22.5}}), cloth);
        canvas.draw(circle({4 * side, -12}, 1), {.fill = {gold}});
      }
      break;
  }
}

void behindOf(Canvas& canvas, const TopLook& look) {
  const Style cloth = sewn(look.cloth, thinLine);
  if (look.cut == Top::hoodie) canvas.draw(path("M -7 -23 C -7 -12 7 -12 7 -23 C 3 -21 -3 -21 -7 -23 Z"), cloth);
  if (look.cut != Top::bib) return;
  canvas.draw(
      path("M -5 -22.5 L -3 -22.5 L 2 -8 L 6 -4 L 6 2 L -6 2 L -6 -4 L -2 -8 L 3 -22.5 L 5 -22.5 L 1 -8 L -1 -8 Z"),
      cloth);
}

void drawTop(Canvas& canvas, const TopLook& look, View view) {
  const bool behind = fromBehind(view);
  const bool shirtBelow = look.cut == Top::bib;
  const Shape shape = look.cut == Top::camisole
                          ? bodice(view)
                          : torso(view, behind ? 0.5 : 3, look.bottom || look.cut == Top::blouse);
  canvas.draw(shape, sewn(shirtBelow ? look.accent : look.cloth));
  print(canvas, shape, look.pattern, shirtBelow ? butter : look.accent,
        behind ? outOfSight : Point{middles[view], -9});
  if (look.cut == Top::knit) {
    canvas.draw(box({middles[view] * 0.5 - 4.5, -25, 9, 4.5}, 2), sewn(look.cloth, thinLine));
    canvas.inside(shape, [&] { canvas.draw(box({-12, 1, 24, 5}), {.fill = {shaded(look.cloth, 0.85)}}); });
  }
  const auto details = [&] {
    canvas.placed({middles[view], 0}, 1,
                  [&] { behind ? behindOf(canvas, look) : frontOf(canvas, look, view != side); });
  };
  // A collar may reach beyond the outline in front, but not when the body is seen from the side.
  view == side ? canvas.inside(shape, details) : details();
}

void drawSleeve(Canvas& canvas, const TopLook& look, bool upper) {
  const bool otherCloth = look.cut == Top::vest || look.cut == Top::bib;
  const Color cloth = otherCloth ? look.accent : look.cloth;
  const Color printed = otherCloth ? butter : look.accent;
  const Pattern pattern = look.cut == Top::vest ? Pattern::plain : look.pattern;
  switch (look.sleeve) {
    case Sleeve::none: return;
    case Sleeve::cap:
      if (upper) drawTube(canvas, {6, 8.6, true}, cloth, pattern, printed);
      return;
    case Sleeve::puff:
      if (upper) canvas.draw(circle({0, 1.6}, 4.9), sewn(cloth));
      return;
    case Sleeve::elbow:
      if (upper) drawTube(canvas, {10.5, 8.6, true}, cloth, pattern, printed);
      return;
    case Sleeve::full: drawTube(canvas, {upper ? 10.0 : 8.5, 8, !upper}, cloth, pattern, printed);
  }
}

}  // namespace

void dolls::draw(Canvas& canvas, const TopLook& look, Part part, int frame) {
  if (part == chest) drawTop(canvas, look, View(frame));
  else drawSleeve(canvas, look, part == upperArm);
}

namespace {

const Pictures tops = drawnLooks(topLooks());

}  // namespace
