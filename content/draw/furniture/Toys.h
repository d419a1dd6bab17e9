#pragma once

#include "content/draw/Canvas.h"

/// A bear that sits on {0, 0}, 64 high.
void teddy(Canvas& canvas);
