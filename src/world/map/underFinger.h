#pragma once

#include <functional>
#include <optional>

#include "engine/Geometry.h"
#include "src/app/IntPoint.h"

class Furniture;

// What lies under a finger, at a point of the window

/// The frontmost piece that is meant, to the pixel of its picture; null where there is none. Only what stands on the
/// shop's floor is meant, unless told otherwise.
Furniture* furnitureUnderFinger(Point window);
Furniture* furnitureUnderFinger(Point window, const std::function<bool(const Furniture&)>& isMeant);

/// Nothing beside the map.
std::optional<IntPoint> tileUnderFinger(Point window);
