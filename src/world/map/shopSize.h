#pragma once

#include <vector>

#include "src/app/IntPoint.h"

/// How many tiles a side the shop has at an extension step, and the other way round. Beyond the last step it would be
/// one more.
int getShopSizeWithShopLevel(int shopLevel);
int getShopLevelWithShopSize(int size);

/// The tiles of a floor of that size which a smaller one doesn't have: its lower edges, from left to right.
std::vector<IntPoint> getListExtendAreaTilePoint(int size);
