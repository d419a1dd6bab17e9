#pragma once

#include "content/draw/Canvas.h"

/// A mystery box. It is drawn on 200 x 200 units: the upper edge of the lid is at y = 60, and the lower edge of the
/// box at y = 176.
namespace mysteryBox {

enum Kind { licences, furniture, clothes };

/// How far the lid is raised and turned. `light` is the brightness of the light that comes out, from 0 to 1.
struct Lid {
  double height = 0, degrees = 0, light = 0;
};

void draw(Canvas& canvas, Kind kind, const Lid& lid = {});

}  // namespace mysteryBox
