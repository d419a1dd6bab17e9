#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/features/commerce/cashShop/CPannelAddAngel.h"
#include "src/features/commerce/clothesOrders/CPannelOrderMessage.h"
#include "src/features/commerce/offers/PopupDailySale.h"
#include "src/features/commerce/offers/PopupDoubleButton.h"
#include "src/features/commerce/offers/PopupMonthSale.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/ui/Screen.h"
#include "tools/screens/Gallery.h"

namespace {

const GallerySection sales("sales", [](Gallery& gallery) {
  for (const int level : {5, 12, 30, 60}) {
    gallery.prepareShop(level);
    for (const int offer : {1, 2, 3}) {
      onStartDailySale(offer);
      gallery.savePicture("day-" + std::to_string(level) + "-" + std::to_string(offer));
      gallery.closePopup();
    }
    onStartMonthSale(PopupMonthSale::startOfPlay);
    gallery.savePicture("month-" + std::to_string(level));
    gallery.closePopup();
  }
  onStartDailySale(3);
  PopupDoubleButton::open(nullptr);
  gallery.savePicture("last-chance");
});

const GallerySection firstPurchase("first-purchase", [](Gallery& gallery) {
  gallery.prepareShop(5);
  Screen::open(inFront::firstPurchase);
  gallery.savePicture("offer");
  constexpr Point checkbox{53, 40};
  gallery.stage.tap(checkbox);
  gallery.savePicture("not-today", 0.3);
  constexpr Point buy{254, 40};
  gallery.stage.tap(buy);
  gallery.savePicture("paying", 0.5);
});

const GallerySection wings("wings", [](Gallery& gallery) {
  gallery.prepareShop(12);
  Screen::open(inFront::wingsShop);
  gallery.savePicture("none");
  player().setGold(1'234'567'890);
  player().setCash(12'345);
  player().wingsEndTime = ZupUtility::getCurrentTimeSecond() + 3 * 86400;
  gallery.savePicture("flying", 0.1);
  askToBuyWings(wingOffers[3]);
  gallery.savePicture("buy");
});

const GallerySection clothesOrder("clothes-order", [](Gallery& gallery) {
  gallery.prepareShop(12);
  PlayState::current().isVisitingFriend = true;
  ZupUtility::setGamePopupState(inFront::friendShop);
  gallery.shop.play->addChild(gallery.shop.play->friendShopPanel(), 6);
  gallery.shop.play->friendShopPanel()->showFriendShop();
  gallery.savePicture("friend");
  Screen::open(inFront::clothesOrder);
  gallery.savePicture("everything");
  constexpr Point dresses{280, 237};
  gallery.stage.tap(dresses);
  player().ownClothesOrders.assign(30, {{"OrderState", "1"}});
  gallery.savePicture("dresses", 0.3);
  CPannelOrderMessage::open(CPannelOrderMessage::alreadyRunning);
  gallery.savePicture("refused");
  gallery.closePopup();
  constexpr Point closeButton{462, 304};
  gallery.stage.tap(closeButton);
  gallery.savePicture("closed");
});

}  // namespace
