#include "src/features/decorating/ZupSendDataItem.h"

#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

void ZupSendDataItem::callMyShopDP(const Purchases& purchases, const Value::Map& changes, bool hasStoppedFurnishing) {
  if (isVisitingFriend()) return;
  Request request("myshopdp");
  request.addUserId()
      .addNumber(purchases.gold)
      .addNumber(purchases.cash)
      .addNumber(purchases.hearts)
      .add(changes)
      .addNumber(0)  // not used by the server
      .addNumber(purchases.experience)
      .addField("rdata2", hasStoppedFurnishing ? "exitDpMode_true" : "exitDpMode_false");
  if (hasStoppedFurnishing) request.send(ServerScript::item);
  else request.sendOnce(ServerScript::item);  // so that several taps don't buy several pieces
}

void ZupSendDataItem::callMyShopItem() { Request("myitem").addUserId().send(ServerScript::item); }

void ZupSendDataCollection::callZupSendDataCollitemMy() {
  Request("collitemmy").addUserId().send(ServerScript::collection);
}

void ZupSendData::callGetFSlot() { sendNamedValues("getfslot", {{"user_id", player().userId()}}); }

void ZupSendDataUser::callExtendMap(int newSize, Money currency) {
  Request("extendmap")
      .addUserId()
      .addNumber(newSize)
      .addNumber(static_cast<int>(currency))
      .addNumber(ZupSendData::clientType)
      .sendOnce(ServerScript::user);
}
