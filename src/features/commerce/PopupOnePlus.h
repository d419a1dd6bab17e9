#pragma once

#include <array>
#include <string>
#include <vector>

#include "src/app/NotBuilt.h"
#include "src/ui/ZupBaseLayer.h"

// Who buys cash for a friend gets as much himself. At the next start each hears of it; where he can't, the start goes
// on without.

/// What friends have bought for the player, one gift after the other.
class PopupOnePlusReceive : public ZupBaseLayer {
 public:
  /// Who, and what.
  using Gifts = std::vector<std::array<std::string, 2>>;

  static PopupOnePlusReceive* create(const Gifts& /*gifts*/) {
    notBuilt("PopupOnePlusReceive::create");
    return nullptr;
  }
};

/// Who thanks the player for such a gift.
class PopupOnePlusThank : public ZupBaseLayer {
 public:
  /// The member's number, his name and his picture.
  using Thanks = std::vector<std::array<std::string, 3>>;

  static PopupOnePlusThank* create(const Thanks& /*thanks*/) {
    notBuilt("PopupOnePlusThank::create");
    return nullptr;
  }
};
