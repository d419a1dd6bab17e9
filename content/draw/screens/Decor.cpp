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
