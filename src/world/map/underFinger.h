#pragma once

#include "engine/Geometry.h"

class Furniture;

/// What of the shop's furniture is in front at that point of the window, to the pixel of its picture; null where there
/// is nothing.
Furniture* furnitureUnderFinger(Point window);
