#pragma once

#include <cstdint>

#include "src/data/Table.h"

/// A size to which the player can extend the shop, and the price for it.
struct ShopSizeData {
  int extensionStep = 0;  // the number of the size (PlayerRecord::shopExtensionStep)
  int tilesPerSide = 0;
  int requiredLevel = 0;
  /// A Money, or 0 for a free extension. It decides which of the four prices below counts.
  int currency = 0;
  int64_t freePrice = 0;  // the price of a free extension, always 0
  int64_t goldPrice = 0;
  int64_t cashPrice = 0;
  int64_t heartPrice = 0;
  int requiredPopularity = 0;  // the popularity that the shop must have, if the price is in hearts
};

class ShopSizeManager : public Table<ShopSizeData, ShopSizeManager> {
 public:
  ShopSizeManager();
  const ShopSizeData* getItemByStep(int step) const { return first(&ShopSizeData::extensionStep, step); }
  const ShopSizeData* getItemByTiles(int tilesPerSide) const {
    return first(&ShopSizeData::tilesPerSide, tilesPerSide);
  }
};
