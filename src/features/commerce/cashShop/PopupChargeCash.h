#pragma once

#include <cstdint>

#include "src/app/Money.h"

/// Cash or gold is short: shall he be taken to where there is more? Whoever has a price opens it with
/// Price::offerMore().
namespace PopupChargeCash {

void open(Money money, int64_t missing);

}  // namespace PopupChargeCash
