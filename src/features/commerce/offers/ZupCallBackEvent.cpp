#include "src/features/commerce/offers/ZupCallBackEvent.h"

#include <array>
#include <string>
#include <utility>
#include <vector>

#include "src/app/ClearAtSignOut.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/features/commerce/cashShop/CPannelAddCashGoldNew.h"
#include "src/features/commerce/offers/PopupDailySale.h"
#include "src/features/commerce/offers/PopupMonthSale.h"
#include "src/features/commerce/offers/PopupOnePlus.h"
#include "src/features/commerce/offers/ZupSendDataEvent.h"
#include "src/features/commerce/offers/startupOffers.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/progress/CPannelReview.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/Prompts.h"
#include "src/play/callIfOpen.h"

namespace {

/// Reads the notices of a reply: their number, and then the texts of each one. A notice whose texts are incomplete is
/// left out.
template <size_t textsPerNotice>
std::vector<std::array<std::string, textsPerNotice>> readNotices(const Reply& reply) {
  std::vector<std::array<std::string, textsPerNotice>> notices;
  if (!reply.ok()) return notices;
  const Reply data = reply["data"];
  for (size_t i = 1; i + textsPerNotice <= data.size() && static_cast<int>(notices.size()) < data.at(0).asInt();)
    for (std::string& text : notices.emplace_back()) text = data.at(i++).asText();
  return notices;
}

/// The player's level when the game last asked for a review, or 0 if it hasn't asked yet.
int lastReviewLevel = 0;
const ClearAtSignOut atSignOut([] { lastReviewLevel = 0; });

bool isLevelHighEnoughForSales() { return player().getM_level() >= cashShops::firstLevelWithSales; }

/// Sends the next request of the chain (see ZupCallBackEvent.h): for the month's sale if the player has just taken
/// the daily bonus, otherwise for the part-time jobs.
void requestSaleOrJobs() {
  if (isLevelHighEnoughForSales() && std::exchange(player().isMonthSaleRequestDue, false))
    ZupSendDataUser::callMonthSale(ZupSendDataUser::showMonthSale);
  else ZupSendDataTraining::callDataTrainingOrderList(player().userId());
}

/// The handler of each reply. `harmlessIfLost` and the last function say what to do if the reply gets lost (see
/// net/ZupCallBack.h).
const ReplyHandlers handlers({
    {"geteventreward", ZupCallBackEvent::callBackEventReward},
    {"geteventrewardlist", ZupCallBackEvent::callBackEventRewardList, harmlessIfLost},
    {"checkpresentcash", ZupCallBackEvent::callBackGiftCashReceive, ZupSendDataItem::callMyShopItem},
    {"checkgivecash", ZupCallBackEvent::callBackGiftCashThank, harmlessIfLost},
    {"chkfirstpayment", ZupCallBackUser::callBackIsMonthSale, harmlessIfLost},
    {"checkspecialitem", ZupCallBackUser::callBackDailySale, harmlessIfLost},
});

}  // namespace

void ZupCallBackEvent::callBackEventReward(const Reply& reply) {
  if (reply.wasRefused()) return CPannelAddCashGoldNew::viewRewardPopup(reply.code());
  if (reply.isInDoubt()) return;
  constexpr int furnitureReward = 2;
  // Any other reward is cash. It needs no pop-up, because the player sees the new amount after callMyShopItem().
  if (reply["data"].at(0).asInt() != furnitureReward) return ZupSendDataItem::callMyShopItem();
  for (const Reply piece : reply["data"].at(1)) FurnitureInven::getInstance()->addAmount(piece.asInt());
  CPannelAddCashGoldNew::viewRewardPopup(/*code=*/0);
  // Empties the text field, because the coupon has been used.
  if (findScreen<CPannelAddCashGoldNew>()) platform().clearTextField();
}

void ZupCallBackEvent::callBackEventRewardList(const Reply& reply) {
  const Reply receivedRewards = reply["data"];
  if (!reply.ok() || !receivedRewards.isList() || receivedRewards.size() > 0) return;
  const int level = player().getM_level();
  if (std::exchange(lastReviewLevel, level) == level) return;  // the game has already asked at this level
  callIfOpen(&Prompts::queuePrompt, [level] {
    // The level differs if the player has signed out, or has reached a new level with a question of its own.
    if (level == lastReviewLevel) onStartReviewPromotion();
  });
}

void ZupCallBackEvent::callBackGiftCashReceive(const Reply& reply) {
  const PopupOnePlusReceive::Gifts gifts = readNotices<2>(reply);
  if (!gifts.empty()) ZupSendDataItem::callMyShopItem();  // its reply contains the new amount of cash
  // Without gifts, the game asks whether the month's sale is still on, but doesn't show the sale. If the sale has to
  // be shown, too, requestSaleOrJobs() sends the request later instead.
  if (gifts.empty() && isLevelHighEnoughForSales() && !player().isMonthSaleRequestDue)
    ZupSendDataUser::callMonthSale(ZupSendDataUser::onlyUpdateMonthSale);
  PopupOnePlusReceive::open(gifts, requestSaleOrJobs);
}

void ZupCallBackEvent::callBackGiftCashThank(const Reply& reply) {
  PopupOnePlusThank::open(readNotices<3>(reply), ZupSendDataUser::callGiftCashReceive);
}

void ZupCallBackUser::callBackIsMonthSale(const Reply& reply) {
  const bool isSaleStateKnown = reply.ok() && reply["data"].size();
  if (isSaleStateKnown) player().setMonthSaleState(reply["data"].at(0).asInt());
  // The reply repeats the purpose of its request. If the purpose is missing, asInt() returns -1, and the sale is
  // shown, too.
  const bool isSaleToBeShown = reply.echo().at(0).asInt() <= ZupSendDataUser::showMonthSale;
  if (!isSaleToBeShown || !PlayState::current().isPlaySceneRunning) return;
  if (isSaleStateKnown && player().getMonthSaleState() == cashShops::monthSaleOn)
    startupOffers::queueOffer([] {
      // The player may have bought something meanwhile.
      if (player().getMonthSaleState() == cashShops::monthSaleOn) onStartMonthSale(PopupMonthSale::startOfPlay);
      else startupOffers::requestDailySale();
    });
  else startupOffers::requestDailySale();
}

void ZupCallBackUser::callBackDailySale(const Reply& reply) {
  if (!PlayState::current().isPlaySceneRunning) return;
  const int saleNumber = reply.ok() ? reply["data"].at(0).asInt() : 0;
  constexpr int maxSales = 3;
  if (saleNumber < 1 || saleNumber > maxSales) return startupOffers::startQuestsAndJobs();
  startupOffers::queueOffer([saleNumber] { onStartDailySale(saleNumber); });
}
