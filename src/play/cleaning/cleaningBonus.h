#pragma once

#include <array>

#include "engine/Geometry.h"

/// Decides at random whether the player wins gold and experience for cleaning. The rewards drop at a point of the
/// map's layer and are saved. Each array contains a number for gold and then one for experience: `chances` are in
/// percent, and the result is what the player has won.
std::array<int, 2> dropCleaningBonus(const std::array<int, 2>& chances, const std::array<int, 2>& amounts,
                                     Point mapPosition);
