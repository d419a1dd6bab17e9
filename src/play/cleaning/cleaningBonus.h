#pragma once

#include <array>

#include "engine/Geometry.h"

/// Gives the player gold and experience, each with its own chance in percent. What he wins is saved, and drops at a
/// point of the map's layer. Returns the gold and the experience that were won.
std::array<int, 2> dropCleaningBonus(const std::array<int, 2>& chances, const std::array<int, 2>& amounts,
                                     Point mapPosition);
