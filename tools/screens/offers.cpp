#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/features/commerce/cashShop/CPannelAddAngel.h"
#include "src/features/commerce/clothesOrders/CPannelOrderMessage.h"
#include "src/features/commerce/offers/PopupDailySale.h"
#include "src/features/commerce/offers/PopupDoubleButton.h"
#include "src/features/commerce/offers/PopupMonthSale.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "tools/screens/Show.h"

namespace {

void close(ShowRoom& room) { popups::close(room.shop.play->childByTag(PlayState::current().popupState)); }

const Show sales("sales", [](ShowRoom& room) {
  for (const int level : {5, 12, 30, 60}) {
    room.be(level);
    for (const int offer : {1, 2, 3}) {
      onStartDailySale(offer);
      room.picture("day-" + std::to_string(level) + "-" + std::to_string(offer));
      close(room);
    }
    onStartMonthSale(PopupMonthSale::startOfPlay);
    room.picture("month-" + std::to_string(level));
    close(room);
  }
  onStartDailySale(3);
  PopupDoubleButton::open(nullptr);
  room.picture("last-chance");
});

const Show firstPurchase("first-purchase", [](ShowRoom& room) {
  room.be(5);
  Screen::open(inFront::firstPurchase);
  room.picture("offer");
  constexpr Point check{53, 40};
  room.stage.tap(check);
  room.picture("not-today", 0.3);
  constexpr Point buy{254, 40};
  room.stage.tap(buy);
  room.picture("paying", 0.5);
});

const Show wings("wings", [](ShowRoom& room) {
  room.be(12);
  Screen::open(inFront::wings);
  room.picture("none");
  player().setGold(1'234'567'890);
  player().setCash(12'345);
  player().remainWing = ZupUtility::getCurrentTimeSecond() + 3 * 86400;
  room.picture("flying", 0.1);
  askToBuyWings(wingOffers[3]);
  room.picture("buy");
});

const Show clothesOrder("clothes-order", [](ShowRoom& room) {
  room.be(12);
  PlayState::current().isVisitingFriend = true;
  ZupUtility::setGamePopupState(inFront::friendShop);
  room.shop.play->addChild(room.shop.play->friendShopPanel(), 6);
  room.shop.play->friendShopPanel()->showFriendShop();
  room.picture("friend");
  Screen::open(inFront::clothesOrder);
  room.picture("everything");
  constexpr Point dresses{280, 237};
  room.stage.tap(dresses);
  player().orderListO.assign(30, {{"OrderState", "1"}});
  room.picture("dresses", 0.3);
  CPannelOrderMessage::open(CPannelOrderMessage::alreadyRunning);
  room.picture("refused");
  close(room);
  constexpr Point cross{462, 304};
  room.stage.tap(cross);
  room.picture("closed");
});

}  // namespace
