#pragma once

#include "src/app/Money.h"

/// Requests about mystery boxes and the gold keys that open them.
namespace ZupSendDataMagicBox {

void callGetMagicBox();

// On the wire, what a box is opened with has numbers of its own.
int payKindOf(Money money);
Money moneyOf(int payKind);
void callBuyMagicBox(int box, int payKind, int price);

}  // namespace ZupSendDataMagicBox

namespace ZupSendData {

/// Buys one with values that have names.
void callAddMagicBox(int box, Money money);

}  // namespace ZupSendData
