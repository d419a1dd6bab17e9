#include "content/draw/Canvas.h"
#include "content/draw/Emblem.h"

// The font has a single red one. Where this game celebrates, a bunch in its own colours flies.
namespace {

using namespace palette;
using namespace shapes;

struct Balloon {
  Point centre;
  Color light, dark;
};

void balloons(Canvas& canvas) {
  constexpr Point hand{64, 108};
  constexpr Balloon bunch[] = {{{34, 42}, lavender, violet}, {{94, 40}, butter, amber}, {{64, 50}, pink, rose}};
  for (const Balloon& balloon : bunch)
    canvas.draw(polygon({{balloon.centre.x, balloon.centre.y + 32}, hand}), {.edge = {1.6, umber}});
  canvas.draw(path("M 64 108 C 58 114 70 118 64 126"), {.edge = {1.6, umber}});
  for (const auto& [centre, light, dark] : bunch)
    canvas.placed(centre, 1, [&] {
      canvas.draw(joined({path("M 0 -36 C 34 -36 32 12 0 32 C -32 12 -34 -36 0 -36 Z"),
                          polygon({{0, 29}, {7, 38}, {-7, 38}})}),
                  {.fill = {light, dark}, .edge = {3, umber}});
      canvas.draw(path("M -14 -12 C -14 -20 -9 -25 -4 -26"), {.edge = {2.6, white.faded(0.85)}});
    });
  for (const double side : {-1.0, 1.0})
    canvas.draw(polygon({hand, {hand.x + side * 13, hand.y - 7}, {hand.x + side * 13, hand.y + 7}}),
                {.fill = {butter, gold}, .edge = {2, umber}});
}

const Emblem emblem("🎈", balloons);

}  // namespace
