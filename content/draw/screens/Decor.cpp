#include "content/draw/screens/Decor.h"

using namespace palette;
using namespace shapes;

void decor::rays(Canvas& canvas, Point from) {
  for (double degrees = 0; degrees < 360; degrees += 20)
    canvas.draw(turned(polygon({from, {from.x - 75, from.y - 860}, {from.x + 75, from.y - 860}}), from, degrees),
                {.fill = {white.faded(0.05), white.faded(0.2)}});
}

void decor::polkaDots(Canvas& canvas) {
  for (int row = 0; row < 9; ++row)
    for (int column = 0; column < 13; ++column)
      canvas.draw(circle({column * 80.0 + row % 2 * 40, row * 80.0}, 11), {.fill = {white.faded(0.4)}});
}

void decor::goldLetters(Canvas& canvas, const std::string& text, double size, Point centre) {
  const Shape letters = lettering(text, size, centre);
  canvas.draw(letters, {.edge = {10, white}, .shadow = {.blur = 5, .drop = 3}});
  canvas.draw(letters, {.fill = {cream, butter, gold, amber}, .edge = {6, plum}});
}

void decor::stickers(Canvas& canvas, const std::vector<Sticker>& stickers) {
  for (const auto& [emoji, centre, size, degrees] : stickers)
    canvas.icon(emoji, centre, size, {.degrees = degrees, .edge = {5}, .shadow = {.blur = 10, .drop = 5}});
}

void decor::sparkles(Canvas& canvas, const std::vector<Spot>& spots) {
  for (const auto& [centre, radius] : spots)
    canvas.draw(sparkle(centre, radius), {.fill = {white}, .shadow = {9, butter}});
}

void decor::rail(Canvas& canvas, Point from, double length, int hangers) {
  canvas.draw(box({from.x, from.y, length, 10}, 5),
              {.fill = {butter, gold, amber}, .shadow = {.blur = 5, .drop = 4}});
  constexpr double tilts[] = {-5, 3, -2, 6};
  for (int i = 0; i < hangers; ++i)
    canvas.placed({from.x + length * (i + 0.5) / hangers, from.y + 6}, 1, [&] {
      const auto hung = [&](const char* wire) { return turned(path(wire), {0, 0}, tilts[i % std::size(tilts)]); };
      canvas.draw(hung("M 0 20 L 0 12 C 12 8 10 -6 0 -6 C -8 -6 -8 2 -7 4"), {.edge = {2, Color{0xb08aa8}}});
      canvas.draw(hung("M 0 18 L 47 56 L -47 56 Z"), {.edge = {4, amber}});
    });
}
