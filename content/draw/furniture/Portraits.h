#pragma once

#include <functional>

#include "content/draw/Canvas.h"

/// The drawing of a single piece of furniture. It may have empty space around it, which showPiece() ignores.
struct Portrait {
  int width;
  int height;
  std::function<void(Canvas&, int frame)> draw;
  int frames = 1;
};

/// Adds the picture "FurnitureIcon<number>.png" for the furniture shop. After that, showPiece() can draw the piece,
/// too.
void addPortrait(int number, const Portrait& portrait);
/// Draws a piece in the middle of the box. It is as large as the box allows, but small pieces are enlarged only a
/// little.
void showPiece(Canvas& canvas, int number, Box box, int frame = 0);
