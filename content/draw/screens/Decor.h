#pragma once

#include <string>
#include <vector>

#include "content/draw/Canvas.h"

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

/// Rays of light from a point in all directions. They are 860 pixels long.
void rays(Canvas& canvas, Point from);
/// White dots that cover a picture as large as the screen.
void polkaDots(Canvas& canvas);
void goldLetters(Canvas& canvas, const std::string& text, double size, Point centre);
void stickers(Canvas& canvas, const std::vector<Sticker>& stickers);
void sparkles(Canvas& canvas, const std::vector<Spot>& spots);
/// A clothes rail with empty hangers.
void rail(Canvas& canvas, Point from, double length, int hangers);

}  // namespace decor
