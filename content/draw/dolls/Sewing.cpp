#include "content/draw/dolls/Sewing.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

Shape blossom(Point centre, double size) {
  std::vector<Shape> petals;
  for (const Point at : {Point{0, -1}, Point{0.95, -0.3}, Point{0.6, 0.8}, Point{-0.6, 0.8}, Point{-0.95, -0.3}})
    petals.push_back(circle({centre.x + at.x * size, centre.y + at.y * size}, 0.7 * size));
  return joined(petals);
}

void strew(const std::function<void(Point)>& thing, double distance) {
  for (int row = 0; row < 70 / distance; ++row)
    for (double x = -24 + row % 2 * distance / 2; x < 24; x += distance) thing({x, -28 + row * distance * 0.8});
}

}  // namespace

Style dolls::sewn(Color color, Edge edge) {
  Color dark = color;
  dark.red *= 0.91;
  dark.green *= 0.87;
  dark.blue *= 0.95;
  return {.fill = {color, dark}, .edge = edge};
}

void dolls::print(Canvas& canvas, const Shape& cloth, Pattern pattern, Color color, Point sign) {
  const Style printed{.fill = {color}};
  const Style outlined{.fill = {color}, .edge = {0.5, white}};
  canvas.inside(cloth, [&] {
    switch (pattern) {
      case Pattern::plain: break;
      case Pattern::stripes:
        for (double y = -28; y < 34; y += 4.6) canvas.draw(box({-24, y, 48, 2}), printed);
        break;
      case Pattern::checks:
        for (double at = -27; at < 34; at += 5.5) {
          canvas.draw(box({-24, at, 48, 1.8}), {.fill = {color.faded(0.6)}});
          canvas.draw(box({at, -30, 1.8, 70}), {.fill = {color.faded(0.6)}});
        }
        break;
      case Pattern::dots: strew([&](Point at) { canvas.draw(circle(at, 1.1), printed); }, 6); break;
      case Pattern::blossoms: strew([&](Point at) { canvas.draw(blossom(at, 1.4), printed); }, 7.5); break;
      case Pattern::heart: canvas.draw(heart(sign, 4), outlined); break;
      case Pattern::star: canvas.draw(star(sign, 4.5), outlined); break;
      case Pattern::flower:
        canvas.draw(blossom(sign, 2.8), printed);
        canvas.draw(circle(sign, 1.4), {.fill = {gold}});
        break;
    }
  });
}

void dolls::drawTube(Canvas& canvas, const Tube& tube, Color cloth, Pattern pattern, Color printed) {
  const double r = tube.width / 2, end = tube.length, round = 1.33 * r;
  const auto close = [&](const auto&... rest) {
    return outline("M", -r, end, "L", -r, 0, "C", -r, -4.2, r, -4.2, r, 0, "L", r, end, rest...);
  };
  const Shape inner = tube.ends ? close("Z") : close("C", r, end + round, -r, end + round, -r, end);
  canvas.draw(tube.ends ? inner : close(), {.edge = line});
  canvas.draw(inner, {.fill = {cloth}});
  print(canvas, inner, pattern, printed);
}
