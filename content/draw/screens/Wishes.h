#pragma once

#include "content/draw/Canvas.h"

/// Signs for what people in the shop ask for. Each fills 64 x 64 units.
namespace wishes {

void advice(Canvas& canvas);
void magazine(Canvas& canvas);
void cookie(Canvas& canvas);
void coffee(Canvas& canvas);

}  // namespace wishes
