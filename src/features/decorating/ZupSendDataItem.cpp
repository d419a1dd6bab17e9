#include "src/features/decorating/ZupSendDataItem.h"

#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendDataItem::callMyShopDP(const Purchases& purchases, const Value::Map& placement, bool exitDpMode) {
  if (isVisitingFriend()) return;
  Request request("myshopdp");
  request.userId()
      .number(purchases.gold)
      .number(purchases.cash)
      .number(purchases.hearts)
      .add(placement)
      .number(0)  // not used by the server
      .number(purchases.experience)
      .field("rdata2", exitDpMode ? "exitDpMode_true" : "exitDpMode_false");
  if (exitDpMode) request.send(Procedure::item);
  else request.sendOnce(Procedure::item);  // so that several taps don't buy several pieces
}

void ZupSendDataItem::callMyShopItem() { Request("myitem").userId().send(Procedure::item); }

void ZupSendDataCollection::callZupSendDataCollitemMy() {
  Request("collitemmy").userId().send(Procedure::collection);
}

void ZupSendData::callGetFSlot() { sendNamedValues("getfslot", {{"user_id", player().userId()}}); }

void ZupSendDataUser::callExtendMap(int newSize, Money money) {
  Request("extendmap")
      .userId()
      .number(newSize)
      .number(static_cast<int>(money))
      .number(ZupSendData::clientType)
      .sendOnce(Procedure::user);
}
