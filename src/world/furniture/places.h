#pragma once

#include <optional>

#include "src/world/furniture/FurnitureFunc.h"

/// Where people are who use a piece: the customer, and the clerk who serves him.
std::optional<IntPoint> customersTile(const FurnitureFunc& piece);
std::optional<IntPoint> clerksTile(const FurnitureFunc& piece);
