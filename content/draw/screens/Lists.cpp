#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

Picture track(const std::string& file, int width) {
  return {file, width, 20, [=](Canvas& canvas) {
            canvas.draw(box({2, 5, width - 4.0, 10}, 5), {.fill = {lavender, lilac}, .edge = {1.5, white}});
          }};
}

void thumb(Canvas& canvas) {
  canvas.draw(box({3, 2, 78, 15}, 8),
              {.fill = {pink, rose}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}, .gloss = 2});
  for (const double x : {36, 42, 48}) canvas.draw(box({x - 1, 6, 2, 7}, 1), {.fill = {white.faded(0.9)}});
}

/// The balloon at the scroll bar. The game writes a number into its middle.
void bubble(Canvas& canvas) {
  canvas.draw(joined({box({4, 3, 48, 30}, 13), polygon({{22, 32}, {34, 32}, {28, 40}})}),
              {.fill = {white, blush}, .edge = {2, rose}, .shadow = {.blur = 2, .drop = 1}});
}

const Pictures resources("UI_Resources", {track("scroll_back.png", 800),
                                          {"scroll.png", 84, 20, thumb},
                                          {"scroll_bubble.png", 56, 44, bubble}});
const Pictures small("Image_UI/phone", {track("scroll_back_s.png", 440)});

}  // namespace
