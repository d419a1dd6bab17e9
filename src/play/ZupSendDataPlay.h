#pragma once

#include "engine/Value.h"

// What play asks the server about by itself. The features ask the rest.

namespace ZupSendDataItem {

/// Collects what a stand has earned.
void callResetCabinet(int key);

}  // namespace ZupSendDataItem

namespace ZupSendDataMagicBox {

/// The player has found a gold key.
void callSetMagicBox();

}  // namespace ZupSendDataMagicBox

namespace ZupSendDataSocial {

/// The player has cleaned the shop that he visits.
void callAllCleanFriendShop();

}  // namespace ZupSendDataSocial

namespace ZupSendData {

void callViralUpdate(int flag, const Value::List& userIds);
/// The player's materials for clothes.
void callMyMtrlLoad();
/// The same once for everybody who signs in.
void getOneTimeMtrlInfo();

}  // namespace ZupSendData
