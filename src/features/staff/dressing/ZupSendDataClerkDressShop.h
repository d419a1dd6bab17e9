#pragma once

#include "engine/Value.h"

/// Requests about the clerks' clothes.
namespace ZupSendDataClerkDressShop {

void callLicenseBeautyClerkDressList();
/// `clothes` contains what is bought, and what each clerk will wear. The dressing shop ignores taps on clothes until
/// the reply has arrived.
void callDataBeautyClerkDressBuy(const Value::Map& clothes, int gold, int cash, int count);

}  // namespace ZupSendDataClerkDressShop
