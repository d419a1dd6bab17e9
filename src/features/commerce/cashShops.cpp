#include "src/features/commerce/cashShops.h"

#include <algorithm>
#include <array>

#include "src/app/Text.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Offers.h"
#include "src/features/commerce/CPannelAddCashGoldGift.h"
#include "src/features/commerce/CPannelAddCashGoldNew.h"
#include "src/features/commerce/CPannelFShopAddCashGold.h"
#include "src/features/commerce/GameSceneMysteryBoxItem.h"
#include "src/features/commerce/PopupDailySale.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/decorating/decoratingMessages.h"
#include "src/features/staff/ZupSendDataTraining.h"
#include "src/play/ActivitySave.h"
#include "src/play/tellPlay.h"
#include "src/ui/PopupTwoButton.h"
#include "src/ui/PopupXmlOneButton.h"
#include "src/ui/PopupXmlTwoButton.h"
#include "src/ui/cZupIcon.h"

namespace {

enum ShopPage { cashPage = 0, goldPage = 1 };

// Money is short: more of it, or not

void openCashShop(ShopPage page) { ZupSendDataUser::callSaveActivityToServer(tActivityNextMenuType::cashShop, page); }

void leaveScreen(GameScene& play, int screen) {
  play.removeChildByTag(screen);
  play.notDrawCharacterAndMap(true, true);
  play.setGamePopupState(inFront::shop, true, true, true);
}

/// Which page of the shop he gets depends on where he was.
void charge(ShopPage page) {
  GameScene* play = ZupUtility::getGameScene();
  if (!play) return;
  constexpr std::array sellForBoth = {inFront::mysteryBox, inFront::quest, inFront::collections};
  GameSceneDeco* deco = GameSceneDeco::current();
  const int asking = play->getGamePopupState();
  if (asking == inFront::furnitureShop) {
    decoratingMessages::leaveShop();
    openCashShop(page);
  } else if (std::ranges::find(sellForBoth, asking) != sellForBoth.end()) {
    if (asking == inFront::quest) QuestBook::getInstance()->leaveQuestScreen();
    leaveScreen(*play, asking);
    openCashShop(cashPage);
  } else if (asking == inFront::beautyProducts) {
    leaveScreen(*play, asking);
    openCashShop(goldPage);
  } else if (play->getM_isInteriorMode() && deco) {
    deco->exitDecoMode();
    openCashShop(page);
  }
}

void stay() {
  tellScreen(&GameSceneMysteryBoxItem::setControlEnable, true);
}

Confirmation offer(int kind, ShopPage page) {
  Confirmation offer{.kind = kind,
                     .title = "캐시 충전",
                     .message = "캐시가 충분하지 않아요.\n충전 하시겠어요?",
                     .ok = "충전",
                     .icon = "cash_m",
                     .iconPlace = {137, 82},
                     .onOk = [page] { charge(page); },
                     .onNo = stay};
  if (page == cashPage) return offer;
  offer.title = "골드 충전";
  offer.message = "골드가 충분하지 않아요.\n충전 하시겠어요?";
  offer.icon = nullptr;
  return offer;
}

const Confirmations offers({offer(cashShops::cashShort, cashPage), offer(cashShops::goldShort, goldPage),
                            offer(cashShops::cashShortForCollection, cashPage)});

// Packs

/// Whichever shop is open lets him choose again.
void choose() {
  tellScreen(&CPannelAddCashGoldNew::setItemSelect, false);
  tellScreen(&CPannelAddCashGoldNew::setControlEnable, true);
  tellScreen(&CPannelAddCashGoldGift::setItemSelect, false);
  tellScreen(&CPannelAddCashGoldGift::setControlEnable, true);
  tellScreen(&CPannelFShopAddCashGold::setItemSelect, false);
  tellScreen(&CPannelFShopAddCashGold::setControlEnable, true);
}

void toCashPage() {
  GameScene* play = ZupUtility::getGameScene();
  if (!play) return;
  if (auto* shop = findScreen<CPannelAddCashGoldNew>()) {
    shop->selectTab(cashPage);
    return shop->setItemSelect(false);
  }
  play->removeChildByTag(inFront::collections);
  onStartAddCashGold(cashPage);
}

const XmlQuestions questions({{.kind = cashShops::moreCash,
                               .title = {plainQuestion::title, "MORE CASH", 13},
                               .message = {plainQuestion::middle, "캐쉬가 충분하지 않아요.\n충전 하시겠어요?", 13},
                               .ok = {"구입", toCashPage},
                               .cancel = {"취소", choose}}});

/// What costs real money.
void askForWon(XmlQuestion question, const CashData& pack) {
  question.show = [won = static_cast<int>(pack.Won)](PopupXmlTwoButton& popup) {
    popup.addText("\\ " + IntToStr(won), 13, ink::brown, {138, 88});
  };
  PopupXmlTwoButton::open(question);
}

template <class Shop>
void askForCash(int kind, const CashData& pack) {
  const auto buy = [] {
    tellScreen(&Shop::chargeCahsGold, true);
    choose();
  };
  askForWon({.kind = kind,
             .title = {plainQuestion::title, "BUY CASH", 13},
             .message = {plainQuestion::upper, "캐시를 구매 하시겠습니까?", 12},
             .ok = {"구입", buy},
             .cancel = {"취소", choose}},
            pack);
}

MessageText twoLines(Point at) { return {{.at = at, .anchor = {0.5f, 0}}, "", 12}; }

const XmlMessages notices(
    {{.kind = cashShops::reward,
      .script = smallMessage::withHeart,
      .title = {smallMessage::first},
      .message = {smallMessage::second}},
     {.kind = cashShops::collected,
      .script = smallMessage::script,
      .title = {smallMessage::first},
      .message = {{.at = {138, 90}, .color = {255, 0, 0}}, "", 8}},
     {.kind = cashShops::packChosen,
      .script = smallMessage::script,
      .title = twoLines({137, 110}),
      .message = twoLines({137, 85}),
      .onOk = choose},
     {.kind = cashShops::ordersExtended,
      .script = smallMessage::script,
      .title = twoLines({137, 78}),
      .message = {{.at = {137, 63}, .anchor = {0.5f, 0}}},
      .show =
          [](PopupXmlOneButton& popup) {
            popup.addPicture("alba_cash_icon_pop-hd", "UI_Resources/Image_UI_CashGold/", {137, 119});
          },
      .onOk = choose},
     {.kind = cashShops::cashShortAtFriends,
      .script = smallMessage::script,
      .title = {{.at = {137, 105}, .anchor = {0.5f, 0}}, "캐시가 부족합니다.", 12},
      .message = {{.at = {137, 85}, .anchor = {0.5f, 0}}, "충전 후 구입해주세요.", 12},
      .onOk = choose}});

void showWaiting(PopupXmlOneButton& popup) {
  auto* mark = new cZupIcon;
  mark->initLoadingAni({138, 28});
  popup.addChild(mark, PopupXmlOneButton::overScript);
  popup.setOkVisible(false);
}

Weak<PopupXmlOneButton>& paymentWait() {
  static auto& wait = *new Weak<PopupXmlOneButton>;
  return wait;
}

}  // namespace

