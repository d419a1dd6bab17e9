#include "content/draw/screens/Hud.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"

// What appears over the shop for a while: tabs that hang from the upper edge, and the offer of a job.

namespace {

using namespace palette;
using namespace shapes;

/// A tab that hangs from the upper edge of the screen. Only its lower part is visible, which is `seen` pixels high.
Picture tab(const std::string& file, double width, double seen) {
  const double height = seen + 20;
  return {file, static_cast<int>(width), static_cast<int>(height), [=](Canvas& canvas) {
            hud::ground(canvas, box({8, -30, width - 16, height + 21}, 20));
          }};
}

void information(Canvas& canvas) {
  canvas.draw(circle({12, 12}, 9.5), {.fill = {butter, gold}, .edge = {1.5, white}});
  canvas.draw(circle({12, 7.5}, 1.8), {.fill = {plum}});
  canvas.draw(box({10.5, 11, 3, 7.5}, 1), {.fill = {plum}});
}

/// The handle with which the player pulls down the tab of the shop's class.
void handle(Canvas& canvas) {
  hud::ground(canvas, box({8, -20, 72, 66}, 20));
  canvas.draw(path("M 33 29 L 44 38 L 55 29"), {.edge = {2.6, butter}});
}

void visitors(Canvas& canvas) {
  const Shape frame = circle({18, 18}, 14.5);
  canvas.draw(frame, {.fill = {blush, pink}, .edge = {2, white}});
  canvas.inside(frame, [&] { canvas.placed({-2, 1}, 0.165, [&] { people::smiling(canvas, people::blonde); }); });
}

void close(Canvas& canvas) {
  canvas.draw(circle({18, 17}, 13), {.fill = {pink, rose}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}});
  canvas.draw(path("M 13 12 L 23 22 M 23 12 L 13 22"), {.edge = {1.8, white}});
}

/// The offer of a job. The friend's photo is at the left, the text beside it, and two buttons are below the text.
void job(Canvas& canvas) {
  hud::ground(canvas, box({8, 8, 344, 132}, 22));
  canvas.draw(box({17, 31, 92, 92}, 10), {.fill = {white}, .shadow = {.blur = 3, .drop = 1}});
}

/// The tab that tells the player which clerk is missing. It has a place for a picture.
void missingClerk(Canvas& canvas) {
  tab("", 352, 54).draw(canvas);
  canvas.draw(circle({25, 48}, 14), {.fill = {white, blush}});
}

const Pictures shopClass("UI_Resources/Image_UI_ShopClass",
                         {tab("shopclass_trigger_1-hd.png", 236, 60),
                          {"shopclass_trigger_2-hd.png", 88, 56, handle},
                          {"shopclass_trigger_infomark-hd.png", 24, 24, information},
                          {"Visitors_icon-hd.png", 36, 36, visitors}});
const Pictures hint("UI_Resources/Image_UI_popup",
                    {{"PI_bg.png", 352, 74, missingClerk}, {"PI_x.png", 36, 36, close}});
const Pictures offer("UI_Resources", {{"bubble_trainig.png", 360, 148, job},
                                      panels::keyPicture("btn_s.png", 112, 48, panels::golden)});

}  // namespace
