#include "src/features/decorating/ZupSendDataItem.h"

#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

/// Saves the shop on the server.
void ZupSendDataItem::callMyShopDP(const Purchases& purchases, const Value::Map& placement, bool exitDpMode) {
  if (isVisitingFriend()) return;
  Request request("myshopdp");
  request.addUserId()
      .addNumber(purchases.gold)
      .addNumber(purchases.cash)
      .addNumber(purchases.hearts)
      .add(placement)
      .addNumber(0)  // not used by the server
      .addNumber(purchases.experience)
      .addField("rdata2", exitDpMode ? "exitDpMode_true" : "exitDpMode_false");
  if (exitDpMode) request.send(Procedure::item);
  else request.sendOnce(Procedure::item);  // so that several taps don't buy several pieces
}

/// Requests the list of all furniture that the player owns.
void ZupSendDataItem::callMyShopItem() { Request("myitem").addUserId().send(Procedure::item); }

/// Requests the player's collections.
void ZupSendDataCollection::callZupSendDataCollitemMy() {
  Request("collitemmy").addUserId().send(Procedure::collection);
}

/// Requests how many pieces of each kind of furniture the player can place.
void ZupSendData::callGetFSlot() { sendNamedValues("getfslot", {{"user_id", player().userId()}}); }

/// Requests a larger shop.
void ZupSendDataUser::callExtendMap(int newSize, Money money) {
  Request("extendmap")
      .addUserId()
      .addNumber(newSize)
      .addNumber(static_cast<int>(money))
      .addNumber(ZupSendData::clientType)
      .sendOnce(Procedure::user);
}
