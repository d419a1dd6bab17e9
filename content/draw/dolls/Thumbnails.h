#pragma once

#include "content/draw/Canvas.h"

namespace dolls {

/// What the dressing shop shows of something that can be worn, by the name of the doll's sheet: "top_4". It fills the
/// box.
void showGarment(Canvas& canvas, const std::string& name, Box box);

}  // namespace dolls
