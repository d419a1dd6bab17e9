#include "content/draw/Pictures.h"

namespace {

using namespace palette;

/// The bar in which the player types.
void bar(Canvas& canvas) {
  canvas.draw(shapes::box({8, 6, 584, 70}, 30),
              {.fill = {white, blush}, .edge = {4, rose}, .shadow = {.blur = 8, .drop = 3}});
}

/// The button for an answer that the player chooses instead of typing.
void choice(Canvas& canvas) {
  canvas.draw(shapes::box({4, 4, 96, 44}, 22), {.fill = {pink, rose}, .shadow = {.blur = 4, .drop = 2}, .gloss = 4});
}

const Pictures pictures("UI_Resources",
                        {{"text_entry.png", 600, 88, bar}, {"text_entry_choice.png", 104, 56, choice}});

}  // namespace
