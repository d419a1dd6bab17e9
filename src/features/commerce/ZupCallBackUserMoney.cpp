#include "src/features/commerce/ZupCallBackUserMoney.h"

#include <stdexcept>

#include "src/app/Josa.h"
#include "src/app/Places.h"
#include "src/app/Text.h"
#include "src/app/groupDigits.h"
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
#include "src/play/checkShop.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/tellPlay.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/nameInText.h"
#include "src/ui/uiutil.h"

namespace {

AllCleanDataManager& cleaner() { return *AllCleanDataManager::getInstance(); }

/// Days that are paid for go on, whether the server tells or not.
void takeEndOfCleaning(const Reply& end) {
  if (const std::string date = end.asText(); !date.empty()) cleaner().setRestTimeDate(date);
  cleaner().state = AllCleanDataManager::asked;
  cleaner().CheckRestTimeDate();
}

/// Where he has bought it, if that is still open.
void tellShop(const std::string& news) {
  if (UIGoodsShop* shop = UIGoodsShop::current()) shop->tell(news);
}

/// An offer closes once it is paid, and what is confirmed when play starts anew has no shop, so a message says what
/// came of it.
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

/// What has come with the cash, or with a friend's.
Presents presentsWith(const Reply& reply, const Presents& first) {
  Presents all = presents::ofTheDay(reply.echo().at(2).asInt());
  for (const Presents& others : {first, presents::ofTheMonth()}) all.insert(all.end(), others.begin(), others.end());
  return all;
}

/// It is told again when play starts: the money is gone. Whoever isn't buying has read that before.
void keepReceipt() {
  if (UIGoodsShop::current() || findScreen<PopupDailySale>() || findScreen<PopupFirstBuyEvent>())
    tellBuyer("결제 확인이 늦어지고 있어요.", "다음에 접속하면 다시 확인해 드려요.");
}

/// Whatever has become of it, nobody should pay for the same offer twice.
void closeOffers() {
  tellScreen(&PopupDailySale::onPaid);
  tellScreen(&PopupFirstBuyEvent::onClose);
}

/// Not every server tells of the hearts. What else has come is asked for.
void takeDelivery(const Reply& sdata, const Presents& presents) {
  if (sdata["cash"].asInt() > 0) applyTotals(sdata, {Total::cash, Total::hearts});
  if (!hasTotals(sdata, {Total::hearts})) player().addHearts(presents::amountOf(Present::hearts, presents));
  player().addGoldKey(presents::amountOf(Present::goldKeys, presents));
  cleaner().state = AllCleanDataManager::asked;
  ZupSendDataUser::callGetAutoTrashInfo();
  ZupSendDataMagicBox::callGetMagicBox();
}

/// Where he has bought it he is told all that has come, or gone to a friend.
void takeCash(const Reply& reply, const Presents& presents) {
  EffectManager::countAll();  // it was earned, not bought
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

/// The platform's store has sold cash.
void receivePurchase(const Reply& reply, const Presents& first) {
  if (reply.ok()) ZupSendData::forgetReceipt(reply.echo().at(0).asText());
  else keepReceipt();
  if (reply.ok() && ZupUtility::getGameScene()) {
    const Presents presents = presentsWith(reply, first);
    if (player().getMonthSaleState() == 1) player().setMonthSaleState(0);
    player().firstBuyFlag = 1;
    takeCash(reply, presents);
  }
  closeOffers();
}

/// No list tells of it before the next start, but the cash that is left tells whether he has paid.
void lookForExtension() {
  whenShopIsChecked([cash = player().getM_cash(), most = player().get_TrainingRequestMax()] {
    const bool isTold = player().get_TrainingRequestMax() != most;  // he has bought another one since
    if (player().getM_cash() < cash && !isTold) player().set_TrainingRequestMax(most + 1);
  });
}

void callBackTrainingOrderExpand(const Reply& reply) {
  if (reply.saysNo()) return tellShop("구매하지 못했어요. 다시 시도해 주세요.");
  if (reply.isInDoubt()) return lookForExtension();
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
  if (reply.saysNo()) return tellShop("골드를 구매하지 못했어요. 다시 시도해 주세요.");
  if (reply.isInDoubt()) return;
  if (!hasTotals(reply["sdata"], {Total::gold, Total::cash})) ZupSendDataUser::askForTotals();
  EffectManager::countAll();  // it was earned, not bought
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
  if (reply.saysNo()) return tellScreen(&PopupBuyTrash::onBuyRefused);
  if (reply.isInDoubt()) return tellScreen(&PopupBuyTrash::onSelectNo);
  takeEndOfCleaning(data.at(2));
  if (Money{data.at(0).asInt()} == Money::cash) applyListedTotals(data, {Total::cash}, 1);
  tellScreen(&PopupBuyTrash::onBuyOk);
}
