#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

/// The frame around a notice in the middle of the screen. Below the notice is room for the page number. If `asks` is
/// true, there is also a check box for not showing notices again today.
void frame(Canvas& canvas, bool asks) {
  panels::window(canvas, {60, 12, 840, 616}, 66);
  panels::title(canvas, "프리즈멜 소식", 32, {480, 46});
  panels::strip(canvas, {70, 548, 820, 68});
  if (asks) canvas.draw(box({80, 570, 25, 25}, 7), {.fill = {white, lilac}, .edge = {2, lavender}});
}

/// The tick in the check box. The picture also covers the words beside the box, so that the player can tap them, too.
void tick(Canvas& canvas) {
  canvas.draw(path("M 7 16 L 14 24 L 27 6"), {.edge = {3.5, rose}, .shadow = {.blur = 2, .color = white}});
}

Picture arrow(const std::string& file, double degrees) {
  return {
      file, 52, 96, [=](Canvas& canvas) {
        constexpr Point middle{26, 48};
        const Shape tip = turned(path("M 12 12 C 18 6 24 8 30 14 L 44 38 C 48 46 48 50 44 58 L 30 82 C 24 88 18 90 "
                                      "12 84 C 8 78 8 74 12 68 L 22 48 L 12 28 C 8 22 8 18 12 12 Z"),
                                 middle, degrees);
        canvas.draw(
            tip, {.fill = {butter, gold, amber}, .edge = {4, white}, .shadow = {.blur = 4, .drop = 2}, .gloss = 3});
      }};
}

const Pictures frames("UI_Resources/Image_Notice",
                      {{"frame-hd.png", 960, 640, [](Canvas& canvas) { frame(canvas, true); }},
                       {"frame_play-hd.png", 960, 640, [](Canvas& canvas) { frame(canvas, false); }},
                       {"tick-hd.png", 204, 32, tick},
                       panels::keyPicture("btn_close-hd.png", 126, 56, panels::rosy)});
const Pictures arrows("Intro/Notice",
                      {arrow("notice_arrow_right-hd.png", 0), arrow("notice_arrow_left-hd.png", 180)});

}  // namespace
