#pragma once

#include "content/draw/Canvas.h"

namespace dolls {

/// Draws the picture that the dressing shop shows of an item, as large as the box allows. `name` is the name of the
/// doll's sheet, for example "top_4".
void showGarment(Canvas& canvas, const std::string& name, Box box);

}  // namespace dolls
