#pragma once

#include <vector>

#include "content/draw/Canvas.h"

using Fill = std::vector<Color>;

/// The end of a balloon's tail, measured from the middle of the balloon's lower edge.
struct Tail {
  double aside, length;
};

/// A balloon for what a person says or thinks. `body` is its rounded part, and its tail points at the person.
void balloon(Canvas& canvas, Box body, const Tail& tail, const Fill& fill);
