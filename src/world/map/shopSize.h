#pragma once

#include "src/app/NotBuilt.h"

/// How many tiles a side the shop has at an extension step, and the other way round.
inline int getShopSizeWithShopLevel(int /*shopLevel*/) { return notBuilt("getShopSizeWithShopLevel"), 0; }
inline int getShopLevelWithShopSize(int /*size*/) { return notBuilt("getShopLevelWithShopSize"), 0; }
