#include "content/draw/Pictures.h"

// Friends take care of each other's furniture. These are the balloons over it.

namespace {

using namespace palette;
using namespace shapes;

/// Draws something at 70% of its size. A friend's shop has about twenty of these balloons, and they must not hide it.
/// The area that reacts to taps is a little larger than the balloon.
void overChair(Canvas& canvas, const std::function<void()>& drawing) {
  constexpr double size = 0.7;
  constexpr Point tail{38, 80};
  canvas.placed({tail.x * (1 - size), tail.y * (1 - size)}, size, drawing);
}

/// The balloon is mint green, because those of the customers are white.
void balloon(Canvas& canvas) {
  overChair(canvas, [&] {
    canvas.draw(
        path("M 38 4 C 62 4 72 18 72 36 C 72 54 60 66 46 68 L 38 80 L 30 68 C 16 66 4 54 4 36 C 4 18 14 4 38 4 Z"),
        {.fill = {white, mint}, .edge = {2.5, teal}, .shadow = {.blur = 2, .drop = 1}, .gloss = 4});
  });
}

/// The emoji of the service that the furniture is for, and a wrench.
Picture icon(const std::string& name, const std::string& sign) {
  return {"care_icon_" + name + "-hd.png", 76, 76, [=](Canvas& canvas) {
            overChair(canvas, [&] {
              canvas.icon(sign, {36, 35}, 42, {.edge = {1.5}});
              canvas.icon("🔧", {54, 53}, 22, {.edge = {2}});
            });
          }};
}

void photoFrame(Canvas& canvas) {
  canvas.draw(path("M 14 4 L 74 4 C 80 4 84 8 84 14 L 84 74 C 84 80 80 84 74 84 L 57 84 L 44 98 L 31 84 L 14 84 "
                   "C 8 84 4 80 4 74 L 4 14 C 4 8 8 4 14 4 Z"),
              {.fill = {pink, rose}, .edge = {2, white}, .shadow = {.blur = 3, .drop = 1}});
}

void gaugeGround(Canvas& canvas) {
  canvas.draw(box({2, 2, 172, 30}, 15), {.fill = {plum.mixed(white, 0.35), lavender}, .edge = {2, white}});
}

void gauge(Canvas& canvas) { canvas.draw(box({1, 1, 168, 26}, 13), {.fill = {pink, rose}, .gloss = 4}); }

const Pictures pictures("UI_Resources/Image_UI_Care", {{"care_bubble_icon-hd.png", 76, 84, balloon},
                                                       {"care_profile_icon-hd.png", 88, 102, photoFrame},
                                                       {"care_gauge_bg-hd.png", 176, 34, gaugeGround},
                                                       {"care_gauge-hd.png", 170, 28, gauge},
                                                       icon("cut", "✂️"),
                                                       icon("perm", "🌡️"),
                                                       icon("material", "🧴"),
                                                       icon("makeup", "💄"),
                                                       icon("nail", "💅"),
                                                       icon("shampoo", "🚿"),
                                                       icon("massage", "💆"),
                                                       icon("tanning", "💡"),
                                                       icon("foot", "🦶"),
                                                       icon("aroma", "🛁"),
                                                       icon("henna", "🌿")});

}  // namespace
