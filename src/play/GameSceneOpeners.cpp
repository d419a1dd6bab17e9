#include <algorithm>
#include <iterator>

#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/StateManager.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/ShopClasses.h"
#include "src/features/commerce/CPannelAddCashGoldGift.h"
#include "src/features/commerce/CPannelAddCashGoldNew.h"
#include "src/features/commerce/CPannelFShopAddCashGold.h"
#include "src/features/commerce/GameSceneGiveGift.h"
#include "src/features/commerce/GameSceneMysteryBox.h"
#include "src/features/commerce/PopupBeautyProductsCbc.h"
#include "src/features/commerce/PopupBeautyProductsQuickBuy.h"
#include "src/features/commerce/PopupDailySale.h"
#include "src/features/commerce/PopupMonthSale.h"
#include "src/features/commerce/UICollectItem.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/licence/PopupStyleAdvice.h"
#include "src/features/licence/PopupStylebook.h"
#include "src/features/licence/UIBeautyMagazine.h"
#include "src/features/licence/UIBeautyProducts.h"
#include "src/features/licence/UILicense.h"
#include "src/features/licence/UILicenseMtrl.h"
#include "src/features/licence/UIShopClass.h"
#include "src/features/licence/UIStyleBook.h"
#include "src/features/licence/ZupSendDataBeautyProducts.h"
#include "src/features/options/GameSceneOptionNew.h"
#include "src/features/progress/CPannelHelp.h"
#include "src/features/progress/CPannelReview.h"
#include "src/features/progress/PopupDailyBonus.h"
#include "src/features/social/UIFriendShop.h"
#include "src/features/staff/UIEmployees.h"
#include "src/features/staff/UITraining.h"
#include "src/play/GameScene.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/PopupXmlOneButton.h"
#include "src/ui/PopupXmlTwoButton.h"
#include "src/ui/popups.h"

namespace {

constexpr int mainScreen = 1;
constexpr int friendShop = 47;
constexpr int messageState = 64;
constexpr int questionState = 65;

enum From { anywhere, shop, onlyMainScreen, mainOrFriendShop };

/// When a screen opens.
struct Gate {
  int screen;
  From from;
  bool waitsForShop = false;  // not while another shop is being loaded
  int tutorialMenu = 0;       // not while the tutorial holds that button of the sub-menu
};

constexpr Gate gates[] = {
    {UILicense::sceneTag, shop},
    {UIBeautyMagazine::sceneTag, shop, true},
    {UIEmployees::sceneTag, shop},
    {UILicenseMtrl::sceneTag, shop},
    {GameSceneOptionNew::sceneTag, shop},
    {CPannelHelp::sceneTag, shop},
    {GameSceneGiveGift::sceneTag, onlyMainScreen},
    {UITraining::sceneTag, mainOrFriendShop, false, 6},
    {UICollectItem::sceneTag, shop},
    {UIShopClass::sceneTag, shop},
    {CPannelAddCashGoldNew::sceneTag, anywhere, true, 5},
    {GameSceneMysteryBox::sceneTag, shop, true},
};

QuestBook& quests() { return *QuestBook::getInstance(); }

bool isFrom(From from, const GameScene& play) {
  const int state = play.getGamePopupState();
  switch (from) {
    case shop: return play.isShopInFront();
    case onlyMainScreen: return state == mainScreen;
    case mainOrFriendShop: return state == mainScreen || state == friendShop;
    default: return true;
  }
}

/// Makes the screen and opens it, if this is the moment for it.
template <class Screen, class... Arguments>
bool open(GameScene& play, Arguments... arguments) {
  return play.opensNow(Screen::sceneTag) && play.openScreen(Screen::create(arguments...), Screen::sceneTag);
}

/// Takes in what the selected shelf holds.
void gatherBeautyProducts(GameScene& play, int amount) {
  constexpr int noRoom = 9, takeDelivery = 2;
  if (player().beautyProducts >= player().getM_BMPlimit()) {
    PopupXmlOneButton::open(noRoom);
    return;
  }
  GameSceneTouch& shelf = *play.touch();
  ZupSendDataBeautyProducts::callDataBeautyProductsgather(shelf.getBpKey(), takeDelivery, 0, amount);
  shelf.setOrder(ZupUtility::getCurrentTimeSecond(), 0, 0);
  play.getGameUI()->LabelTTFWithCash();
  EffectManager::addEffectActionMaterial(amount, shelf.selectedPlace() + Point{-5, 22});
}

/// Lifts a message over the loading screen, where it can be answered.
void showOverLoading(Node* message) {
  constexpr int overLoading = 440;
  GameScene* play = ZupUtility::getGameScene();
  if (!message || !play) return;
  message->setZ(overLoading);
  PlayState::current().isPopupOverLoading = true;
}

}  // namespace

