#include "content/draw/dolls/Sewing.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

bool hasLegs(const BottomLook& look) {
  return look.cut == Bottom::trousers || look.cut == Bottom::wide || look.cut == Bottom::shorts;
}

void drawSeat(Canvas& canvas, const BottomLook& look, View view) {
  const double w = widths[view];
  const Shape shape = outline("M", -7.6 * w, -3, "L", 7.6 * w, -3, "C", 8.6 * w, 0, 9 * w, 4, 9 * w, 8,
                              "L 0.6 8 L 0 6 L -0.6 8 L", -9 * w, 8, "C", -9 * w, 4, -8.6 * w, 0, -7.6 * w, -3, "Z");
  canvas.draw(shape, sewn(look.cloth));
  print(canvas, shape, look.pattern, look.accent);
}

/// The outline of a skirt, from the waist down. Seen from the front, its hem is 2 * `flare` wide.
Shape skirtOf(View view, double length, double flare) {
  const double w = widths[view];
  return outline("M", -7.4 * w, -3, "L", 7.4 * w, -3, "C", 9 * w, 1, flare * w * 0.85, length / 2, flare * w, length,
                 "C", flare * w / 2, length + 2.5, -flare * w / 2, length + 2.5, -flare * w, length, "C",
                 -flare * w * 0.85, length / 2, -9 * w, 1, -7.4 * w, -3, "Z");
}

void drawSkirt(Canvas& canvas, const BottomLook& look, View view) {
  const double length = look.cut == Bottom::gown ? 20 : 12, flare = look.cut == Bottom::gown ? 13.5 : 12,
               w = widths[view];
  if (look.cut == Bottom::ruffles)
    for (const double lower : {13.0, 9.0}) {
      const double wide = (flare + lower - 11) * w;
      canvas.draw(joined({skirtOf(view, lower - 2, flare + lower - 12), box({-wide, lower - 4, 2 * wide, 4}),
                          circle({-wide * 0.75, lower}, wide * 0.25), circle({-wide * 0.25, lower}, wide * 0.25),
                          circle({wide * 0.25, lower}, wide * 0.25), circle({wide * 0.75, lower}, wide * 0.25)}),
                  sewn(look.cloth));
    }
  const Shape shape =
      skirtOf(view, look.cut == Bottom::ruffles ? 5 : length, look.cut == Bottom::ruffles ? 10 : flare);
  canvas.draw(shape, sewn(look.cloth, look.cut == Bottom::ruffles ? thinLine : line));
  print(canvas, shape, look.pattern, look.accent);
  canvas.inside(shape, [&] {
    if (look.cut == Bottom::pleats)
      for (const double x : {-0.75, -0.25, 0.25, 0.75})
        canvas.draw(outline("M", 6 * x, 0, "L", flare * w * x, length + 3),
                    {.edge = {0.4, shaded(look.cloth, 0.65)}});
    canvas.draw(box({-12, -3, 24, 2.6}), {.fill = {shaded(look.cloth, 0.8)}});
  });
}

void drawLeg(Canvas& canvas, const BottomLook& look, bool upper) {
  // A little darker, because the legs are in the shadow of the hips
  const Color cloth = shaded(look.cloth, 0.94);
  const auto tube = [&](const Tube& tube) { drawTube(canvas, tube, cloth, look.pattern, look.accent); };
  if (look.cut == Bottom::trousers) return tube({upper ? 11.0 : 8.5, 8.4, !upper});
  if (look.cut == Bottom::wide) return tube({upper ? 11.0 : 9.5, 9.6, !upper});
  if (!upper) return;
  // Shorts, or the part of a skirt that covers the thighs of a person who sits
  tube({look.cut == Bottom::shorts ? 8.0 : look.cut == Bottom::gown ? 10.0 : 6.5, 9, true});
}

}  // namespace

void dolls::draw(Canvas& canvas, const BottomLook& look, Part part, int frame) {
  if (part != hips) drawLeg(canvas, look, part == thigh);
  else (hasLegs(look) ? drawSeat : drawSkirt)(canvas, look, View(frame));
}

namespace {

const Pictures bottoms = drawnLooks(bottomLooks());

}  // namespace
