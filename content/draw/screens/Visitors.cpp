#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Hud.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace panels;

/// The message about visitors. The photo of the last one is at the left, and the text is above the button.
void alarm(Canvas& canvas) {
  hud::ground(canvas, shapes::box({8, 8, 364, 104}, 30));
  canvas.draw(shapes::box({20, 18, 84, 84}, 14), {.fill = {white, blush}, .edge = {2, pink}});
  decor::sparkles(canvas, {{{344, 26}, 9}, {{120, 24}, 7}});
}

/// The window for up to ten photos of visitors.
void list(Canvas& canvas) {
  window(canvas, {0, 0, 880, 500}, 66);
  canvas.draw(shapes::box({18, 78, 844, 400}, 20), {.fill = {white.faded(0.6)}});
}

void polaroid(Canvas& canvas) {
  canvas.draw(shapes::box({4, 4, 148, 176}, 10),
              {.fill = {white, cream}, .edge = {2, pink}, .shadow = {.blur = 4, .drop = 2}});
  const Shape photo = shapes::box({24, 20, 108, 108}, 17);
  canvas.draw(photo, {.fill = {pink, lavender}});
  canvas.inside(photo, [&] {
    decor::rays(canvas, {78, 74});
    canvas.draw(shapes::heart({78, 76}, 30), {.fill = {white.faded(0.85)}});
  });
}

void heart(Canvas& canvas) {
  canvas.draw(shapes::heart({24, 25}, 21),
              {.fill = {pink, rose, cerise}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}});
}

const Pictures pictures("UI_Resources/Visitors", {{"alarm-hd.png", 380, 120, alarm},
                                                  keyPicture("btn_show-hd.png", 240, 54, golden),
                                                  knobPicture("icon-hd.png", 92, "👣", golden),
                                                  {"list-hd.png", 880, 500, list},
                                                  {"visitor-hd.png", 156, 184, polaroid},
                                                  {"visitor_heart-hd.png", 48, 48, heart}});

}  // namespace
