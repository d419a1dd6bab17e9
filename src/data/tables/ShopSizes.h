#pragma once

#include <cstdint>

#include "src/data/Table.h"

/// A size that the shop can grow to, and what that costs.
struct ShopSizeData {
  int ShopLevel = 0;  // the step, from 0
  int X = 0;          // tiles a side
  int Level = 0;      // the player's, from which he may take it
  int price = 0;      // a Money, which says which of these counts
  int64_t free = 0;
  int64_t gold = 0;
  int64_t cash = 0;
  int64_t heart = 0;
  int deco = 0;  // how popular the shop has to be
};

class ShopSizeManager : public Table<ShopSizeData, ShopSizeManager> {
 public:
  ShopSizeManager();
  const ShopSizeData* getItemByStep(int step) const { return first(&ShopSizeData::ShopLevel, step); }
  const ShopSizeData* getItemByTiles(int aSide) const { return first(&ShopSizeData::X, aSide); }
};
