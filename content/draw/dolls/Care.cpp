#include "content/draw/dolls/Sewing.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

void strewn(Canvas& canvas, Strewn what, Point at) {
  const Edge fine{0.4, umber.faded(0.7)};
  switch (what) {
    case Strewn::nothing: break;
    case Strewn::leaves:
      canvas.draw(turned(outline("M", at.x - 2.6, at.y, "C", at.x - 1, at.y - 2.2, at.x + 1, at.y - 2.2, at.x + 2.6,
                                 at.y, "C", at.x + 1, at.y + 2.2, at.x - 1, at.y + 2.2, at.x - 2.6, at.y, "Z"),
                         at, at.x * 20),
                  {.fill = {mint, teal}, .edge = fine});
      break;
    case Strewn::stones:
      canvas.draw(box({at.x - 2.6, at.y - 1.8, 5.2, 3.6}, 1.8),
                  {.fill = {Color{0x8d86a0}, Color{0x5b5468}}, .edge = fine});
      break;
    case Strewn::petals: canvas.draw(heart(at, 2), {.fill = {pink, rose}, .edge = fine}); break;
    case Strewn::bubbles:
      canvas.draw(circle(at, 2.2), {.fill = {white.faded(0.95), ice.faded(0.9)}, .edge = fine});
      break;
    case Strewn::stars: canvas.draw(star(at, 2.4), {.fill = {butter, gold}, .edge = fine}); break;
  }
}

/// A towel over the hips, and what lies along the back during a massage.
void drawMassage(Canvas& canvas, const CareLook& look, View view) {
  const double w = widths[view];
  canvas.draw(box({-10 * w, -6, 20 * w, 15}, 3), sewn(look.cloth));
  canvas.draw(box({-10 * w, -3.5, 20 * w, 1.6}), {.fill = {white.faded(0.8)}});
  for (const double y : {-19.0, -14.0, -9.0}) strewn(canvas, look.strewn, {middles[view] * 0.5, y});
}

/// A towel that is wrapped around the body, below the arms.
void drawBath(Canvas& canvas, const CareLook& look, View view) {
  const double w = widths[view];
  canvas.draw(outline("M", -8.8 * w, -16, "C", -4 * w, -14.5, 4 * w, -14.5, 8.8 * w, -16, "L", 9.5 * w, 8, "C", 4 * w,
                      9.5, -4 * w, 9.5, -9.5 * w, 8, "Z"),
              sewn(look.cloth));
  canvas.draw(outline("M", -8.4 * w, -13, "C", -4 * w, -11.5, 4 * w, -11.5, 8.4 * w, -13),
              {.edge = {0.5, white.faded(0.9)}});
  for (const Point at : {Point{-4, -7}, Point{4, -3}, Point{-3, 3}}) strewn(canvas, look.strewn, {at.x * w, at.y});
}

/// A bathrobe, crossed in front and tied. It reaches down to the shins and hides the clothes beneath it.
void drawRobe(Canvas& canvas, const CareLook& look, View view) {
  const double w = widths[view], middle = middles[view] * 0.5;
  const Color trim = look.cloth.mixed(orchid, 0.35);
  canvas.draw(
      outline("M", -3.5 * w, -23, "C", -7 * w, -23, -9.6 * w, -21, -9.6 * w, -17, "L", -8.6 * w, -4, "C", -10 * w, 4,
              -12 * w, 14, -12.5 * w, 22, "C", -5 * w, 24.5, 5 * w, 24.5, 12.5 * w, 22, "C", 12 * w, 14, 10 * w, 4,
              8.6 * w, -4, "L", 9.6 * w, -17, "C", 9.6 * w, -21, 7 * w, -23, 3.5 * w, -23, "Z"),
      sewn(look.cloth));
  for (const Point at : {Point{-7, 8}, Point{6, 14}, Point{-4, 20}}) strewn(canvas, look.strewn, {at.x * w, at.y});
  if (!fromBehind(view)) {
    canvas.draw(outline("M", middle - 4, -24, "L", middle + 0.5, -13.5, "L", middle + 4, -24, "Z"), {.fill = {skin}});
    const Shape lapels =
        outline("M", middle - 4.4, -23.5, "L", middle + 0.2, -12.5, "M", middle + 4.4, -23.5, "L", middle - 2.6, -5);
    canvas.draw(lapels, {.edge = {3, umber}});
    canvas.draw(lapels, {.edge = {2.2, trim}});
    canvas.draw(outline("M", middle + 1, -2, "C", middle + 2, 8, middle + 2, 16, middle + 1.5, 23),
                {.edge = {0.5, umber.faded(0.6)}});
  }
  canvas.draw(box({-9.2 * w, -5, 18.4 * w, 3.6}, 1.4), sewn(trim, {0.5, umber}));
  if (fromBehind(view)) return;
  for (const double side : {-1.0, 1.0})
    canvas.draw(outline("M", middle, -3.2, "C", middle + side * 3, -8, middle + side * 6, -5, middle + side * 5, -2.5,
                        "C", middle + side * 3, -1, middle + side * 1.5, -2, middle, -3.2, "M", middle, -3.2, "L",
                        middle + side * 3, 4.5, "L", middle + side * 1, 4.8, "Z"),
                sewn(trim, {0.5, umber}));
}

void drawFootBath(Canvas& canvas, const CareLook& look, View view) {
  const double toe = view == side ? 7 : view == frontSide || view == backSide ? 6 : 5;
  canvas.draw(box({-5.2, -2, toe + 5.2, 5.5}, 2.6), sewn(look.cloth));
  for (const double x : {-2.5, 2.5}) strewn(canvas, look.strewn, {x, 0.5});
}

}  // namespace

void dolls::draw(Canvas& canvas, const CareLook& look, Part part, int frame) {
  const bool isRobe = part == spaWear && frame >= views;
  const auto draw = isRobe ? drawRobe : part == massageWear ? drawMassage : part == spaWear ? drawBath : drawFootBath;
  draw(canvas, look, View(frame % views));
}

namespace {

const Pictures care = drawnLooks(careLooks());

}  // namespace
