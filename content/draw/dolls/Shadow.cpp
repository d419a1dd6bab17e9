#include <tuple>

#include "content/draw/Pictures.h"

using namespace palette;
using namespace shapes;

namespace {

/// The shadow under a person who stands or walks in the shop.
void shadow(Canvas& canvas) {
  for (const auto& [width, height, strength] : {std::tuple{42.0, 17.0, 0.3}, {30.0, 11.0, 0.25}})
    canvas.draw(tilted(circle({0, 0}, 0.5), {35, 17}, {width, 0}, {0, height}),
                {.shadow = {.blur = 4, .color = plum.faded(strength)}});
}

const Pictures pictures("UI_Resources", {{"shadow.png", 70, 34, shadow}});

}  // namespace
