#pragma once

#include <array>

#include "engine/Geometry.h"

/// Gold and experience, each won by its own chance in percent. What is won is saved, and drops at a place of the
/// map's layer.
std::array<int, 2> dropCleaningBonus(const std::array<int, 2>& chances, const std::array<int, 2>& amounts, Point at);
