#include "content/draw/Canvas.h"
#include "content/draw/Emblem.h"

// Emblems for celebrations, in the game's own colours.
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

/// A party popper that has just been fired. It is in the lower left corner.
void popper(Canvas& canvas) {
  const auto streamer = [&](const char* way, Color color) {
    canvas.draw(path(way), {.edge = {6, umber}});
    canvas.draw(path(way), {.edge = {3.4, color}});
  };
  streamer("M 62 62 C 52 48 70 40 58 26 C 54 20 56 14 62 8", pink);
  streamer("M 72 66 C 80 48 92 56 98 40 C 101 32 108 28 116 28", mint);
  streamer("M 70 76 C 84 66 90 82 104 74 C 110 70 116 72 120 78", sky);
  const Shape cone = path("M 10 118 C 20 92 30 66 42 48 C 60 52 76 68 82 86 C 62 98 36 110 10 118 Z");
  canvas.draw(cone, {.fill = {butter, gold}, .edge = {3, umber}});
  canvas.inside(cone, [&] {
    for (const double at : {14.0, 44.0, 74.0})
      canvas.draw(turned(box({-20 + at, 40, 13, 120}), {at, 100}, 45), {.fill = {rose}});
  });
  canvas.draw(tilted(circle({0, 0}, 1), {62, 67}, {21, 20}, {-8, 8}), {.fill = {plum, violet}, .edge = {3, umber}});
  constexpr struct {
    Point at;
    double degrees;
    Color color;
  } snippets[] = {{{34, 24}, 20, butter}, {{80, 20}, 50, lavender}, {{88, 8}, 10, coral},  {{112, 54}, 35, butter},
                  {{84, 40}, 70, rose},   {{22, 42}, 60, sky},      {{112, 98}, 15, pink}, {{94, 96}, 60, mint}};
  for (const auto& [at, degrees, color] : snippets)
    canvas.draw(turned(box({at.x - 5, at.y - 4, 10, 8}, 2), at, degrees), {.fill = {color}, .edge = {2, umber}});
}

void otherPopper(Canvas& canvas) {
  canvas.tilted({128, 0}, {-1, 0}, {0, 1}, [&] { popper(canvas); });
}

const Emblem emblems[] = {{"🎈", balloons}, {"🎉", popper}, {"🎊", otherPopper}};

}  // namespace
