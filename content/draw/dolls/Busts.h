#pragma once

#include "content/draw/dolls/Cells.h"

namespace dolls {

/// A person from the hair down to the chest, with the same look as in the shop. `hair`, `face` and `top` are item
/// numbers.
struct Bust {
  BareBody body = woman;
  int hair = 0;
  int face = 1;
  int top = 0;  // 0 for bare shoulders
  Mood mood = calm;
};

/// Draws a person from the front, with the neck at the origin. `painted` can add something to the skin, such as
/// make-up. The mouth, the eyes and the hair are drawn over it.
void drawBust(Canvas& canvas, const Bust& bust, const std::function<void()>& painted = {});

Shape headShape(View view);

}  // namespace dolls
