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

/// A balloon with an explanation. Its tail points up at the flower beside the gauge.
void information(Canvas& canvas) {
  canvas.draw(joined({box({4, 14, 192, 74}, 16), polygon({{16, 17}, {24, 3}, {34, 17}})}),
              {.fill = {white, cream}, .edge = {2, plum}, .shadow = {.blur = 3, .drop = 1}});
}

const Pictures panel("UI_Resources/Image_ShopDeco", {{"relocation_top-hd.png", 960, 48, bar},
                                                     {"gage_pop.png", 172, 18, gauge},
                                                     {"pop_over.png", 200, 92, information}});
const Pictures gaugeGround("UI_Resources", {{"gage_gift_back.png", 180, 26, gaugeBack}});
const Pictures popularity("UI_Resources/Image_UI_main", {icons::picture("popul_normal_s.png", 34, icons::flower)});

}  // namespace
