#pragma once

#include "content/draw/Canvas.h"

/// A box with a surprise in it, on 200 x 200 units: its lid's upper end lies at 60, its foot at 176.
namespace mysteryBox {

enum Kind { licences, furniture, clothes };

/// How far the lid is up and how it leans, and how bright the light is that comes out.
struct Lid {
  double height = 0, degrees = 0, light = 0;
};

void draw(Canvas& canvas, Kind kind, const Lid& lid = {});

}  // namespace mysteryBox
