#pragma once

#include <vector>

#include "src/data/Price.h"

/// One step by which the player's shop can be extended.
struct ShopExtension {
  int step = 0;         // number of the extension; each one is larger than the one before
  int size = 0;         // length of each side after the extension, in tiles
  int neededLevel = 0;  // the player's lowest level for the extension
  Price price;
  /// The popularity that the shop needs. It is 0 unless the extension is paid with hearts.
  int neededPopularity = 0;

  /// The extensions that the player hasn't got yet.
  static std::vector<ShopExtension> offers();
  /// Whether this is the next step. The player can't skip any.
  bool isNext() const;
  bool isPopularEnough() const;
  /// Asks whether the player wants the extension, or tells what is missing.
  void onChosen() const;
};
