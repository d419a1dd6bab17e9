#pragma once

#include "src/app/Money.h"

/// Requests about mystery boxes and the gold keys that open them.
namespace ZupSendDataMagicBox {

/// Requests how many gold keys the player has.
void callGetMagicBox();

// Convert between Money and the numbers that the server uses for the ways to pay for a box
int payKindOf(Money money);
Money moneyOf(int payKind);
/// Opens a mystery box.
void callBuyMagicBox(int box, int payKind, int price);

}  // namespace ZupSendDataMagicBox

namespace ZupSendData {

/// Buys a box like callBuyMagicBox(), with a request whose values have names.
void callAddMagicBox(int box, Money money);

}  // namespace ZupSendData
