#pragma once

#include "src/app/Money.h"

/// Requests about mystery boxes and the gold keys that open them.
namespace ZupSendDataMagicBox {

void callGetMagicBox();
/// `payKind` is 1 for keys, 2 or 3 for cash, 4 for gold.
void callBuyMagicBox(int box, int payKind, int price);

}  // namespace ZupSendDataMagicBox

namespace ZupSendData {

/// Buys one with values that have names.
void callAddMagicBox(int box, Money money);

}  // namespace ZupSendData
