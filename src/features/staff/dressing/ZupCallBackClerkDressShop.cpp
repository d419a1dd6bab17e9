#include "src/data/inventories/CharacItemsInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/staff/dressing/DressPurchase.h"
#include "src/features/staff/dressing/UIClerkDressShop.h"
#include "src/features/staff/dressing/ZupSendDataClerkDressShop.h"
#include "src/features/staff/dressing/dressMessages.h"
#include "src/net/ZupCallBack.h"
#include "src/play/callIfOpen.h"
#include "src/play/resyncShop.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/world/people/DecoPopPoint.h"

namespace {

void reportBought(int garments) {
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::clothesBought, 0, garments);
}

/// How many garments the player has.
int allGarments() {
  int count = 0;
  for (const auto* own : CharacItemsInven::getInstance()->getList()) count += own->amount;
  return count;
}

}  // namespace

namespace ZupCallBackClerkDressShop {

/// Called with the list of the player's clothes.
void callBackBeautyClerkDressList(const Reply& reply) {
  if (!reply.ok()) return;
  for (const Reply piece : ZupCallBack::dataListOf(reply))
    CharacItemsInven::getInstance()->set(piece.at(0).asInt(), piece.at(1).asInt(), piece.at(2).asAmount());
  CharacItemsInven::getInstance()->updateWornCounts();
}

/// Called after the player has bought clothes or dressed a clerk.
void callBackBeautyClerkDressBuy(const Reply& reply) {
  DressPurchase::finish(reply.ok());
  if (reply.ok()) {
    if (const int garments = reply.echo().at(0).asAmount(); garments > 0) reportBought(garments);
    DecoPopPoint::UpdatePopularPoint();
  } else if (reply.isInDoubt()) {
    afterResyncIfMore(allGarments, reportBought);
  }
  callIfOpen(&UIClerkDressShop::ResultBuyClothes, reply.ok());
  if (reply.wasRefused()) PopupXmlOneButton::open(dressMessages::clothesNotChanged);
}

}  // namespace ZupCallBackClerkDressShop

namespace {

const Replies replies({{"myclothes", ZupCallBackClerkDressShop::callBackBeautyClerkDressList, harmless,
                        ZupSendDataClerkDressShop::callLicenseBeautyClerkDressList},
                       {"myclerkdp", ZupCallBackClerkDressShop::callBackBeautyClerkDressBuy}});

}  // namespace
