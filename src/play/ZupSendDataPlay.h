#pragma once

#include "engine/Value.h"

// Requests that the play scene sends. Those of the features are in the features' own folders.

namespace ZupSendDataItem {

/// Collects what a stand has earned, and lets it sell again. `standKey` is the server's key for it.
void callResetCabinet(int standKey);

}  // namespace ZupSendDataItem

namespace ZupSendDataMagicBox {

/// Tells the server that the player has picked up a gold key.
void callSetMagicBox();

}  // namespace ZupSendDataMagicBox

namespace ZupSendDataSocial {

/// Tells the server that the player has cleaned the shop of the visited friend.
void callAllCleanFriendShop();

}  // namespace ZupSendDataSocial

namespace ZupSendData {

/// Adds friendship points between the player and these users. `unusedFlag` is required, but always 0.
void callViralUpdate(int unusedFlag, const Value::List& userIds);
/// Requests which materials the player owns. Clothes are made from them.
void callMyMtrlLoad();
/// Calls callMyMtrlLoad(), but only once after each sign-in.
void getOneTimeMtrlInfo();

}  // namespace ZupSendData
