#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

void bar(Canvas& canvas) {
  canvas.draw(box({-20, -20, 1000, 63}, 12),
              {.fill = {violet, plum}, .edge = {2, lavender}, .shadow = {.blur = 2, .drop = 1}});
}

void gaugeBack(Canvas& canvas) {
  canvas.draw(box({2, 2, 176, 22}, 11), {.fill = {Color{0x4a1c5c}, plum}, .edge = {2, white}});
}

void gauge(Canvas& canvas) { canvas.draw(box({0, 0, 172, 18}, 9), {.fill = {pink, rose, cerise}, .gloss = 3}); }

/// The queen of all shops.
void crown(Canvas& canvas) {
  canvas.draw(path("M 8 52 L 4 20 L 19 32 L 32 8 L 45 32 L 60 20 L 56 52 Z"),
              {.fill = {butter, gold, amber}, .edge = {4, plum}, .gloss = 4});
  for (const Point at : {Point{4, 19}, {32, 8}, {60, 19}})
    canvas.draw(circle(at, 4), {.fill = {pink, rose}, .edge = {2, plum}});
  canvas.draw(shapes::heart({32, 42}, 8), {.fill = {pink, rose}, .edge = {1.5, plum}});
}

/// Its tail points up at the gauge's crown.
void information(Canvas& canvas) {
  canvas.draw(joined({box({4, 14, 192, 74}, 16), polygon({{16, 17}, {24, 3}, {34, 17}})}),
              {.fill = {white, cream}, .edge = {2, plum}, .shadow = {.blur = 3, .drop = 1}});
}

const Pictures panel("UI_Resources/Image_ShopDeco", {{"relocation_top-hd.png", 960, 48, bar},
                                                     {"gage_pop.png", 172, 18, gauge},
                                                     {"pop_over.png", 200, 92, information}});
const Pictures gaugeGround("UI_Resources", {{"gage_gift_back.png", 180, 26, gaugeBack}});
const Pictures popularity("UI_Resources/Image_UI_main", {icons::picture("popul_normal_s.png", 34, crown)});

}  // namespace
