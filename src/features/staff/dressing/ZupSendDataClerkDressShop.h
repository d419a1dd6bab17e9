#pragma once

#include "engine/Value.h"

namespace ZupSendDataClerkDressShop {

/// Requests the list of the player's clothes.
void callLicenseBeautyClerkDressList();
/// Buys clothes, or dresses a clerk in clothes that the player already has. `clothes` says what is bought, and what
/// the clerk will wear. The prices are totals. `garmentCount` is how many new pieces the clerk puts on, whether they
/// are bought or not. Until the reply has arrived, the dressing shop ignores taps on clothes.
void callDataBeautyClerkDressBuy(const Value::Map& clothes, int goldPrice, int cashPrice, int garmentCount);

}  // namespace ZupSendDataClerkDressShop
