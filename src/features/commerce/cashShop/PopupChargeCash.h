#pragma once

#include <cstdint>

#include "src/app/Money.h"

/// Tells the player that cash or gold is missing, and offers to open the cash shop. To show it for a price, call
/// Price::offerMissingMoney().
namespace PopupChargeCash {

void open(Money money, int64_t missing);

}  // namespace PopupChargeCash
