#include <vector>

#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

/// A corner of the shop. The game adds the clerk at work.
Picture place(const std::string& job, Color light, Color dark, const std::vector<decor::Sticker>& tools) {
  return {job + ".png", 208, 184, [=](Canvas& canvas) {
            const Shape frame = box({4, 4, 200, 176}, 20);
            canvas.draw(frame, {.fill = {light, dark}, .edge = {3, white}, .shadow = {.blur = 4, .drop = 2}});
            canvas.inside(frame, [&] {
              for (double x = 18; x < 208; x += 32) canvas.draw(box({x, 0, 14, 130}), {.fill = {white.faded(0.25)}});
              canvas.draw(box({0, 126, 208, 60}), {.fill = {Color{0xffe7d3}, Color{0xf3bfa8}}});
              canvas.draw(box({0, 124, 208, 4}), {.fill = {white}});
            });
            decor::stickers(canvas, tools);
          }};
}

const Pictures jobs("UI_Resources", {place("job_cut", blush, pink, {{"✂️", {30, 32}, 32, -16}}),
                                     place("job_dye", lilac, lavender, {{"🎨", {30, 32}, 32, -12}}),
                                     place("job_nail", blush, Color{0xffb3c6}, {{"💅", {30, 32}, 34, 8}}),
                                     place("job_makeup", cream, peach, {{"💄", {30, 32}, 34, 14}}),
                                     place("job_massage", Color{0xd4f8e4}, mint, {{"🌿", {30, 32}, 34, -8}}),
                                     place("job_tanning", ice, sky, {{"🌞", {30, 32}, 36, 0}})});

}  // namespace
