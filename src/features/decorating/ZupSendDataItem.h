#pragma once

#include <cstdint>

#include "engine/Value.h"
#include "src/app/Money.h"

/// Requests about the shop's furniture.
namespace ZupSendDataItem {

/// What the player pays for furniture, and the experience for buying it. For a sale, `gold` is negative.
struct Purchases {
  int64_t gold = 0;
  int cash = 0;
  int hearts = 0;
  int experience = 0;
};
/// Saves the shop. `changes` contains its new layout, the cabinets and sales stands that are new, gone or moved, and
/// the purchase or sale if there is one. `hasStoppedFurnishing` tells the server whether the player has left the
/// furnishing mode. Does nothing in a friend's shop.
void callMyShopDP(const Purchases& purchases, const Value::Map& changes, bool hasStoppedFurnishing);
/// Requests the list of all furniture that the player owns.
void callMyShopItem();

}  // namespace ZupSendDataItem

namespace ZupSendDataUser {

/// Requests a larger shop. `newSize` is the length of each side in tiles. The player pays in `currency`.
void callExtendMap(int newSize, Money currency);

}  // namespace ZupSendDataUser

namespace ZupSendDataCollection {

/// Requests the player's collections of items. The game doesn't send this request at the moment.
void callZupSendDataCollitemMy();

}  // namespace ZupSendDataCollection

namespace ZupSendData {

/// Requests how many pieces of each kind of furniture the player can place. The game ignores the reply, because it
/// has its own table of these limits.
void callGetFSlot();

}  // namespace ZupSendData
