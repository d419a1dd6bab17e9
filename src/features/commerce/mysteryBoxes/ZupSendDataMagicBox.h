#pragma once

#include "src/app/Money.h"

/// Requests about mystery boxes and the gold keys that open them.
namespace ZupSendDataMagicBox {

/// Requests how many gold keys the player has.
void callGetMagicBox();

/// Returns the server's number for paying for a box with this kind of money.
int payKindOf(Money money);
/// Returns the kind of money for one of the server's numbers.
Money moneyOf(int payKind);
/// Opens a mystery box. `payKind` is the result of payKindOf().
void callBuyMagicBox(int boxId, int payKind, int price);

}  // namespace ZupSendDataMagicBox

namespace ZupSendData {

/// Opens a mystery box with a request of the older kind, whose values have names (net/ZupSendData.h). Nothing calls
/// this at the moment, because the game uses callBuyMagicBox().
void callAddMagicBox(int boxId, Money money);

}  // namespace ZupSendData
