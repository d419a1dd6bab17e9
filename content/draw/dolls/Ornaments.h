#pragma once

#include "content/draw/dolls/Cells.h"

namespace dolls {

void adorn(Canvas& canvas, Ornament ornament, View view);

}  // namespace dolls
