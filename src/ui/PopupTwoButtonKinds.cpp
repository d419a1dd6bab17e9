/*
 * Holds the table of confirmations and what each yes or no does. Too little money leads to
 * charge(), which leaves the present screen and asks for the cash shop. Buying and selling
 * furnishings is handed back to GameSceneDeco as carried out or cancelled, and extending the shop
 * sends a request and leaves the deco shop. PopupTwoButton finds a row through Confirmation::find
 * and calls its acts with the play scene, the covered state and the price.
 */
#include <algorithm>
#include <array>
#include <vector>

#include "engine/Settings.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/commerce/CPannelAddAngel.h"
#include "src/features/commerce/GameSceneMysteryBoxItem.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/features/licence/UIBeautyProducts.h"
#include "src/features/progress/CPannelScreenShot.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/play/guests/Guests.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/Confirmation.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/shopSize.h"

namespace {

enum ShopPage { cashPage = 0, goldPage = 1 };
constexpr int decoShop = 9;
constexpr int questScreen = 30;

// The page goes along with the request that saves the activity, which names the cash shop as the
// next menu; nothing is opened directly here.
void openCashShop(ShopPage page) { ZupSendDataUser::callSaveActivityToServer(tActivityNextMenuType::cashShop, page); }

// The covered popup state doubles as the child's tag, so one number both finds the screen to
// remove and tells where the player was. The scene is drawn again and set to state 1 before the
// menu takes touches.
void backToPlay(GameScene& play, int screen) {
  play.removeChildByTag(screen);
  play.notDrawCharacterAndMap(true, true);
  play.setGamePopupState(1, true, true, true);
  play.getGameUI()->addMainMenuTouchDelegate();
}

void leaveDecoShop(GameScene& play) {
  play.tell(&UIDecoShop::BackToGamePlay);
  play.guests()->allUserCreate(false, 0);
  play.setGameState(GameScene::playing);
}

/// The player has too little of one kind of money and wants more. Which page of the shop he gets depends on where he
/// was.
void charge(GameScene& play, int covered, ShopPage page) {
  // These sell for both, and lead to cash.
  constexpr std::array toCash = {95, questScreen, 17};
  constexpr int beautyProducts = 10;
  // The order of the cases decides which page opens. The deco shop and the interior mode keep the
  // page asked for. The screens in toCash get the cash page even when gold was short, and the
  // beauty products get the gold page even when cash was. Anywhere else nothing follows but the
  // closing of the popup.
  if (covered == decoShop) {
    leaveDecoShop(play);
    openCashShop(page);
  } else if (std::find(toCash.begin(), toCash.end(), covered) != toCash.end()) {
    // The quest book is told before backToPlay() takes its screen away.
    if (covered == questScreen) QuestBook::getInstance()->leaveQuestScreen();
    backToPlay(play, covered);
    openCashShop(cashPage);
  } else if (covered == beautyProducts) {
    backToPlay(play, covered);
    openCashShop(goldPage);
  } else if (play.getM_isInteriorMode() && GameSceneDeco::current()) {
    GameSceneDeco::current()->exitDecoMode();
    openCashShop(page);
  }
}

// The table's acts have a fixed signature without a page, so each page gets its own small
// function. The price plays no part.
void chargeCash(GameScene& play, int covered, int) { charge(play, covered, cashPage); }

void chargeGold(GameScene& play, int covered, int) { charge(play, covered, goldPage); }

// The "no" of the money and extension questions. It doesn't know which screen asked, so it gives
// the controls back to both and clears the reason held by the deco mode.
void stay(GameScene& play, int, int) {
  play.tell(&UIDecoShop::setControlEnable, true);
  play.tell(&GameSceneMysteryBoxItem::setControlEnable, true);
  if (GameSceneDeco* deco = GameSceneDeco::current()) deco->popupReason = GameSceneDeco::none;
}

// The flag passed on means "cancelled": false carries the purchase or sale out, and true in
// cancel() drops it.
void carryOut(GameScene&, int, int) {
  if (GameSceneDeco* deco = GameSceneDeco::current()) deco->processTouchPopupBuySell(false);
}

void cancel(GameScene&, int, int) {
  if (GameSceneDeco* deco = GameSceneDeco::current()) deco->processTouchPopupBuySell(true);
}

/// A floor or a wall for the whole shop shows at once when it can be paid for.
void layEverywhere(GameScene& play, int64_t money, int price) {
  const GameSceneDeco* deco = GameSceneDeco::current();
  constexpr int floor = 4;
  constexpr int wall = 5;
  // Having exactly the price is enough: with a price of 500, money of 500 lays the floor and 499
  // doesn't. At most one of these two lines acts, as chosenKind can't be both 4 and 5.
  if (deco && money >= price && deco->chosenKind == floor) CIsometricMap::sharedMap()->setTileAll(deco->chosenItem);
  if (deco && money >= price && deco->chosenKind == wall) CIsometricMap::sharedMap()->setWallAll(deco->chosenItem);
  // Runs whether or not the money sufficed; only the immediate showing depends on it.
  carryOut(play, 0, price);
}

enum MoneyType { freeOfCharge = 0, gold = 1, cash = 2, hearts = 3 };

// The kind of money is a template argument so that each version is a plain function the table can
// point to. Rows 10 and 12 look the same to the player and differ only in the money they send.
template <MoneyType money>
void extendShop(GameScene& play, int, int) {
  // Asks for the size one step beyond the present one: at step 2 it is the size for step 3. The
  // price shown isn't sent.
  ZupSendDataUser::callExtendMap(getShopSizeWithShopLevel(player().shopExtensionStep + 1), money);
  leaveDecoShop(play);
  play.notDrawCharacterAndMap(true, true);
}

void followEvent(GameScene& play, int, int) {
  play.prompts()->alertView(0);
  PlayState::current().isEventAlertDue = false;
}

// Closing the notice stores today's date and writes it out at once; following the event through
// followEvent() only clears the flag.
void hideEvent(GameScene&, int, int) {
  settings::setText("EventSystemNoticeDate", player().getM_sYYMMDD());
  settings::flush();
  PlayState::current().isEventAlertDue = false;
}

// Does nothing without a saved picture. m_pirStoryFlag decides between an alert and posting the
// picture.
void shareScreenshot(GameScene&, int, int) {
  ZMPManagerAndroid* platform = ZMPManagerAndroid::getInstance();
  if (CPannelScreenShot::sImagePath.empty()) return;
  if (platform->m_pirStoryFlag) platform->SendAlertPirkoStory();
  else platform->SendPostPirkoStory(CPannelScreenShot::sImagePath);
}

// The texts are static because the rows keep only pointers to them; the places are copied into the
// rows and needn't be. A row reads: number, title, message, yes, no, icon, its place, act for yes,
// act for no. Rows 7, 8 and 9 differ in which money they hand to layEverywhere(): cash, gold or
// hearts. Their lambdas capture nothing, which is what lets them stand as plain function pointers.
const std::vector<Confirmation>& confirmations() {
  static constexpr char cashIsShort[] = "캐시가 충분하지 않아요.\n충전 하시겠어요?";
  static constexpr char buy[] = "이 아이템을 구매 하시겠어요?";
  static constexpr char buyAll[] = "이 아이템을 모두 구매 하시겠어요?";
  static constexpr char sell[] = "이 아이템을 판매 하시겠어요?";
  constexpr Point under{137, 82};
  constexpr Point item{147, 76};
  constexpr Point left{97, 83};
  constexpr Point beside{117, 83};
  static const std::vector<Confirmation> confirmations = {
      {0, "캐시 충전", cashIsShort, "충전", "취소", "cash_m", under, chargeCash, stay},
      {1, "골드 충전", "골드가 충분하지 않아요.\n충전 하시겠어요?", "충전", "취소", nullptr, {}, chargeGold, stay},
      {5, "아이템 구매", buy, "구매", "취소", "cash_m", item, carryOut, cancel},
      {6, "아이템 구매", buy, "구매", "취소", "gold_m", item, carryOut, cancel},
      {7, "아이템 구매", buyAll, "구매", "취소", "cash_m", item,
       [](GameScene& play, int, int price) { layEverywhere(play, player().getM_cash(), price); }, cancel},
      {8, "아이템 구매", buyAll, "구매", "취소", "gold_m", item,
       [](GameScene& play, int, int price) { layEverywhere(play, player().getM_gold(), price); }, cancel},
      {9, "아이템 구매", buyAll, "구매", "취소", "heart_m-hd", item,
       [](GameScene& play, int, int price) { layEverywhere(play, player().hearts, price); }, cancel},
      {10, "아이템 구매", buy, "구매", "취소", "gold_m", left, extendShop<freeOfCharge>, stay},
      {11, "아이템 구매", buy, "구매", "취소", "cash_m", beside, extendShop<cash>, stay},
      {12, "아이템 구매", buy, "구매", "취소", "gold_m", left, extendShop<gold>, stay},
      {13, "아이템 구매", buy, "구매", "취소", "heart_m-hd", beside, extendShop<hearts>, stay},
      {14, "캐시 충전", cashIsShort, "충전", "취소", "cash_m", under, chargeCash, stay},
      {15, "아이템 판매", sell, "판매", "취소", "gold_m", item, carryOut, cancel},
      {16, "아이템 판매", sell, "판매", "취소", "heart_m-hd", item, carryOut, cancel},
      {19, "아이템 구매", buy, "구매", "취소", "heart_m-hd", item, carryOut, cancel},
      {25,
       "알림",
       "단추가 차감됩니다\n날개를 구매하시겠습니까?",
       "예",
       "아니오",
       nullptr,
       {},
       [](GameScene& play, int, int) { play.tell(&CPannelAddAngel::buyWing, true); },
       [](GameScene& play, int, int) { play.tell(&CPannelAddAngel::buyWing, false); }},
      {36, " ", "", "바로가기", "닫기", nullptr, {}, followEvent, hideEvent},
      {42,
       "",
       "스크린샷 이미지가 저장되었습니다.\n앨범에서 확인 하세요.",
       "확인",
       nullptr,
       nullptr,
       {},
       shareScreenshot},
  };
  return confirmations;
}

}  // namespace

// The table never changes once built, so the row can be kept by reference, as PopupTwoButton does.
// Null means there is no such number.
const Confirmation* Confirmation::find(int kind) {
  const auto found = std::find_if(confirmations().begin(), confirmations().end(),
                                  [&](const Confirmation& c) { return c.kind == kind; });
  return found == confirmations().end() ? nullptr : &*found;
}
