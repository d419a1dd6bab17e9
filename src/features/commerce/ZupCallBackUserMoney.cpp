#include "src/features/commerce/ZupCallBackUserMoney.h"

#include <algorithm>

#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/applyTotals.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/AllClean.h"
#include "src/features/commerce/CPannelAddCashGoldNew.h"
#include "src/features/commerce/CPannelFShopAddCashGold.h"
#include "src/features/commerce/PopupBuyTrash.h"
#include "src/features/commerce/PopupDailySale.h"
#include "src/features/commerce/PopupFirstBuyEvent.h"
#include "src/features/commerce/PopupMonthSale.h"
#include "src/features/commerce/cashShops.h"
#include "src/features/commerce/startOffers.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/tellPlay.h"

namespace {

AllCleanDataManager& cleaner() { return *AllCleanDataManager::getInstance(); }

/// Sales begin at this level.
constexpr int shopperLevel = 5;

/// The shop for cash and gold, if it is open, here or at a friend's.
void refreshCashShop() {
  tellScreen(&CPannelAddCashGoldNew::resetGoldCash);
  tellScreen(&CPannelFShopAddCashGold::resetGoldCash);
}

void endFirstBuyBonus() {
  if (player().firstBuyFlag != 0 || player().getM_level() < shopperLevel) return;
  player().firstBuyFlag = 1;
  tellScreen(&CPannelAddCashGoldNew::resetBonusCheck);
}

void payMonthSaleKeys() {
  if (const int keys = player().getMonthSaleRewardKey(); keys > 0) player().addGoldKey(keys);
  player().setMonthSaleRewardKey(0);
}

/// Refused or not, nothing of it belongs to the next one.
void endPurchase(const Reply& reply) {
  cashShops::endPaymentWait();
  if (reply.isAnswer()) ZupSendData::forgetReceipt();
  player().purchase = {};
  if (!reply.ok()) player().setMonthSaleRewardKey(0);
  // Whatever has become of it, nobody should pay for the same offer twice.
  tellScreen(&PopupDailySale::onPaid);
  tellScreen(&PopupFirstBuyEvent::onClose);
}

const Replies replies({{"extendmap", ZupCallBackUser::callBackExtendMap},
                       {"buygold", ZupCallBackUser::callBackBuyGold},
                       {"crosscash", ZupCallBackUser::callBackCrossProm},
                       {"checkitem", ZupCallBackUser::callBackBuyCash},
                       {"checkitemf", ZupCallBackUser::callBackBuyFirstCash},
                       {"chkfirstpayment", ZupCallBackUser::callBackIsMonthSale},
                       {"checkspecialitem", ZupCallBackUser::callBackDailySale},
                       {"checkgarbagefinditem", ZupCallBackUser::callBackGetAutoTrashInfo},
                       {"buygarbagefinditem", ZupCallBackUser::callBackBuyAutoTrash}});

}  // namespace

void ZupCallBackUser::callBackExtendMap(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  const Reply data = reply["data"];
  const int size = data.at(0).asInt();
  if (!play || !reply.ok() || size < 1) return;
  player().reduceHearts(std::max<int64_t>(0, data.at(3).asInt64()));
  player().reduceCash(std::max(0, data.at(2).asInt()));
  EffectManager::countAll();
  applyTotals(reply["sdata"], {Total::gold, Total::cash});
  UIDecoShop::processAfterShopExtend(size);
  QuestBook* quests = QuestBook::getInstance();
  if (quests->IsLiveQuestKind(QuestKind::shopExtended)) quests->Change_Quest_Value(QuestKind::shopExtended, size, 1);
}

void ZupCallBackUser::callBackBuyGold(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!play || !reply.ok()) return;
  applyTotals(reply["sdata"], {Total::gold, Total::cash});
  refreshCashShop();
  endFirstBuyBonus();
}

void ZupCallBackUser::callBackCrossProm(const Reply& reply) {
  if (reply.ok()) applyTotals(reply["sdata"], {Total::gold, Total::cash});
}

void ZupCallBackUser::callBackBuyCash(const Reply& reply) {
  endPurchase(reply);
  GameScene* play = ZupUtility::getGameScene();
  if (!play || !reply.ok()) return;
  if (reply["sdata"]["cash"].asInt() > 0) applyTotals(reply["sdata"], {Total::cash});
  refreshCashShop();
  if (player().getMonthSaleState() == 1) player().setMonthSaleState(0);
  payMonthSaleKeys();
  endFirstBuyBonus();
}

void ZupCallBackUser::callBackBuyFirstCash(const Reply& reply) {
  endPurchase(reply);
  GameScene* play = ZupUtility::getGameScene();
  if (!play || !reply.ok()) return;
  player().firstBuyFlag = 1;
  applyTotals(reply["sdata"], {Total::cash});
  payMonthSaleKeys();
  cleaner().state = AllCleanDataManager::asked;
  ZupSendDataUser::callGetAutoTrashInfo();
  tellScreen(&CPannelAddCashGoldNew::resetBonusCheck);
  refreshCashShop();
}

void ZupCallBackUser::callBackIsMonthSale(const Reply& reply) {
  const bool isKnown = reply.ok() && reply["data"].size();
  if (isKnown) player().setMonthSaleState(reply["data"].at(0).asInt());
  const bool isAskedByStart = reply.echo().at(0).asInt() <= 0;
  if (!isAskedByStart || !PlayState::current().isPlaying) return;
  if (isKnown && player().getMonthSaleState() == 1) onStartMonthSale(PopupMonthSale::startOfPlay);
  else startOffers::askForSale();
}

void ZupCallBackUser::callBackDailySale(const Reply& reply) {
  if (!PlayState::current().isPlaying) return;
  const int item = reply.ok() ? reply["data"].at(0).asInt() : 0;
  if (item < 1 || item > 3) return startOffers::end();
  player().setDailyItem(item);
  onStartDailySale();
}

void ZupCallBackUser::callBackGetAutoTrashInfo(const Reply& reply) {
  if (!reply.ok() || !reply["data"].size()) return;
  cleaner().setRestTimeDate(reply["data"].at(0).asText());
  cleaner().CheckRestTimeDate();
}

void ZupCallBackUser::callBackBuyAutoTrash(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  const Reply data = reply["data"];
  if (!play || !reply.ok() || !data.size()) return;
  cleaner().setRestTimeDate(data.at(2).asText());
  cleaner().state = AllCleanDataManager::asked;
  cleaner().CheckRestTimeDate();
  if (Money{data.at(0).asInt()} == Money::cash) applyListedTotals(data, {Total::cash}, 1);
  refreshCashShop();
  tellScreen(&PopupBuyTrash::onBuyOk);
}
