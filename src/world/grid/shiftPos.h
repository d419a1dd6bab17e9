#pragma once

#include "src/app/IntPoint.h"

namespace ZupUtility {

/// A step of `b` - `a` and `d` on the staggered grid, from row a + b and column c.
IntPoint shiftPos(int a, int b, int c, int d);

}  // namespace ZupUtility
