#pragma once

#include "content/draw/Pictures.h"

namespace people {

enum class Hair { buns, loose, cropped };

struct Look {
  Color light{0xb0694c}, dark{0x74402f};
  Hair hair = Hair::buns;
};

/// From the hair down to the waist, 240 x 330. The face is still empty: its eyes belong 28 left and right of
/// (120, 112), its mouth to (120, 152).
void person(Canvas& canvas, const Look& look);
/// From 1, open, down to 0.
void eye(Canvas& canvas, Point centre, double openness);
void smile(Canvas& canvas, Point centre);
/// With her face.
void smiling(Canvas& canvas, const Look& look);

}  // namespace people
