#pragma once

#include <cstdint>

#include "src/app/Money.h"

/// Tells the player that cash or gold is missing, and offers to open the cash shop. If the player can't pay a certain
/// price, call Price::offerMoreMoney() instead: it works out the missing amount.
namespace PopupChargeCash {

void open(Money money, int64_t missingAmount);

}  // namespace PopupChargeCash
