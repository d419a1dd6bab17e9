#include "content/draw/screens/Decor.h"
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

/// A friend's door: everybody is welcome.
void visit(Canvas& canvas) {
  canvas.draw(box({0, 0, 960, 640}), {.fill = {iris, orchid, pink, peach}});
  decor::rays(canvas, {480, 270});
  decor::polkaDots(canvas);
  const Shape window = circle({480, 270}, 212);
  canvas.draw(window, {.edge = {16, rose}, .shadow = {.blur = 30, .drop = 10}});
  canvas.draw(window, {.fill = {cream, peach}, .edge = {10, white}});
  canvas.inside(window, [&] {
    for (double x = 254; x < 720; x += 60) canvas.draw(box({x, 60, 30, 480}), {.fill = {white.faded(0.45)}});
    canvas.placed({260, 180}, 1.0, [&] { people::smiling(canvas, people::black); });
    canvas.placed({460, 180}, 1.0, [&] { people::smiling(canvas, people::blonde); });
    canvas.placed({345, 158}, 1.12, [&] { people::smiling(canvas, {.waves = true}); });
  });
  decor::stickers(canvas, {{"🎀", {480, 60}, 104, 0},
                           {"💌", {210, 190}, 96, -14},
                           {"🛍️", {764, 196}, 104, 12},
                           {"💐", {188, 400}, 104, 8},
                           {"🍰", {782, 404}, 100, -8}});
  decor::sparkles(
      canvas,
      {{{120, 90}, 28}, {{300, 70}, 16}, {{846, 96}, 26}, {{680, 60}, 14}, {{80, 290}, 18}, {{886, 300}, 20}});
}

const Pictures progress("Intro/phone", {{"login_mg_04-hd.png", 420, 200, guests}});
const Pictures friends("UI_Resources", {{"loading-hd.png", 960, 640, visit}});

}  // namespace
