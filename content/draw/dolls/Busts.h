#pragma once

#include "content/draw/dolls/Cells.h"

namespace dolls {

/// Somebody from his hair down to his chest, as he stands in the shop, by the numbers of what he wears.
struct Bust {
  BareBody body = woman;
  int hair = 0;
  int face = 1;
  int top = 0;  // none: bare shoulders
  Mood mood = calm;
};

/// From the front, with the neck at the origin. What is `painted` lies on his skin, beneath eyes, mouth and hair.
void drawBust(Canvas& canvas, const Bust& bust, const std::function<void()>& painted = {});

Shape headShape(View view);

}  // namespace dolls
