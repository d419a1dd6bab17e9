#include "content/draw/Pictures.h"

namespace {

using namespace palette;

/// The bar in which the player types.
void bar(Canvas& canvas) {
  canvas.draw(shapes::box({8, 6, 584, 70}, 30),
              {.fill = {white, blush}, .edge = {4, rose}, .shadow = {.blur = 8, .drop = 3}});
}

const Pictures pictures("UI_Resources", {{"text_entry.png", 600, 88, bar}});

}  // namespace
