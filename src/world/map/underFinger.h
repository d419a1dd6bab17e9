#pragma once

#include <functional>
#include <optional>

#include "engine/Geometry.h"
#include "src/app/IntPoint.h"

class Furniture;

// These functions return what is under the player's finger. The point is in window coordinates

/// The frontmost piece of furniture on the shop's floor that is visible at that point, or null.
Furniture* furnitureUnderFinger(Point windowPosition);
/// The frontmost piece that is visible at that point and for which `condition` returns true, or null.
Furniture* furnitureUnderFinger(Point windowPosition, const std::function<bool(const Furniture&)>& condition);

/// The tile at that point, or nullopt outside the map.
std::optional<IntPoint> tileUnderFinger(Point windowPosition);
