#pragma once

#include <array>

#include "engine/Geometry.h"

/// Decides at random whether the player wins gold and experience for cleaning, and returns the amounts. The rewards
/// drop at a point of the map's layer and are saved. In each array, the first number is for gold and the second for
/// experience. `chances` are in percent.
std::array<int, 2> dropCleaningBonus(const std::array<int, 2>& chances, const std::array<int, 2>& amounts,
                                     Point mapPosition);
