#include "src/play/hud/GameSceneUI.h"

#include <utility>

#include "engine/Timers.h"
#include "engine/Touches.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/play/PlayHost.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/CabinetSigns.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/HudMenu.h"
#include "src/play/hud/HudNumbers.h"
#include "src/play/hud/HudParts.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/hud/QuestHud.h"
#include "src/play/hud/TopPanels.h"
#include "src/play/hud/TrainingBubble.h"
#include "src/play/hud/UIMain.h"
#include "src/play/hud/UIQuestArrow.h"
#include "src/play/hud/hudMenus.h"
#include "src/ui/uiutil.h"

GameSceneUI::GameSceneUI() : parts_(new HudParts), mainWidgets_(new UIMain(*parts_, buttons_)) {
  setScale(util::diffWindowScale());
  numbers_ = new HudNumbers(*parts_, *mainWidgets_);
  addChild(parts_);
  decorationMenu_ = hudMenus::makeDecorationMenu(buttons_);
  licenceMenu_ = hudMenus::makeLicenceMenu(buttons_);
  panels_ = new TopPanels(buttons_);
  (*parts_)[HudParts::topPanels].addChild(panels_);
  mainMenu_ = hudMenus::makeMainMenu(buttons_);
  for (HudMenu* menu : {mainMenu_.get(), decorationMenu_.get(), licenceMenu_.get()}) addChild(menu);
}

GameSceneUI::~GameSceneUI() = default;

void GameSceneUI::onEnter() {
  timers::callEvery(timers::eachFrame, {this, &GameSceneUI::update});
  updateContents();
}

void GameSceneUI::update() {
  updateContents();
  buttons_.poll(PlayState::current().isShopInFront());
}

void GameSceneUI::updateContents() {
  parts_->update();
  numbers_->update();
  if (!parts_->isOwnShopShown()) closeMenu();
  if (isShopUncovered_ != parts_->isShopUncovered())
    setEdgeWidgetsVisible(*(isShopUncovered_ = parts_->isShopUncovered()));
}

/// Shows or hides the quests and the icon for visitors, which are at the edges of the shop but don't belong to
/// HudParts. Requests for part-time jobs, the alarm about visitors and the hint about staff are only hidden here.
void GameSceneUI::setEdgeWidgetsVisible(bool areVisible) {
  QuestHud::getInstance()->MenuQuestVisible(areVisible);
  callIfOpen(areVisible ? &UIQuestArrow::ShowQuestArrow : &UIQuestArrow::HideQuestArrow);
  if (areVisible) {
    const HudFriends* friends = findScreen<HudFriends>();
    if (friends && friends->getIsVisitIcon()) callIfOpen(&HudFriends::showVisitIcon);
    return;
  }
  callIfOpen(&HudFriends::hideVisitAlarm);
  callIfOpen(&HudFriends::hideVisitIcon);
  callIfOpen(&TrainingBubble::HideTrainingPopup);
  panels_->hideStaffHint();
}

void GameSceneUI::openMenu(PlayState::Menu menu) {
  using enum PlayState::Menu;
  if (std::exchange(PlayState::current().menu, menu) == menu) return;
  const bool isOpenedByMainMenu = menu == decorationMenu || menu == licenceMenu;
  mainMenu_->setOpen(menu != noMenu);
  mainMenu_->setCovered(isOpenedByMainMenu);
  decorationMenu_->setOpen(menu == decorationMenu);
  licenceMenu_->setOpen(menu == licenceMenu);
  // Otherwise a double tap would close the menu.
  if (isOpenedByMainMenu) touches::ignoreHastyTaps(*this);

  constexpr int stepInShop = 0, stepOverMenu = 3;  // where the tutorial's arrow points
  QuestBook::getInstance()->setArrowStep(isOpenedByMainMenu ? stepOverMenu : stepInShop);
  QuestGuide::getInstance()->SetArrowPosition();
  // `mainMenu` is the main menu without another menu above it.
  if (menu == mainMenu) QuestGuide::getInstance()->ShowLimitBalloon();
  else QuestGuide::getInstance()->HideLimitBalloon();
}

void GameSceneUI::touchEnded(Point windowPoint) {
  constexpr float friendListTopY = 173;
  const PlayState& playState = PlayState::current();
  if (!playState.isShopInFront()) return;
  if (playState.isFriendListOpen && windowPoint.y > friendListTopY)
    callIfOpen(&HudFriends::BackToGameFromFriendList, /*returnsToShop=*/true);
  closeMenu();
}

void GameSceneUI::showPlayInfoUI(int service) { panels_->showStaffHint(service); }

void GameSceneUI::showVisitCntInfoUI() {
  // Requests the list of visitors for another window. The number for this panel has arrived together with the shop.
  if (!isVisitingFriend()) PlayHost::current().requestVisitors();
  panels_->showVisitors();
}

void GameSceneUI::showShopClassInfoUI() { panels_->showShopClass(); }

void GameSceneUI::addTemporaryButton(Node* button) { (*parts_)[HudParts::temporaryButtons].addChild(button); }

void GameSceneUI::startAction() {
  constexpr float secondsUntilJobRequest = 1;
  // Nothing uses these two values now.
  player().setTouchTheLastTime();
  player().set_CcTouchBeganOrCcTouchMoved_CcTouchEnded(false);
  if (isVisitingFriend()) return;
  parts_->slideIn(QuestBook::getInstance()->IsOnTutorial() ? 0.3f : ZupGameData::uiActionTime());
  mainWidgets_->DownloadMysteryBoxIcon();
  if (PlayState::current().isFriendAskingForJob)
    timers::callAfter(secondsUntilJobRequest, {this, &GameSceneUI::showTrainingPopup});
}

void GameSceneUI::showTrainingPopup() { callIfOpen(&TrainingBubble::showTrainingPopup); }

void GameSceneUI::ShowBpOrderState() {
  if (!isVisitingFriend()) showCabinetSigns();
}
