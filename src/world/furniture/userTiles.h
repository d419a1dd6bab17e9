#pragma once

#include <optional>

#include "src/world/furniture/FurnitureFunc.h"

/// Where the customer and the clerk are while they use a piece of furniture.
std::optional<IntPoint> customersTile(const FurnitureFunc& piece);
std::optional<IntPoint> clerksTile(const FurnitureFunc& piece);
