#pragma once

#include "engine/Value.h"

/// Requests about the clerks' clothes.
namespace ZupSendDataClerkDressShop {

void callLicenseBeautyClerkDressList();
/// `clothes` says what is bought, and what each clerk will wear. `count` is the number of garments. Until the reply
/// has arrived, the dressing shop ignores taps on clothes.
void callDataBeautyClerkDressBuy(const Value::Map& clothes, int gold, int cash, int count);

}  // namespace ZupSendDataClerkDressShop
