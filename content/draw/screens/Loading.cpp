#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"

// What the player sees while a shop is being loaded.

namespace {

using namespace palette;
using namespace shapes;

/// Two guests look over the counter that says what is going on; how far it is stands between them. The bar lies in
/// the middle of the picture.
void guests(Canvas& canvas) {
  canvas.inside(box({0, 0, 420, 108}), [&] {
    canvas.placed({4, 6}, 0.44, [&] { people::smiling(canvas, people::blonde); });
    canvas.placed({310, 6}, 0.44, [&] { people::smiling(canvas, people::red); });
  });
  canvas.draw(box({10, 82, 400, 36}, 18),
              {.fill = {violet, plum}, .edge = {3, white}, .shadow = {.blur = 8, .drop = 3}, .gloss = 3});
  panels::caption(canvas, "샵으로 들어가는 중입니다", 21, {210, 100}, white);
}

const Pictures progress("Intro/phone", {{"login_mg_04-hd.png", 420, 200, guests}});

}  // namespace