bool GameScene::opensNow(int screen) const {
  const Gate* gate = std::ranges::find(gates, screen, &Gate::screen);
  if (gate == std::end(gates)) return true;
  return isFrom(gate->from, *this) && !(gate->waitsForShop && player().isSwitchingShop) &&
         !(gate->tutorialMenu && quests().HoldSubMenuForTutorial(gate->tutorialMenu, 0));
}

bool GameScene::openScreen(ZupBaseLayer* screen, int state, ZupBaseLayer::Side from) {
  if (!screen) return false;
  setGamePopupState(state, true, true, false);
  screen->MoveUiAnimation(from, {});
  addChild(screen, 6, state);
  return true;
}

bool GameScene::openPopup(ZupBaseLayer* popup, int state) {
  if (!popup) return false;
  popup->setPopupAnimation();
  popups::open(popup, state, 99, state);
  return true;
}

void GameScene::onStartLicenses(int category, bool isOpenOnIt, int license) {
  if (!open<UILicense>(*this, category, isOpenOnIt, license)) return;
  quests().setArrowStep(0);
  quests().SetArrowPosition();
}

void GameScene::onStartBeautyMagazine(int license) { open<UIBeautyMagazine>(*this, license); }

void GameScene::onStartBeautyMagazineSet(int set) {
  if (opensNow(UIBeautyMagazine::sceneTag))
    openScreen(UIBeautyMagazine::createOnSet(set), UIBeautyMagazine::sceneTag);
}

void GameScene::onStartEmployee() {
  if (open<UIEmployees>(*this)) quests().SetArrowPosition();
}

void GameScene::onStartMetetial() { open<UILicenseMtrl>(*this); }

void GameScene::onStartOption() { open<GameSceneOptionNew>(*this); }

void GameScene::onStartHelp() { open<CPannelHelp>(*this); }

void GameScene::onStartDecoShop(int tab) {
  if (!open<UIDecoShop>(*this, tab)) return;
  ZupSendDataItem::callMyShopItem();
  quests().SetArrowPosition();
}

void GameScene::onStartDecoShopOnKind(int kind) {
  if (openScreen(UIDecoShop::createOnKind(kind), UIDecoShop::sceneTag)) ZupSendDataItem::callMyShopItem();
}

void GameScene::onStartBeautyProducts(int shelf, int secondsLeft, int what, int material) {
  if (!quests().IsQuestActive(1, 1)) return;
  quests().HideArrowPositon();
  if (what == order || (what == running && secondsLeft <= 0)) open<UIBeautyProducts>(*this, shelf);
  else if (what == running) openPopup(PopupBeautyProductsQuickBuy::create(secondsLeft, material), questionState);
  else if (what == gather) gatherBeautyProducts(*this, material);
  else if (what == returned)
    openPopup(PopupBeautyProductsCbc::create(PopupBeautyProductsCbc::restore, material), questionState);
}

void GameScene::onStartStyleBook(int clerk, int job, int row) {
  if (!open<UIStyleBook>(*this, clerk, job, row)) return;
  player().isStyleBookClosed = false;
  quests().HideArrowPositon();
  quests().SetArrowPosition();
}

