#pragma once

#include <cstdint>

#include "src/data/Table.h"

/// A size that the shop can grow to, and what that costs.
struct ShopSizeData {
  int ShopLevel = 0;  // number of the size, from 0
  int X = 0;          // length of a side, in tiles
  int Level = 0;      // the player's level from which the shop can have it
  int price = 0;      // a Money; it decides which of the next four prices counts
  int64_t free = 0;
  int64_t gold = 0;
  int64_t cash = 0;
  int64_t heart = 0;
  int deco = 0;  // the popularity that the shop must have
};

class ShopSizeManager : public Table<ShopSizeData, ShopSizeManager> {
 public:
  ShopSizeManager();
  const ShopSizeData* getItemByStep(int step) const { return first(&ShopSizeData::ShopLevel, step); }
  const ShopSizeData* getItemByTiles(int tilesPerSide) const { return first(&ShopSizeData::X, tilesPerSide); }
};
