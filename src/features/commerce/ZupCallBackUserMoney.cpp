#include "src/features/commerce/ZupCallBackUserMoney.h"

#include <stdexcept>

#include "src/app/Josa.h"
#include "src/app/Text.h"
#include "src/app/groupDigits.h"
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
#include "src/play/effects/EffectManager.h"
#include "src/play/resyncShop.h"
#include "src/play/tellScreen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/nameInText.h"
#include "src/ui/uiutil.h"

namespace {

AllCleanDataManager& cleaner() { return *AllCleanDataManager::getInstance(); }

/// Reads when the cleaner's paid time ends. If the reply has no date, the date that is already known stays valid.
void takeEndOfCleaning(const Reply& end) {
  if (const std::string date = end.asText(); !date.empty()) cleaner().setRestTimeDate(date);
  cleaner().state = AllCleanDataManager::asked;
  cleaner().CheckRestTimeDate();
}

/// Shows `news` in the cash shop, if it is open.
void tellShop(const std::string& news) {
  if (UIGoodsShop* shop = UIGoodsShop::current()) shop->tell(news);
}

/// Tells the player how a purchase has ended: in the cash shop if it is open, otherwise in a message. The shop isn't
/// open if the player has bought an offer, or if the purchase was only confirmed at the next start of the game.
void tellBuyer(const std::string& news, const std::string& more) {
  if (UIGoodsShop* shop = UIGoodsShop::current()) return shop->tell(news + ' ' + more);
  const auto showMore = [more](PopupXmlOneButton& popup) {
    constexpr Size twoLines{236, 24};
    auto* text = new Label(more, fontFile, 10, twoLines, Label::Align::centre, ink::brown);
    text->setPosition(smallMessage::second.at);
    text->keepInBox();
    popup.addChild(text, 100);
  };
  PopupXmlOneButton::open({.kind = cashShops::reward,
                           .script = smallMessage::withHeart,
                           .title = {smallMessage::first, news},
                           .show = showMore});
}

/// Returns all presents that come with a purchase of cash. `first` contains those for a first purchase, or nothing.
Presents presentsWith(const Reply& reply, const Presents& first) {
  Presents all = presents::ofTheDay(reply.echo().at(2).asInt());
  for (const Presents& others : {first, presents::ofTheMonth()}) all.insert(all.end(), others.begin(), others.end());
  return all;
}

/// The server hasn't accepted a receipt. Tells the player that it is sent again at the next start of the game. If no
/// shop or offer is open, this was already such a repetition, and the player knows the message.
void showReceiptPending() {
  if (UIGoodsShop::current() || findScreen<PopupDailySale>() || findScreen<PopupFirstBuyEvent>())
    tellBuyer("결제 확인이 늦어지고 있어요.", "다음에 접속하면 다시 확인해 드려요.");
}

/// Closes the open offers, even if the server has refused. Otherwise the player could pay for the same offer again.
void closeOffers() {
  tellScreen(&PopupDailySale::onPaid);
  tellScreen(&PopupFirstBuyEvent::onClose);
}

/// Adds what was bought, and the presents. Hearts are only counted here if the server doesn't report them. The
/// cleaner's paid time and the total of gold keys are requested from the server.
void takeDelivery(const Reply& sdata, const Presents& presents) {
  if (sdata["cash"].asInt() > 0) applyTotals(sdata, {Total::cash, Total::hearts});
  if (!hasTotals(sdata, {Total::hearts})) player().addHearts(presents::amountOf(Present::hearts, presents));
  player().addGoldKey(presents::amountOf(Present::goldKeys, presents));
  cleaner().state = AllCleanDataManager::asked;
  ZupSendDataUser::callGetAutoTrashInfo();
  ZupSendDataMagicBox::callGetMagicBox();
}

/// Adds the cash and the presents, and tells the player what has arrived, or what a friend has been given.
void takeCash(const Reply& reply, const Presents& presents) {
  EffectManager::countAll();  // adds rewards that are still on their way, so that they don't count as bought
  const int before = player().getM_cash();
  takeDelivery(reply["sdata"], presents);
  const std::string more = presents::listed(presents), came = josa(more, "을", "를") + std::string(" 받았어요!");
  const int64_t receiver = reply.echo().at(1).asInt64();
  if (receiver > 0)
    tellBuyer(nameBeforeTitle(cashShops::nameOf(receiver)) + "님에게 캐시를 선물했어요!",
              more.empty() ? "마음도 함께 전해질 거예요." : "덕분에 " + more + came);
  else
    tellBuyer(player().getM_cash() > before ? "캐시 " + groupDigits(player().getM_cash() - before) + "개를 받았어요!"
                                            : "결제가 확인되었어요!",
              more.empty() ? "구매해 주셔서 고맙습니다." : "선물로 " + more + came);
}

/// Handles the reply to a receipt from the platform's store. `first` contains the presents for the first purchase.
void receivePurchase(const Reply& reply, const Presents& first) {
  if (reply.ok()) ZupSendData::forgetReceipt(reply.echo().at(0).asText());
  else showReceiptPending();
  if (reply.ok() && ZupUtility::getGameScene()) {
    const Presents presents = presentsWith(reply, first);
    if (player().getMonthSaleState() == 1) player().setMonthSaleState(0);
    player().firstBuyFlag = 1;
    takeCash(reply, presents);
  }
  closeOffers();
}

/// Called when the reply to the purchase of an extension is missing. The server only reports extensions at the next
/// start, but if the player has less cash after the shop was checked, the extension was bought.
void resyncExtension() {
  afterResync([cash = player().getM_cash(), most = player().get_TrainingRequestMax()] {
    const bool isTold = player().get_TrainingRequestMax() != most;  // another purchase has already updated it
    if (player().getM_cash() < cash && !isTold) player().set_TrainingRequestMax(most + 1);
  });
}

void callBackTrainingOrderExpand(const Reply& reply) {
  if (reply.wasRefused()) return tellShop("구매하지 못했어요. 다시 시도해 주세요.");
  if (reply.isInDoubt()) return resyncExtension();
  const int extensions = reply["data"].at(0).asInt();
  if (extensions < 1) throw std::invalid_argument("he has one at least by now");
  applyTotals(reply["sdata"], {Total::cash});
  player().setTrainingRequestsBought(extensions);
  const int most = player().get_TrainingRequestMax();
  tellShop("");
  PopupXmlOneButton::notice(cashShops::ordersExtended, "알바요청 + 1을 구매하셨습니다.",
                            MakeStr("알바 요청 가능 횟수가 %d에서 %d으로 증가하였습니다.", most - 1, most));
}

const Replies replies({{"expandorder", callBackTrainingOrderExpand, 1},
                       {"buygold", ZupCallBackUser::callBackBuyGold},
                       {"crosscash", ZupCallBackUser::callBackCrossProm, ZupSendDataItem::callMyShopItem},
                       {"checkitem", [](const Reply& reply) { receivePurchase(reply, {}); }, harmless},
                       {"checkitemf", [](const Reply& reply) { receivePurchase(reply, presents::ofFirstPurchase()); },
                        harmless},
                       {"checkgarbagefinditem", ZupCallBackUser::callBackGetAutoTrashInfo, harmless,
                        ZupSendDataUser::callGetAutoTrashInfo},
                       {"buygarbagefinditem", ZupCallBackUser::callBackBuyAutoTrash, 1}});

}  // namespace

