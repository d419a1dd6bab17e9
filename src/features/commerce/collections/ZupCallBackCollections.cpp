#include "src/features/commerce/collections/ZupCallBackCollections.h"

#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/CollectInven.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/features/commerce/collections/PopupBuyLmtrl.h"
#include "src/features/commerce/collections/UICollectItem.h"
#include "src/features/commerce/collections/ZupSendDataCollections.h"
#include "src/net/ZupCallBack.h"
#include "src/play/callIfOpen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/refusal.h"

namespace {

/// `collection` contains the number of a collection, and how many of its things the player has.
void storeCollectedAmount(const Reply& collection) {
  if (collection.at(1).isNumber())
    CollectInven::getInstance()->set(collection.at(0).asInt(), collection.at(1).asAmount());
}

void storeAndShowAmount(const Reply& collection) {
  storeCollectedAmount(collection);
  callIfOpen(&UICollectItem::loadBox);
}

constexpr char notReceivedText[] = "아이템을 받지 못했어요.";

/// The handler of each reply. A number is the minimum length of the reply's "data". `harmlessIfLost` and the last
/// function say what to do if the reply gets lost (see net/ZupCallBack.h).
const ReplyHandlers handlers({
    {"getcollectitem", ZupCallBackCollections::callBackGetCollectItem, harmlessIfLost,
     ZupSendDataSocial::callGetCollectItem},
    {"setcollectitem", ZupCallBackCollections::callBackSetCollectItem, ZupSendDataSocial::callGetCollectItem},
    {"exchangecollectitem", ZupCallBackCollections::callBackExchangeCollectItem, 2},
    {"buycashcollectitem", ZupCallBackCollections::callBackBuyCashCollectItem, 2},
});

}  // namespace

void ZupCallBackCollections::callBackGetCollectItem(const Reply& reply) {
  if (!reply.ok()) return;
  for (const Reply collection : reply["data"]) storeCollectedAmount(collection);
  callIfOpen(&UICollectItem::loadBox);
}

void ZupCallBackCollections::callBackSetCollectItem(const Reply& reply) {
  constexpr int cashPerThing = 1;
  if (!reply.ok() || reply["data"].size() == 0) return;
  // echo() contains what callSetCollectItem() has sent: how the player gets the things, and the friend's number.
  if (reply.echo().at(0).asInt() == ZupSendDataSocial::thingBought) player().reduceCash(cashPerThing);
  const Friend askedFriend = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(reply.echo().at(1).asInt64());
  if (askedFriend) askedFriend->strLastMessage = reply["sdata"]["dttm"].asText().substr(0, 6);  // the date as YYMMDD
  storeAndShowAmount(reply["data"]);
}

void ZupCallBackCollections::callBackExchangeCollectItem(const Reply& reply) {
  if (!reply.ok()) {
    callIfOpen(&PopupBuyLmtrl::onSelectNo);  // closes the pop-up
    return showRefusal(reply, notReceivedText);
  }
  storeAndShowAmount(reply["data"]);
  callIfOpen(&PopupBuyLmtrl::onBuyOk);  // shows the reward
}

void ZupCallBackCollections::callBackBuyCashCollectItem(const Reply& reply) {
  if (!reply.ok()) return showRefusal(reply, notReceivedText);
  constexpr int cashTotal = 1;  // the element of "data" with the cash that is left
  applyListedTotals(reply["data"], {Total::cash}, cashTotal);
  PopupXmlOneButton::openWithText(cashShops::rewardBought, "아이템이 구매되었습니다.",
                                  "구매된 아이템은 상점->내아이템에 보관되어 있습니다.");
}
