#include "content/dolls/Bodies.h"

#include "content/draw/dolls/Busts.h"
#include "content/draw/dolls/Sewing.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

const Style bare{.fill = {skin, skin, tan}, .edge = line};

void drawHead(Canvas& canvas, View view) {
  if (!fromBehind(view))
    for (const double x : {-16.5, 16.5})
      if (view == front || (view == frontSide && x < 0))
        canvas.draw(circle({x, -16}, 3), {.fill = {tan}, .edge = line});
  canvas.draw(headShape(view), {.fill = {skin}, .edge = line});
  if (view == side) canvas.draw(circle({17.5, -12.5}, 1.6), {.fill = {skin}});
}

void drawTorso(Canvas& canvas, View view, bool isWoman) {
  const double half = 7 * widths[view];
  canvas.draw(box({-3, -27, 6, 8}, 2), bare);
  canvas.draw(box({-half, -23, 2 * half, 24}, 5), bare);
  if (isWoman) canvas.draw(box({-half, -16, 2 * half, 9}, 2), sewn(white, thinLine));
}

}  // namespace

void dolls::draw(Canvas& canvas, BareBody body, Part part, int frame) {
  const View view = View(frame);
  switch (part) {
    case head: drawHead(canvas, view); break;
    case chest: drawTorso(canvas, view, body == woman); break;
    case hips: canvas.draw(box({-7.2 * widths[view], -4, 14.4 * widths[view], 12}, 4), sewn(white)); break;
    case upperArm: drawTube(canvas, {bones::upperArm, 6.4, false}, skin); break;
    case forearm: drawTube(canvas, {bones::forearm, 6, false}, skin); break;
    case hand: canvas.draw(circle({0, 1.6}, 3.2), {.fill = {skin}, .edge = line}); break;
    case thigh: drawTube(canvas, {bones::thigh, 7, false}, skin); break;
    case shin: drawTube(canvas, {bones::shin, 6.5, false}, skin); break;
    case foot:
      canvas.draw(box({-4, -2, view == front || view == back ? 8.0 : 10.0, 5}, 2.5), {.fill = {skin}, .edge = line});
      break;
    default: break;
  }
}

namespace {

Picture body(BareBody body) {
  return drawn(bodySheet(body), [=](Canvas& canvas, Part part, int frame) { draw(canvas, body, part, frame); });
}

const Pictures bodiesOfBoth("Images", {body(woman), body(man)}, Home::server);

}  // namespace

Shape dolls::headShape(View view) {
  const double cheek = view == front || view == back ? 0 : 1;
  return outline("M", -16.5, -19, "C", -17.5, -7, -8, -1.5, 0, -1.5, "C", 8 + cheek, -1.5, 17.5 + cheek, -7,
                 16.5 + cheek, -19, "C", 16, -38, -16, -38, -16.5, -19, "Z");
}