void ZupCallBackUser::callBackBuyGold(const Reply& reply) {
  if (!ZupUtility::getGameScene()) return;
  if (reply.wasRefused()) return tellShop("골드를 구매하지 못했어요. 다시 시도해 주세요.");
  if (reply.isInDoubt()) return;
  if (!hasTotals(reply["sdata"], {Total::gold, Total::cash})) ZupSendDataUser::askForTotals();
  EffectManager::countAll();  // adds rewards that are still on their way, so that they don't count as bought
  const int64_t before = player().getM_gold();
  applyTotals(reply["sdata"], {Total::gold, Total::cash});
  const int64_t bought = player().getM_gold() - before;
  tellShop(bought > 0 ? "골드 " + groupDigits(bought) + "개를 받았어요!" : "");
}

void ZupCallBackUser::callBackCrossProm(const Reply& reply) {
  if (reply.ok()) applyTotals(reply["sdata"], {Total::gold, Total::cash});
}

void ZupCallBackUser::callBackGetAutoTrashInfo(const Reply& reply) {
  if (reply.ok()) takeEndOfCleaning(reply["data"].at(0));
}

void ZupCallBackUser::callBackBuyAutoTrash(const Reply& reply) {
  const Reply data = reply["data"];
  if (reply.wasRefused()) return tellScreen(&PopupBuyTrash::onBuyRefused);
  if (reply.isInDoubt()) return tellScreen(&PopupBuyTrash::onSelectNo);
  takeEndOfCleaning(data.at(2));
  if (Money{data.at(0).asInt()} == Money::cash) applyListedTotals(data, {Total::cash}, 1);
  tellScreen(&PopupBuyTrash::onBuyOk);
}