void cashShops::askToBuy(const GoldData& pack) {
  PopupXmlTwoButton::open(
      {.kind = 3,
       .title = {plainQuestion::title, "BUY GOLD", 13},
       .message = {plainQuestion::upper, "골드를 구매 하시겠습니까?", 12},
       .show = [cash = pack.Cash](PopupXmlTwoButton& popup) { popup.addPrice(cash, "cash_m", plainQuestion::price); },
       .ok = {"구입",
              [] {
                ZupSendDataUser::callBuyGold();
                choose();
              }},
       .cancel = {"취소", choose}});
}

void cashShops::askToBuy(const CashData& pack) { askForCash<CPannelAddCashGoldNew>(4, pack); }

void cashShops::askToGive(const CashData& pack) { askForCash<CPannelAddCashGoldGift>(5, pack); }

void cashShops::askToBuySale(const CashData& pack) {
  askForWon({.kind = 7,
             .title = {plainQuestion::title, "BUY SPECIAL CASH", 13},
             .message = {plainQuestion::upper, "스페셜 캐시를 구매 하시겠습니까?", 12},
             .ok = {"구입", [] { tellScreen(&PopupDailySale::chargeCahsGold); }}},
            pack);
}

void cashShops::askToExtendOrders(const AlbaReqExtendData& extension) {
  PopupXmlTwoButton::open({.kind = 27,
                           .script = "UI_Resources/alba_expand_pop1.xml",
                           .message = {{.at = {125, 82}}, "COST", 11},
                           .show =
                               [name = extension.name, cost = extension.cost](PopupXmlTwoButton& popup) {
                                 popup.addText(name + "을 구매하시겠습니까?", 11, ink::brown, {139, 62});
                                 popup.addText(IntToStr(cost), 11, ink::brown, {164, 82});
                               },
                           .ok = {"확인",
                                  [] {
                                    ZupSendDataTraining::callDataTrainingOrderExpand();
                                    choose();
                                  }},
                           .cancel = {"취소", choose}});
}

void cashShops::showPaymentWait(const char* title, const char* message) {
  endPaymentWait();
  paymentWait() = PopupXmlOneButton::open({.kind = 47,
                                           .script = smallMessage::withHeart,
                                           .title = {smallMessage::first, title},
                                           .message = {smallMessage::second, message},
                                           .show = showWaiting});
}

void cashShops::endPaymentWait() {
  if (!paymentWait()) return;
  paymentWait()->close();
  paymentWait() = nullptr;
}
