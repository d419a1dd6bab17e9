#pragma once

#include <functional>

#include "content/draw/Canvas.h"

/// A piece of furniture by itself: some pixels around it may be empty, and those are left out.
struct Portrait {
  int width;
  int height;
  std::function<void(Canvas&, int frame)> draw;
  int frames = 1;
};

/// From then on the catalogue has a picture of it, "FurnitureIcon<number>.png".
void addPortrait(int number, const Portrait& portrait);
/// In the middle of the box, and as large as it allows.
void showPiece(Canvas& canvas, int number, Box box, int frame = 0);
