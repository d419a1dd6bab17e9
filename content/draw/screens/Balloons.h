#pragma once

#include <vector>

#include "content/draw/Canvas.h"

using Fill = std::vector<Color>;

/// Where it ends, from the middle of the lower rim.
struct Tail {
  double aside, length;
};

/// What somebody says or thinks: a rounded body whose tail points at him.
void balloon(Canvas& canvas, Box body, const Tail& tail, const Fill& fill);
