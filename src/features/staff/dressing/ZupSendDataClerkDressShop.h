#pragma once

#include "engine/Value.h"

/// Requests about the clerks' clothes.
namespace ZupSendDataClerkDressShop {

void callLicenseBeautyClerkDressList();
/// `clothes` holds what is bought and what each clerk wears from now on. The shop waits until the reply has come.
void callDataBeautyClerkDressBuy(const Value::Map& clothes, int gold, int cash, int count);

}  // namespace ZupSendDataClerkDressShop
