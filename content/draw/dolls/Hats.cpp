#include "content/draw/dolls/Sewing.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

/// Where the forehead is.
constexpr double ahead[] = {0, 7, 16, 10, 0};

void drawHat(Canvas& canvas, const HatLook& look, Part, int frame) {
  const View view = View(frame);
  const Style cloth = sewn(look.cloth), accent = sewn(look.accent);
  const bool behind = fromBehind(view);
  const double front = ahead[view];
  const Shape dome =
      path("M -20.5 -27 C -21 -39 -13 -46 0 -46 C 13 -46 21 -39 20.5 -27 C 10 -23.5 -10 -23.5 -20.5 -27 Z");
  const auto peak = [&] {
    canvas.draw(outline("M", front - 13, -27, "C", front - 12, -21, front + 12, -21, front + 13, -27, "C", front + 6,
                        -29.5, front - 6, -29.5, front - 13, -27, "Z"),
                accent);
  };
  switch (look.cut) {
    case Hat::cap:
      if (behind) peak();
      canvas.draw(dome, cloth);
      canvas.inside(dome, [&] {
        for (const double x : {-9.0, 9.0})
          canvas.draw(outline("M", x + front / 3, -24, "C", x + front / 3, -34, x / 2, -42, 0, -46),
                      {.edge = {0.4, shaded(look.cloth, 0.7)}});
      });
      canvas.draw(circle({0, -45}, 1.6), sewn(look.accent, thinLine));
      if (!behind) peak();
      break;
    case Hat::straw:
      canvas.draw(path("M -29 -26 C -29 -33 29 -33 29 -26 C 29 -20 -29 -20 -29 -26 Z"), cloth);
      canvas.draw(path("M -18 -28 C -18 -40 -12 -46 0 -46 C 12 -46 18 -40 18 -28 C 9 -25 -9 -25 -18 -28 Z"), cloth);
      canvas.draw(path("M -18 -28 L -17.6 -33 C -9 -30 9 -30 17.6 -33 L 18 -28 C 9 -25 -9 -25 -18 -28 Z"), accent);
      break;
    case Hat::beanie:
      canvas.draw(dome, cloth);
      canvas.draw(circle({0, -44}, 3.6), accent);
      canvas.draw(box({-21.5, -30.5, 43, 6.5}, 3), accent);
      break;
    case Hat::wizard: {
      const Shape cone = path(
          "M -19 -27 C -13 -34 -8 -43 -4 -48 C 2 -51 11 -50 15 -46 C 10 -46 9 -44 11 -41 C 14 -36 17 -31 19 -27 Z");
      canvas.draw(path("M -30 -25 C -29 -32 29 -32 30 -25 C 28 -20 -28 -20 -30 -25 Z"), cloth);
      canvas.draw(cone, cloth);
      canvas.inside(cone, [&] { canvas.draw(box({-22, -31, 44, 5}), accent); });
      canvas.draw(star({front / 2, -37}, 4), accent);
      break;
    }
    case Hat::beret:
      canvas.draw(path("M -21 -30 C -26 -42 -8 -46 2 -46 C 16 -46 24 -38 20 -30 C 10 -26 -10 -26 -21 -30 Z"), cloth);
      canvas.draw(circle({0, -46}, 1.4), sewn(look.cloth, thinLine));
      break;
  }
}

const Pictures hats = drawnLooks(hatLooks(), drawHat);

}  // namespace
