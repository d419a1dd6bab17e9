#pragma once

#include <string>
#include <vector>

#include "content/draw/Canvas.h"

/// What makes a picture festive.
namespace decor {

/// An emoji with a white rim, as if cut out and stuck on.
struct Sticker {
  const char* emoji;
  Point centre;
  double size;
  double degrees = 0;
};

struct Spot {
  Point centre;
  double radius;
};

/// All around, out of any picture.
void rays(Canvas& canvas, Point from);
/// All over a picture of the screen's size.
void polkaDots(Canvas& canvas);
/// What is celebrated, in letters of gold.
void goldLetters(Canvas& canvas, const std::string& text, double size, Point centre);
void stickers(Canvas& canvas, const std::vector<Sticker>& stickers);
void sparkles(Canvas& canvas, const std::vector<Spot>& spots);
/// For clothes, of which there are none just now.
void rail(Canvas& canvas, Point from, double length, int hangers);

}  // namespace decor
