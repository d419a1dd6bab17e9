#include "content/draw/dolls/Sewing.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

void drawShoe(Canvas& canvas, const ShoeLook& look, View view) {
  constexpr double heels[] = {-4.8, -5, -5, -5, -4.8}, toes[] = {4.8, 6.5, 8, 6, 4.8};
  const double heel = heels[view], toe = toes[view];
  const bool low = look.cut == Shoe::ballerina || look.cut == Shoe::heel;
  const double top = low ? -1 : -2.3;
  const Shape shoe = outline("M", heel, 3, "C", heel - 0.4, 0, heel + 0.3, top, heel + 1.5, top, "L", 2.5, top, "C",
                             4, top + 0.5, toe, top + 1, toe, 3, "Z");
  const Style leather = sewn(look.leather);
  if (look.cut == Shoe::sandal) {
    canvas.draw(box({heel, 2, toe - heel, 1.8}, 0.9), leather);
    canvas.draw(box({toe - 4.5, -1, 2.4, 3.5}, 1), sewn(look.leather, thinLine));
    canvas.draw(box({heel, -2.4, 7, 1.8}, 0.9), sewn(look.leather, thinLine));
    return;
  }
  canvas.draw(shoe, leather);
  canvas.inside(shoe, [&] {
    if (look.cut == Shoe::sneaker) canvas.draw(box({-8, 1.2, 20, 3}), {.fill = {look.accent}});
    else canvas.draw(box({-8, 2, 20, 3}), {.fill = {look.accent}});
    if (look.cut == Shoe::sneaker && !fromBehind(view))
      for (const double x : {0.3, 2.3}) canvas.draw(box({toe - 5 + x, -2.4, 0.9, 2.6}), {.fill = {look.accent}});
  });
  if (look.cut == Shoe::ballerina && !fromBehind(view))
    canvas.draw(circle({toe - 3, -0.5}, 1.2), {.fill = {look.accent}, .edge = {0.4, umber}});
}

void drawShaft(Canvas& canvas, const ShoeLook& look) {
  drawTube(canvas, {9, 8.8, true}, look.leather);
  canvas.draw(box({-5, 1, 10, 3.4}, 1.5), sewn(look.accent));
}

}  // namespace

void dolls::draw(Canvas& canvas, const ShoeLook& look, Part part, int frame) {
  if (part == foot) drawShoe(canvas, look, View(frame));
  else drawShaft(canvas, look);
}

namespace {

const Pictures shoes = drawnLooks(shoeLooks());

}  // namespace
