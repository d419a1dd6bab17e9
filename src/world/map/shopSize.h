#pragma once

#include <vector>

#include "src/app/IntPoint.h"

/// Convert between the shop's extension step (`shopLevel`) and the length of its sides in tiles. For a step after the
/// last one, the length is one tile more than for the last.
int getShopSizeWithShopLevel(int shopLevel);
int getShopLevelWithShopSize(int size);

/// The tiles that are added when a shop grows to this size: its two lower edges, from left to right.
std::vector<IntPoint> getListExtendAreaTilePoint(int size);
