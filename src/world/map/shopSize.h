#pragma once

#include <vector>

#include "src/app/IntPoint.h"

/// Returns the length of the shop's sides in tiles. `shopLevel` is the shop's extension step: 0 for the smallest
/// size, 1 for the next one, and so on. For a step after the last one, returns one tile more than for the last one.
int getShopSizeWithShopLevel(int shopLevel);
/// Returns the extension step for a length of the shop's sides in tiles. If no shop has sides of that length, also
/// returns 0, the step of the smallest size.
int getShopLevelWithShopSize(int size);

/// The tiles that are added when the shop's sides grow to `size` tiles: the two lower edges, from left to right.
std::vector<IntPoint> getListExtendAreaTilePoint(int size);
