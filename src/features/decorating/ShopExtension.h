#pragma once

#include <vector>

#include "src/data/Price.h"

/// A step by which the player's shop can grow.
struct ShopExtension {
  int step = 0;
  int size = 0;   // tiles a side
  int level = 0;  // of the player who may take it
  Price price;
  int decoration = 0;  // how popular the shop has to be; only where hearts pay

  /// Those still to come.
  static std::vector<ShopExtension> offers();
  /// They come one after the other.
  bool isNext() const;
  bool isPopularEnough() const;
  /// Asks whether he wants it, or says what is missing.
  void choose() const;
};
