#include "src/features/commerce/ZupCallBackUserMoney.h"

#include <stdexcept>

#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/app/koreanParticle.h"
#include "src/app/paths.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/applyTotals.h"
#include "src/data/tables/AllClean.h"
#include "src/features/commerce/cashShop/PopupBuyTrash.h"
#include "src/features/commerce/cashShop/UIGoodsShop.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/features/commerce/mysteryBoxes/ZupSendDataMagicBox.h"
#include "src/features/commerce/offers/PopupDailySale.h"
#include "src/features/commerce/offers/PopupFirstBuyEvent.h"
#include "src/features/commerce/offers/presents.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/ActivitySave.h"
#include "src/play/GameScene.h"
#include "src/play/callIfOpen.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/resyncShop.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/shortenName.h"
#include "src/ui/uiutil.h"

namespace {

AllCleanDataManager& cleanerData() { return *AllCleanDataManager::getInstance(); }

/// Reads until when the player has paid for the automatic cleaner. If the reply has no date, the known date stays
/// valid.
void updateCleaningEnd(const Reply& endDate) {
  if (const std::string date = endDate.asText(); !date.empty()) cleanerData().setRestTimeDate(date);
  // CheckRestTimeDate() works out how many seconds are left, but only in this state.
  cleanerData().state = AllCleanDataManager::endTimeRequested;
  cleanerData().CheckRestTimeDate();
}

/// Updates the cash shop if it is open, and shows `text` there. An empty text isn't shown.
void showInOpenShop(const std::string& text) {
  if (UIGoodsShop* shop = UIGoodsShop::findOpenShop()) shop->showNews(text);
}

/// Tells the player how a purchase has ended: in the cash shop if it is open, otherwise in a message. The shop isn't
/// open if the player has bought an offer, or if the purchase was only confirmed at the next start of the game.
void showPurchaseResult(const std::string& headline, const std::string& details) {
  if (UIGoodsShop* shop = UIGoodsShop::findOpenShop()) return shop->showNews(headline + ' ' + details);
  const auto addDetails = [details](PopupXmlOneButton& popup) {
    constexpr Size twoLines{236, 24};
    auto* text = new Label(details, fontFile, 10, twoLines, Label::Align::centre, textColors::brown);
    text->setPosition(smallMessage::secondLine.position);
    text->fitTextToBox();
    popup.addChild(text, /*z=*/100);
  };
  PopupXmlOneButton::open({.kind = cashShops::purchaseResult,
                           .script = smallMessage::scriptWithHeart,
                           .title = {smallMessage::firstLine, headline},
                           .addContent = addDetails});
}

/// Returns all presents that come with a purchase of cash. `firstPurchasePresents` contains those for a first
/// purchase, or nothing.
Presents presentsForPurchase(const Reply& reply, const Presents& firstPurchasePresents) {
  // echo() contains what the game has sent with the receipt: the payment's key, the receiver of a present, and the
  // number of today's sale.
  const int saleNumber = reply.echo().at(2).asInt();
  Presents all = presents::ofDailySale(saleNumber);
  for (const Presents& otherPresents : {firstPurchasePresents, presents::ofMonthSale()})
    all.insert(all.end(), otherPresents.begin(), otherPresents.end());
  return all;
}

/// Called when the server hasn't accepted the receipt of a payment. Tells the player that the game sends it again at
/// its next start, but only while a shop or an offer is open. Otherwise the message would appear at every start.
void showReceiptPending() {
  if (UIGoodsShop::findOpenShop() || findScreen<PopupDailySale>() || findScreen<PopupFirstBuyEvent>())
    showPurchaseResult("결제 확인이 늦어지고 있어요.", "다음에 접속하면 다시 확인해 드려요.");
}

/// Closes the open offers, even if the server has refused. Otherwise the player could pay for the same offer again.
void closeOffers() {
  callIfOpen(&PopupDailySale::onReceiptReply);
  callIfOpen(&PopupFirstBuyEvent::onClose);
}

/// Adds what was bought, and the presents. `totals` contains how much cash and how many hearts the player has now.
void addPurchase(const Reply& totals, const Presents& presents) {
  // 0 stands for an unknown total.
  if (totals["cash"].asInt() > 0) applyTotals(totals, {Total::cash});
  if (totals["heart"].asInt() > 0) applyTotals(totals, {Total::hearts});
  else player().addHearts(presents::amountOf(Present::hearts, presents));
  // The new gold keys are added at once, so that the player sees them. callGetMagicBox() then requests their exact
  // number.
  player().addGoldKey(presents::amountOf(Present::goldKeys, presents));
  // The presents may include days of automatic cleaning, so the game asks when this service ends.
  cleanerData().state = AllCleanDataManager::endTimeRequested;
  ZupSendDataUser::callGetAutoTrashInfo();
  ZupSendDataMagicBox::callGetMagicBox();
}

/// Adds the cash and the presents, and tells the player what has arrived, or what a friend has been given.
void completePurchase(const Reply& reply, const Presents& presents) {
  EffectManager::addAllToTotals();  // adds rewards that are still on their way, so that they don't count as bought
  const int previousCash = player().getM_cash();
  addPurchase(reply["sdata"], presents);
  const std::string presentList = presents::toText(presents),
                    receivedText = koreanParticle(presentList, "을", "를") + std::string(" 받았어요!");
  const int64_t receiver = reply.echo().at(1).asInt64();
  if (receiver > 0)
    showPurchaseResult(shortenNameBeforeTitle(cashShops::friendName(receiver)) + "님에게 캐시를 선물했어요!",
                       presentList.empty() ? "마음도 함께 전해질 거예요." : "덕분에 " + presentList + receivedText);
  else
    showPurchaseResult(player().getM_cash() > previousCash
                           ? "캐시 " + groupDigits(player().getM_cash() - previousCash) + "개를 받았어요!"
                           : "결제가 확인되었어요!",
                       presentList.empty() ? "구매해 주셔서 고맙습니다." : "선물로 " + presentList + receivedText);
}

/// Handles the reply to a receipt from the platform's store.
void handleReceiptReply(const Reply& reply, const Presents& firstPurchasePresents) {
  if (reply.ok()) ZupSendData::deletePurchaseReport(reply.echo().at(0).asText());  // it needn't be sent again
  else showReceiptPending();
  // Without a play scene, nothing has to be added: the player's totals are loaded when play starts.
  if (reply.ok() && ZupUtility::getGameScene()) {
    const Presents presents = presentsForPurchase(reply, firstPurchasePresents);
    if (player().getMonthSaleState() == cashShops::monthSaleOn) player().setMonthSaleState(cashShops::monthSaleOff);
    player().earlierPurchaseState = 1;  // 1 after any number of purchases
    completePurchase(reply, presents);
  }
  closeOffers();
}

/// Called when there was no usable reply to the purchase of an extension. The game then loads the shop again. If the
/// player has less cash after that, the extension was bought. The server reports the extensions themselves only at
/// the next start of the game.
void resyncExtension() {
  afterResync([cash = player().getM_cash(), maxRequests = player().get_TrainingRequestMax()] {
    // If the number has changed, another reply has already updated it.
    const bool isUpdated = player().get_TrainingRequestMax() != maxRequests;
    if (player().getM_cash() < cash && !isUpdated) player().set_TrainingRequestMax(maxRequests + 1);
  });
}

/// Handles the reply to the purchase of an extension, with which the player can request one more part-time job.
void callBackTrainingOrderExpand(const Reply& reply) {
  if (reply.wasRefused()) return showInOpenShop("구매하지 못했어요. 다시 시도해 주세요.");
  if (reply.isInDoubt()) return resyncExtension();
  const int extensions = reply["data"].at(0).asInt();
  if (extensions < 1) throw std::invalid_argument("after buying an extension, the reply reports none");
  applyTotals(reply["sdata"], {Total::cash});
  player().setTrainingRequestsBought(extensions);
  const int maxRequests = player().get_TrainingRequestMax();
  showInOpenShop("");
  PopupXmlOneButton::openWithText(
      cashShops::jobRequestsExtended, "알바요청 + 1을 구매하셨습니다.",
      MakeStr("알바 요청 가능 횟수가 %d에서 %d으로 증가하였습니다.", maxRequests - 1, maxRequests));
}

/// The handler of each reply. A number is the minimum length of its "data". `harmlessIfLost` and the last function
/// say what to do if the reply gets lost (see net/ZupCallBack.h).
const ReplyHandlers handlers(
    {{"expandorder", callBackTrainingOrderExpand, 1},
     {"buygold", ZupCallBackUser::callBackBuyGold},
     {"crosscash", ZupCallBackUser::callBackCrossProm, ZupSendDataItem::callMyShopItem},
     {"checkitem", [](const Reply& reply) { handleReceiptReply(reply, {}); }, harmlessIfLost},
     {"checkitemf", [](const Reply& reply) { handleReceiptReply(reply, presents::ofFirstPurchase()); },
      harmlessIfLost},
     {"checkgarbagefinditem", ZupCallBackUser::callBackGetAutoTrashInfo, harmlessIfLost,
      ZupSendDataUser::callGetAutoTrashInfo},
     {"buygarbagefinditem", ZupCallBackUser::callBackBuyAutoTrash, 1}});

}  // namespace

