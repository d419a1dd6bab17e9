#pragma once

#include "content/draw/Canvas.h"

/// A teddy bear that sits at {0, 0} and is 64 pixels high.
void teddy(Canvas& canvas);
