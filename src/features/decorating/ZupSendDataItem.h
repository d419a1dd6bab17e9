#pragma once

#include <cstdint>

#include "engine/Value.h"
#include "src/app/Money.h"

/// Requests about the shop's furniture.
namespace ZupSendDataItem {

/// What the purchases since the last save come to. Sales count against them.
struct Purchases {
  int64_t gold = 0;
  int cash = 0;
  int hearts = 0;
  int experience = 0;
};
/// Saves the shop. `placement` holds the pieces that came, went and moved. Does nothing in a friend's shop.
void callMyShopDP(const Purchases& purchases, const Value::Map& placement, bool exitDpMode);
void callMyShopItem();

}  // namespace ZupSendDataItem

namespace ZupSendDataUser {

/// Makes the shop larger.
void callExtendMap(int newSize, Money money);

}  // namespace ZupSendDataUser

/// Requests about all collections, for a screen of their own.
namespace ZupSendDataCollection {

void callZupSendDataCollitemMy();

}  // namespace ZupSendDataCollection

namespace ZupSendData {

/// How many pieces of each kind may stand.
void callGetFSlot();

}  // namespace ZupSendData