void ZupCallBackUser::callBackBuyGold(const Reply& reply) {
  if (!ZupUtility::getGameScene()) return;
  if (reply.wasRefused()) return showInOpenShop("골드를 구매하지 못했어요. 다시 시도해 주세요.");
  if (reply.isInDoubt()) return;
  if (!hasTotals(reply["sdata"], {Total::gold, Total::cash})) ZupSendDataUser::requestTotals();
  EffectManager::addAllToTotals();  // adds rewards that are still on their way, so that they don't count as bought
  const int64_t previousGold = player().getM_gold();
  applyTotals(reply["sdata"], {Total::gold, Total::cash});
  const int64_t bought = player().getM_gold() - previousGold;
  showInOpenShop(bought > 0 ? "골드 " + groupDigits(bought) + "개를 받았어요!" : "");
}

void ZupCallBackUser::callBackCrossProm(const Reply& reply) {
  if (reply.ok()) applyTotals(reply["sdata"], {Total::gold, Total::cash});
}

void ZupCallBackUser::callBackGetAutoTrashInfo(const Reply& reply) {
  if (reply.ok()) updateCleaningEnd(reply["data"].at(0));
}

void ZupCallBackUser::callBackBuyAutoTrash(const Reply& reply) {
  const Reply data = reply["data"];
  if (reply.wasRefused()) return callIfOpen(&PopupBuyTrash::onBuyRefused);
  if (reply.isInDoubt()) return callIfOpen(&PopupBuyTrash::onSelectNo);  // closes the pop-up
  enum DataElement { currency = 0, cashLeft = 1, endDate = 2 };
  updateCleaningEnd(data.at(endDate));
  if (Money{data.at(currency).asInt()} == Money::cash) applyListedTotals(data, {Total::cash}, cashLeft);
  callIfOpen(&PopupBuyTrash::onBuyOk);
}
