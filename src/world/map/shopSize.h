#pragma once

#include <vector>

#include "src/app/IntPoint.h"

/// Returns the length of the shop's sides in tiles for an extension step (`shopLevel`). For a step after the last
/// one, it is one tile more than for the last.
int getShopSizeWithShopLevel(int shopLevel);
/// Returns the extension step for a length of the shop's sides in tiles.
int getShopLevelWithShopSize(int size);

/// The tiles that are added when a shop grows to this size: its two lower edges, from left to right.
std::vector<IntPoint> getListExtendAreaTilePoint(int size);
