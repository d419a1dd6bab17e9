#include "src/features/commerce/cashShop/cashShops.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/tables/AllClean.h"
#include "src/data/tables/Offers.h"
#include "src/features/commerce/cashShop/CPannelAddCashGoldNew.h"
#include "src/features/commerce/cashShop/PopupBuyTrash.h"
#include "src/features/commerce/cashShop/PopupChargeCash.h"
#include "src/features/commerce/cashShop/paymentWait.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "tools/screens/Gallery.h"

namespace {

const GallerySection pages("cash-pages", [](Gallery& gallery) {
  gallery.prepareShop(12);
  player().serverTime = "261224120000";
  player().earlierPurchaseState = 0;
  Screen::open(inFront::cashShop, {CPannelAddCashGoldNew::cash});
  gallery.savePicture("first-purchase");
  player().earlierPurchaseState = 1;
  player().setMonthSaleState(1);
  player().setGold(1'234'567'890);
  player().setCash(123'456);
  const std::pair<int, const char*> all[] = {{CPannelAddCashGoldNew::cash, "cash"},
                                             {CPannelAddCashGoldNew::gold, "gold"},
                                             {CPannelAddCashGoldNew::cleaners, "cleaners"},
                                             {CPannelAddCashGoldNew::coupon, "coupon"},
                                             {CPannelAddCashGoldNew::jobRequests, "requests"}};
  for (const auto& [page, name] : all) {
    UIGoodsShop::findOpenShop()->selectTab(page);
    gallery.savePicture(name);
  }
  UIGoodsShop::findOpenShop()->selectTab(CPannelAddCashGoldNew::cash);
  UIGoodsShop::findOpenShop()->showNews("캐시 1,346개를 받았어요!");
  gallery.savePicture("bought");
});

const GallerySection atFriendsShop("cash-friend", [](Gallery& gallery) {
  constexpr int present = 5, cleaners = 6;
  constexpr int64_t friendMemberNo = 2003;
  gallery.prepareShop(12);
  player().shownOwnerMemberNo = friendMemberNo;
  cFriendManager::GetInstance()->AddFriend("세상에서제일예쁜헤어샵원장님", friendMemberNo);
  PlayState::current().isVisitingFriend = true;
  Screen::open(inFront::cashShop, {present});
  gallery.savePicture("present");
  cashShops::askToGiveCash(*CashDataManager::getInstance()->getList().front());
  gallery.savePicture("present-question");
  popups::closeAll();
  UIGoodsShop::findOpenShop()->BackToGamePlay();
  Screen::open(inFront::cashShop, {cleaners});
  gallery.savePicture("cleaners");
});

const GallerySection questions("cash-questions", [](Gallery& gallery) {
  gallery.prepareShop(12);
  Screen::open(inFront::cashShop, {CPannelAddCashGoldNew::cash});
  const auto show = [&](const std::string& name) {
    gallery.savePicture(name);
    popups::closeAll();
  };
  const auto& packs = CashDataManager::getInstance()->getList();
  cashShops::askToBuy(*packs.back());
  show("cash");
  cashShops::askToBuy(*GoldDataManager::getInstance()->getList().back());
  show("gold");
  cashShops::askToExtendJobRequests(*AlbaReqExtendDataManager::getInstance()->getList().front());
  show("requests");
  PopupChargeCash::open(Money::cash, 12);
  show("more-cash");
  PopupChargeCash::open(Money::gold, 1'234'567'890);
  show("more-gold");
  paymentWait::show("결제 진행중 입니다.", "잠시만 기다려 주세요");
  gallery.savePicture("wait");
  gallery.savePicture("wait-long", 31);
  popups::closeAll();
  CPannelAddCashGoldNew::viewRewardPopup(0);
  show("coupon");
  PopupBuyTrash::open(*AllCleanDataManager::getInstance()->getList()[2]);
  gallery.savePicture("cleaner");
  callIfOpen(&PopupBuyTrash::onBuyRefused);
  gallery.savePicture("cleaner-refused");
  constexpr Point yes{191, 95};
  gallery.stage.tap(yes);
  gallery.stage.run(0.1);
  AllCleanDataManager::getInstance()->secondsLeft = 7 * 24 * 60 * 60;
  callIfOpen(&PopupBuyTrash::onBuyOk);
  show("cleaner-bought");
});

}  // namespace
