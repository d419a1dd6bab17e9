#include "src/features/commerce/cashShop/CPannelAddCashGoldNew.h"

#include "src/app/Text.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/commerce/cashShop/CPannelAddCashGoldGift.h"
#include "src/features/commerce/cashShop/CPannelFShopAddCashGold.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/features/commerce/offers/ZupSendDataEvent.h"
#include "src/features/commerce/offers/presents.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/uiutil.h"

namespace {

const UIGoodsShop::Page cleanersPage{
    "자동 청소", goods::cleaners, [] { return std::string("친구 샵에서 빗자루를 누르면 대청소를 대신해 드려요!"); }};
const UIGoodsShop::Page jobRequestsPage{"알바요청 확장권", goods::jobRequests, cashShops::defaultAdvice,
                                        "친구 샵에서 할 수 있는 알바가 하나 늘어요. 알바비도 하나 더!"};

/// Cash shops with a single page. Their numbers begin after those of the pages in CPannelAddCashGoldNew.
enum SpecialShop { presentForFriend = 5, cleanersAtFriends = 6, jobRequestsAtFriends = 7 };

/// `shop` is a SpecialShop, or the number of a page in CPannelAddCashGoldNew.
void showShop(int shop) {
  if (shop == presentForFriend) Screen::show(CPannelAddCashGoldGift::create(), inFront::cashShop);
  else if (shop == cleanersAtFriends)
    Screen::show(CPannelFShopAddCashGold::create(cleanersPage), inFront::friendCashShop);
  else if (shop == jobRequestsAtFriends)
    Screen::show(CPannelFShopAddCashGold::create(jobRequestsPage), inFront::friendCashShop);
  else Screen::show(CPannelAddCashGoldNew::create(shop), inFront::cashShop);
}

constexpr int cashShopMenu = 5;  // number of the main menu's button that opens this screen
/// Opens a cash shop. The first argument of Screen::open() is passed to showShop().
const Screen cashShopScreen({.state = inFront::cashShop,
                             .needsLoadedShop = true,
                             .tutorialMenu = cashShopMenu,
                             .coversShop = true,
                             .open = [](const Screen::Arguments& arguments) {
                               // showShop() doesn't check whether the screen may open.
                               if (Screen::canOpen(inFront::cashShop)) showShop(arguments[0]);
                             }});

/// Says which presents come with a purchase of cash at the moment.
std::string adviceOnCash() {
  player().updateIsShowCashBack();
  if (player().getIsShowCashback())
    return MakeStr("캐시백 이벤트 : 충전한 캐시의 %d%%를 더 드려요!", ZupRuleData::sharedData()->cash_sale_percent);
  if (player().earlierPurchaseState == 0)  // the player has never bought cash
    return "첫 구매 선물이 붙은 상품을 사면 " + presents::toText(presents::ofFirstPurchase()) + "을 함께 드려요!";
  const std::string monthPresents = presents::toText(presents::ofMonthSale());
  return cashShops::isMonthSaleOn() && !monthPresents.empty() ? "이달의 첫 충전 선물 : " + monthPresents
                                                              : cashShops::defaultAdvice();
}

std::string adviceOnCoupons() { return "아래에 쿠폰 번호를 입력하고 확인을 눌러 주세요."; }

}  // namespace

CPannelAddCashGoldNew::CPannelAddCashGoldNew(int page)
    : UIGoodsShop({{"캐시 충전", goods::cashForPlayer, adviceOnCash},
                   {"골드 충전", goods::gold},
                   cleanersPage,
                   {"쿠폰 입력", nullptr, adviceOnCoupons},
                   jobRequestsPage}) {
  openAtPage(page);
}

void CPannelAddCashGoldNew::createControl(const SpriteResource& element) {
  if (element.id == "btn_close") {
    addButton(element.id, {this, &CPannelAddCashGoldNew::onBtnX});
  } else if (element.id == "btn_coupon") {
    couponElements_.emplace_back(addButton(element.id, {this, &CPannelAddCashGoldNew::onBtnCouponOk}, "확 인"));
  } else if (element.id == "_sub_back_cp") {
    Sprite* voucher = createSprite(element.id);
    if (!voucher) return;
    uiutil::addText(*voucher,
                    "유효한 쿠폰 번호는 입력 즉시, 보상 지급이 가능합니다.\n"
                    "각 쿠폰에는 사용 가능한 횟수와 유효 기간이 있습니다.\n"
                    "쿠폰으로 지급 된 캐시와 아이템은 환불할 수 없습니다.\n"
                    "쿠폰 보상은 최대 10분 뒤에 게임안에서 확인하실 수 있습니다.",
                    9, textColors::brown, {257, 64});
    couponElements_.emplace_back(voucher);
  } else {
    UIGoodsShop::createControl(element);
  }
}

/// Shows the elements for coupons on their own page only. The number of the coupon is typed into a text field of the
/// phone, which is opened and closed here.
void CPannelAddCashGoldNew::onPageShown(int page) {
  const bool isCoupon = page == coupon, isTextFieldOpen = platform().getEditStep() == ZMPManager::editCoupon;
  for (Sprite* element : couponElements_)
    if (element) element->setVisible(isCoupon);
  if (isCoupon == isTextFieldOpen) return;
  platform().setEditStep(isCoupon ? ZMPManager::editCoupon : ZMPManager::editNone);
  isCoupon ? platform().OpenKeyBoardCoupon() : platform().CloseKeyBoard();
}

void CPannelAddCashGoldNew::onBtnCouponOk() {
  playEffect(ZupSoundManager::textSent);
  platform().SendCoupon();
}

/// Tells the player whether a coupon was accepted. The same texts appear if the server refuses the reward for
/// reviewing the game, because both have the same reply.
void CPannelAddCashGoldNew::viewRewardPopup(int code) {
  enum { success = 0, used = 191, failed = 193, invalid = 194 };
  const auto showNotice = [](const char* title, const char* message) {
    PopupXmlOneButton::openWithText(cashShops::purchaseResult, title, message);
  };
  switch (code) {
    case success:
      return showNotice("쿠폰 번호 확인 및 보상 지급이 완료 되었습니다.", "샵꾸미기에서 내아이템을 확인해 주세요!!");
    case used:
    case invalid:
      return showNotice("이미 사용 된 쿠폰이거나 유효하지 않은 번호 입니다.", "쿠폰 번호를 확인해 주세요.");
    case failed: return showNotice("쿠폰 오류.", "쿠폰 오류!!");
    default: return showNotice("지금은 확인할 수 없어요.", "잠시 후 다시 시도해 주세요.");
  }
}

/// Called when the player taps the close button. If the player came here from an offer at the start of play, the
/// daily sale hasn't been requested yet. This is done now.
void CPannelAddCashGoldNew::onBtnX() {
  BackToGamePlay();
  if (!player().getIsDailySale() || player().getM_level() < cashShops::firstLevelWithSales) return;
  player().setIsDailySale(false);
  ZupSendDataUser::callDailySale();
}

void CPannelAddCashGoldNew::BackToGamePlay() {
  onPageShown(cash);  // closes the text field for the coupon
  UIGoodsShop::BackToGamePlay();
}
