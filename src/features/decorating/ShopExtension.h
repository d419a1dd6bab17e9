#pragma once

#include <vector>

#include "src/data/Price.h"

/// One step by which the player's shop can be extended.
struct ShopExtension {
  int step = 0;
  int size = 0;         // length of each side in tiles
  int neededLevel = 0;  // the level that the player needs
  Price price;
  int neededPopularity = 0;  // the popularity that the shop needs; 0 unless the price is in hearts

  /// The extensions that the player hasn't got yet.
  static std::vector<ShopExtension> offers();
  /// Whether this is the next step. The player can't skip any.
  bool isNext() const;
  bool isPopularEnough() const;
  /// Asks whether the player wants the extension, or tells what is missing.
  void onChosen() const;
};
