#include "content/draw/dolls/Sewing.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

/// For each view, the x coordinate of the middle of the forehead.
constexpr double ahead[] = {0, 7, 16, 10, 0};

/// A hairband from ear to ear.
void band(Canvas& canvas, Color color) {
  canvas.draw(path("M -20.5 -25 C -20.5 -39 -12 -44.5 0 -44.5 C 12 -44.5 20.5 -39 20.5 -25 L 18.5 -25 "
                   "C 18.5 -37 11 -41.5 0 -41.5 C -11 -41.5 -18.5 -37 -18.5 -25 Z"),
              sewn(color, thinLine));
}

/// A hairband with the ears of a cat.
void ears(Canvas& canvas, const HatLook& look, View view) {
  band(canvas, look.cloth);
  for (const double side : {-1, 1}) {
    if (view == View::side && side > 0) continue;
    const double x = view == View::side ? 0 : 12.5 * side, lean = view == View::side ? 0 : 3.5 * side;
    canvas.draw(outline("M", x - 6, -38.5, "C", x - 5 + lean, -46, x + lean, -49.5, x + lean, -49.5, "C", x + lean,
                        -49.5, x + 5 + lean, -46, x + 6, -38.5, "Z"),
                sewn(look.cloth));
    if (!fromBehind(view))
      canvas.draw(polygon({{x - 2.8, -39.5}, {x + lean * 0.9, -46}, {x + 2.8, -39.5}}), {.fill = {look.accent}});
  }
}

void ribbon(Canvas& canvas, const HatLook& look, View view) {
  constexpr double places[] = {9, 13, 9, -13, -9};
  band(canvas, look.accent);
  canvas.placed({places[view], -42}, 1, [&] {
    canvas.draw(path("M 0 0 C -8 -9 -12 -7 -11.5 0 C -12 7 -8 8 0 0 C 8 8 12 7 11.5 0 C 12 -7 8 -9 0 0 Z"),
                sewn(look.cloth));
    canvas.draw(circle({0, 0}, 2.6), sewn(look.cloth, thinLine));
  });
}

void beret(Canvas& canvas, const HatLook& look) {
  const Shape felt = path("M -21 -30 C -26 -42 -8 -46 2 -46 C 16 -46 24 -38 20 -30 C 10 -26 -10 -26 -21 -30 Z");
  canvas.draw(felt, sewn(look.cloth));
  canvas.inside(felt, [&] {
    canvas.draw(path("M -22 -29 C -10 -32.5 10 -32.5 22 -29 L 22 -24 L -22 -24 Z"),
                {.fill = {shaded(look.cloth, 0.78)}});
    canvas.draw(path("M -18 -36 C -16 -41 -9 -43 -2 -43.5"), {.edge = {0.9, white.faded(0.45)}});
  });
  canvas.draw(circle({0, -46}, 1.4), sewn(look.cloth, thinLine));
}

void crown(Canvas& canvas, const HatLook& look) {
  canvas.draw(polygon({{-12, -37}, {-14, -48}, {-7, -42.5}, {0, -49.5}, {7, -42.5}, {14, -48}, {12, -37}}),
              {.fill = {white, look.cloth, shaded(look.cloth, 0.85)}, .edge = line});
  for (const Point at : {Point{-7, -39.5}, Point{0, -40.5}, Point{7, -39.5}})
    canvas.draw(circle(at, 1.5), {.fill = {look.accent}, .edge = {0.3, umber}});
}

void wreath(Canvas& canvas, const HatLook& look) {
  band(canvas, teal);
  for (const Point at : {Point{-18, -31}, Point{-14, -38}, Point{-7.5, -42.5}, Point{0, -44}, Point{7.5, -42.5},
                         Point{14, -38}, Point{18, -31}}) {
    for (int petal = 0; petal < 5; ++petal)
      canvas.draw(turned(circle({at.x, at.y - 2.4}, 1.9), at, 72 * petal),
                  {.fill = {look.cloth}, .edge = {0.3, umber}});
    canvas.draw(circle(at, 1.5), {.fill = {look.accent}});
  }
}

}  // namespace

void dolls::draw(Canvas& canvas, const HatLook& look, Part, int frame) {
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
    case Hat::beret: beret(canvas, look); break;
    case Hat::ears: ears(canvas, look, view); break;
    case Hat::ribbon: ribbon(canvas, look, view); break;
    case Hat::crown: crown(canvas, look); break;
    case Hat::wreath: wreath(canvas, look); break;
  }
}

namespace {

const Pictures hats = drawnLooks(hatLooks());

}  // namespace
