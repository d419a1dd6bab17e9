#pragma once

#include <optional>

#include "src/world/furniture/FurnitureFunc.h"

/// The tile where a customer is while using this piece of furniture, or nullopt if that tile would be outside the
/// map.
std::optional<IntPoint> customersTile(const FurnitureFunc& piece);
/// The tile where a clerk works at this piece of furniture, or nullopt if there is none.
std::optional<IntPoint> clerksTile(const FurnitureFunc& piece);