void GameScene::onStartGiveGift() { open<GameSceneGiveGift>(*this); }

void GameScene::onStartTrainingScene(int page, int job) {
  const bool isFromFriend = PlayState::current().popupState == friendShop;
  if (!open<UITraining>(*this, page, job)) return;
  if (isFromFriend) tell(&UIFriendShop::hideUI);
  if (PlayState::current().isVisitingFriend) gameUI_->hideFriendListQuick();
  ZupSendDataUser::callGetServerTime();
}

void GameScene::onStartCollect(int page) { open<UICollectItem>(*this, page); }

void GameScene::onStartShopClass(bool fromMenu) {
  constexpr int firstLevel = 4;
  const int level = player().getM_level();
  if (!opensNow(UIShopClass::sceneTag) || level < firstLevel ||
      !ShopClassManager::getInstance()->getItemByLevel(level))
    return;
  if (!openScreen(UIShopClass::create(fromMenu), UIShopClass::sceneTag, ZupBaseLayer::Side::below)) return;
  if (!PlayState::current().isPlayInfoShown && !keepsHudOpen()) gameUI_->showShopClassInfoUI();
}

void GameScene::onStartAddCashGold(int kind) {
  enum { present = 5, cleaningAtFriends = 6, extensionAtFriends = 7 };
  if (!opensNow(CPannelAddCashGoldNew::sceneTag)) return;
  const bool isAtFriends = kind == cleaningAtFriends || kind == extensionAtFriends;
  bool isOpen = false;
  if (kind == present) isOpen = openScreen(CPannelAddCashGoldGift::create(), CPannelAddCashGoldGift::sceneTag);
  else if (isAtFriends) isOpen = openScreen(CPannelFShopAddCashGold::create(kind), CPannelFShopAddCashGold::sceneTag);
  else isOpen = openScreen(CPannelAddCashGoldNew::create(kind), CPannelAddCashGoldNew::sceneTag);
  if (!isOpen) return;
  gameUI_->hideSubUI();
  gameUI_->hideSelDecoAction();
  if (kind != present && !isAtFriends) return;
  quests().SetVisible_Icon_menu_quest(false);
  quests().HideArrowPositon();
}

void GameScene::onStartDailyPopup() {
  if (open<PopupDailyBonus>(*this)) gameUI_->showTopUI();
  else StateManager::sharedManager()->state.isDailyHandled = true;  // quests don't wait for what can't be shown
}

void GameScene::onStartReviewPromotion() {
  if (open<CPannelReview>(*this)) player().isReviewPromptDue = false;
}

void GameScene::onStartMysteryShop() { open<GameSceneMysteryBox>(*this); }

void GameScene::onStartDailySale() {
  if (open<PopupDailySale>(*this)) gameUI_->showTopUI();
}

void GameScene::onStartMonthSale(int kind) {
  if (!open<PopupMonthSale>(*this, kind)) return;
  gameUI_->showTopUI();
  gameUI_->removeMainMenuTouchDelegate();
}

void GameScene::onStartCashShop() {
  if (!isShopInFront() || !opensNow(CPannelAddCashGoldNew::sceneTag)) return;
  if (player().getMonthSaleState() == 1) onStartMonthSale(1);
  else ZupSendDataUser::callSaveActivityToServer(tActivityNextMenuType::cashShop);
}

void GameScene::onStartStyleBookPopup(int row) { openPopup(PopupStylebook::create(row), questionState); }

void GameScene::onStartStyleAdvice(int guest, int sex) {
  openPopup(PopupStyleAdvice::create(guest, sex), messageState);
}

void GameScene::onStartPopupReJoinUser() { showOverLoading(PopupXmlTwoButton::open(15)); }

void GameScene::onStartPopupNoJoinTime() { showOverLoading(PopupXmlOneButton::open(42)); }
