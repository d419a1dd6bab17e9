#include "src/data/inventories/CharacItemsInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/staff/dressing/OutfitChange.h"
#include "src/features/staff/dressing/UIClerkDressShop.h"
#include "src/features/staff/dressing/ZupSendDataClerkDressShop.h"
#include "src/features/staff/dressing/dressMessages.h"
#include "src/net/ZupCallBack.h"
#include "src/play/callIfOpen.h"
#include "src/play/resyncShop.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/world/people/DecoPopPoint.h"

namespace {

/// Tells the quests that garments were bought. Dressing a clerk in garments that the player already has counts, too.
void reportGarmentsToQuests(int garmentCount) {
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::clothesBought, 0, garmentCount);
}

int countGarments() {
  int count = 0;
  for (const auto* own : CharacItemsInven::getInstance()->getList()) count += own->amount;
  return count;
}

}  // namespace

namespace ZupCallBackClerkDressShop {

/// Called with the list of the player's clothes.
void callBackBeautyClerkDressList(const Reply& reply) {
  if (!reply.ok()) return;
  // The columns: kind, type, amount
  for (const Reply piece : ZupCallBack::dataListOf(reply))
    CharacItemsInven::getInstance()->set(piece.at(0).asInt(), piece.at(1).asInt(), piece.at(2).asAmount());
  CharacItemsInven::getInstance()->updateWornCounts();
}

/// The reply to OutfitChange::send().
void callBackBeautyClerkDressBuy(const Reply& reply) {
  OutfitChange::finish(reply.ok());
  // The echo contains how many new pieces the clerk puts on. There are none if the clerk only takes something off.
  const int garmentCount = reply.ok() ? reply.echo().at(0).asAmount() : 0;
  if (garmentCount > 0) reportGarmentsToQuests(garmentCount);
  if (reply.ok()) {
    DecoPopPoint::UpdatePopularPoint();
  } else if (reply.isInDoubt()) {
    // The reply was lost, so the game loads the shop again. If the player has more garments after that, the server
    // has accepted the purchase.
    afterResyncIfIncreased(countGarments, reportGarmentsToQuests);
  }
  callIfOpen(&UIClerkDressShop::ResultBuyClothes, /*hasNewClothes=*/garmentCount > 0);
  if (reply.wasRefused()) PopupXmlOneButton::open(dressMessages::clothesNotChanged);
}

}  // namespace ZupCallBackClerkDressShop

namespace {

const ReplyHandlers handlers({{"myclothes", ZupCallBackClerkDressShop::callBackBeautyClerkDressList, harmlessIfLost,
                               ZupSendDataClerkDressShop::callLicenseBeautyClerkDressList},
                              {"myclerkdp", ZupCallBackClerkDressShop::callBackBeautyClerkDressBuy}});

}  // namespace
