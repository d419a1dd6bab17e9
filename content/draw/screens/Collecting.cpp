#include <cmath>
#include <numbers>

#include "content/draw/screens/Balloons.h"
#include "content/draw/screens/Icons.h"

namespace {

using namespace palette;
using namespace shapes;

constexpr int side = 88, frames = 12;
constexpr Point middle{44, 42};

/// A balloon for something that the player has earned. Its icon hops, and a sparkle moves around it.
void bubble(Canvas& canvas, int frame, const Fill& fill, void (*icon)(Canvas&)) {
  const double turn = frame * 2 * std::numbers::pi / frames;
  const double hop = std::max(0.0, std::sin(turn)) * 5, squash = std::max(0.0, -std::sin(turn)) * 0.08;
  const Shape body = joined({circle(middle, 31), polygon({{36, 69}, {52, 69}, {44, 84}})});
  canvas.draw(body, {.fill = fill, .edge = {3, white}, .shadow = {.blur = 3, .drop = 2}});
  canvas.draw(circle(middle, 31), {.fill = fill, .gloss = 5});
  const double size = 50 / 64.0;
  canvas.tilted({middle.x - 32 * size * (1 + squash), middle.y - 32 * size * (1 - squash * 2) - hop + 2},
                {size * (1 + squash), 0}, {0, size * (1 - squash)}, [&] { icon(canvas); });
  canvas.draw(sparkle({middle.x + 25 * std::cos(turn), middle.y + 25 * std::sin(turn)}, 8),
              {.fill = {white}, .shadow = {3, butter}});
}

/// The background of the ring that shows the progress.
void back(Canvas& canvas) {
  canvas.draw(circle(middle, 41), {.fill = {white}, .edge = {2, plum}, .shadow = {.blur = 3, .drop = 1}});
}

void ring(Canvas& canvas) { canvas.draw(circle(middle, 40), {.fill = {butter, gold, amber}, .gloss = 3}); }

const Pictures collecting("UI_Resources/Collecting",
                          {{"back-hd.png", side, side, back},
                           {"ring-hd.png", side, 84, ring},
                           film("gold-hd.png", {frames, frames, side, side},
                                [](Canvas& canvas, int frame) {
                                  bubble(canvas, frame, {blush, pink}, icons::coin);
                                }),
                           film("xp-hd.png", {frames, frames, side, side}, [](Canvas& canvas, int frame) {
                             bubble(canvas, frame, {lilac, iris}, icons::badge);
                           })});

/// A balloon with room for two lines: how long a stand still sells, and what it has earned.
void sale(Canvas& canvas) { balloon(canvas, {4, 4, 236, 66}, {0, 22}, {white, white, blush}); }

void saleIsOver(Canvas& canvas) {
  balloon(canvas, {10, 16, 132, 76}, {0, 20}, {white, butter});
  for (const Point at : {Point{18, 34}, {80, 34}, {49, 18}})
    canvas.placed(at, 54 / 64.0, [&] { icons::coin(canvas); });
  for (const auto& [at, size] : {std::pair{Point{22, 22}, 15.0}, {{134, 26}, 18}, {{126, 86}, 11}})
    canvas.draw(sparkle(at, size), {.fill = {white}, .shadow = {4, amber}});
}

const Pictures stands("UI_Resources/Collecting", {{"sale-hd.png", 244, 96, sale},
                                                  {"reward-hd.png", 152, 116, saleIsOver},
                                                  icons::picture("earned-hd.png", 26, icons::coin)});

}  // namespace
