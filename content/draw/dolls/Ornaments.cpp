#include "content/draw/dolls/Ornaments.h"

#include "content/draw/dolls/Scalp.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

void dolls::adorn(Canvas& canvas, Ornament ornament, View view) {
  // For each view, the x coordinate of the ornament. It is on the person's right side.
  constexpr double sides[] = {-11, -8, 0, 11, 11};
  const Point at{sides[view], -32.5};
  const HeadLayout& turn = turns[view];
  switch (ornament) {
    case Ornament::plain: break;
    case Ornament::ribbon:
      canvas.placed(at, 1, [&] {
        canvas.draw(path("M 0 0 C -6 -5 -8 -3 -7 0 C -8 3 -6 5 0 0 C 6 5 8 3 7 0 C 8 -3 6 -5 0 0 Z"),
                    {.fill = {pink, rose}, .edge = thinLine});
        canvas.draw(circle({0, 0}, 1.6), {.fill = {butter, gold}, .edge = thinLine});
      });
      break;
    case Ornament::band: {
      const Shape band =
          outline("M", turn.left + 0.5, -25, "C", turn.left + 4, -37, turn.right - 4, -37, turn.right - 0.5, -25);
      canvas.draw(band, {.edge = {1.9, umber}});
      canvas.draw(band, {.edge = {1.2, coral}});
      break;
    }
    case Ornament::clip:
      for (const double y : {-28.0, -25.5})
        canvas.draw(box({at.x - 3.5, y, 6, 1.5}, 0.7), {.fill = {butter, gold}, .edge = {0.4, umber}});
      break;
    case Ornament::flower:
      for (const Point petal : {Point{0, -3}, Point{2.9, -0.9}, Point{1.8, 2.4}, Point{-1.8, 2.4}, Point{-2.9, -0.9}})
        canvas.draw(circle({at.x + petal.x, at.y + petal.y}, 2.1), {.fill = {white, blush}, .edge = {0.5, umber}});
      canvas.draw(circle(at, 1.9), {.fill = {gold}});
      break;
    case Ornament::crown:
      canvas.placed({(turn.left + turn.right) / 2 + (view == side ? 6 : 0), -37}, 1, [&] {
        canvas.draw(polygon({{-7, 2}, {-8, -5}, {-3.5, -2}, {0, -7}, {3.5, -2}, {8, -5}, {7, 2}}),
                    {.fill = {butter, gold, amber}, .edge = thinLine});
        canvas.draw(circle({0, -0.6}, 1.3), {.fill = {rose}});
      });
      break;
    case Ornament::stars:
      for (const Point star : {Point{-10, -31}, Point{8, -34}, Point{1, -28}, Point{13, -25}})
        canvas.draw(sparkle(star, 3.4), {.fill = {white}});
      break;
    case Ornament::drops:
      for (const Point drop : {Point{-12, -26}, Point{9, -31}, Point{-4, -34}, Point{15, -20}, Point{-16, -13}})
        canvas.draw(circle(drop, 1.3), {.fill = {white, sky}, .edge = {0.3, blue}});
      break;
  }
}
