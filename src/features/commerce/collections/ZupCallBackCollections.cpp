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

/// `collection` contains the number of the collection and the amount.
void setCount(const Reply& collection) {
  if (collection.at(1).isNumber())
    CollectInven::getInstance()->set(collection.at(0).asInt(), collection.at(1).asAmount());
}

/// Shows the new amount after a request about one collection.
void showCount(const Reply& collection) {
  setCount(collection);
  callIfOpen(&UICollectItem::loadBox);
}

constexpr char notReceivedText[] = "아이템을 받지 못했어요.";

/// A number says how many elements the reply's data must have.
const Replies replies({
    {"getcollectitem", ZupCallBackCollections::callBackGetCollectItem, harmless,
     ZupSendDataSocial::callGetCollectItem},
    {"setcollectitem", ZupCallBackCollections::callBackSetCollectItem, ZupSendDataSocial::callGetCollectItem},
    {"exchangecollectitem", ZupCallBackCollections::callBackExchangeCollectItem, 2},
    {"buycashcollectitem", ZupCallBackCollections::callBackBuyCashCollectItem, 2},
});

}  // namespace

void ZupCallBackCollections::callBackGetCollectItem(const Reply& reply) {
  if (!reply.ok()) return;
  for (const Reply collection : reply["data"]) setCount(collection);
  callIfOpen(&UICollectItem::loadBox);
}

/// Called when the player has got things by asking a friend or by paying.
void ZupCallBackCollections::callBackSetCollectItem(const Reply& reply) {
  if (!reply.ok() || reply["data"].size() == 0) return;
  constexpr int bought = 3;
  if (reply.echo().at(0).asInt() == bought) player().reduceCash(1);
  const Friend askedFriend = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(reply.echo().at(1).asInt64());
  if (askedFriend) askedFriend->strLastMessage = reply["sdata"]["dttm"].asText().substr(0, 6);
  showCount(reply["data"]);
}

void ZupCallBackCollections::callBackExchangeCollectItem(const Reply& reply) {
  if (!reply.ok()) {
    callIfOpen(&PopupBuyLmtrl::onSelectNo);
    return showRefusal(reply, notReceivedText);
  }
  showCount(reply["data"]);
  callIfOpen(&PopupBuyLmtrl::onBuyOk);
}

void ZupCallBackCollections::callBackBuyCashCollectItem(const Reply& reply) {
  if (!reply.ok()) return showRefusal(reply, notReceivedText);
  applyListedTotals(reply["data"], {Total::cash}, /*first=*/1);
  PopupXmlOneButton::openWithText(cashShops::rewardBought, "아이템이 구매되었습니다.",
                                  "구매된 아이템은 상점->내아이템에 보관되어 있습니다.");
}
