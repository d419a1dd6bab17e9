#include <utility>

#include "engine/Director.h"
#include "src/app/ClearAtSignOut.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/data/serverTime.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/cPatchManager.h"
#include "src/play/ActivitySave.h"
#include "src/play/Decorating.h"
#include "src/play/GameScene.h"
#include "src/play/PlayHost.h"
#include "src/play/Prompts.h"
#include "src/play/ShopOnMap.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/balloons/ZupSendDataCare.h"
#include "src/play/callIfOpen.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/hud/QuestHud.h"
#include "src/play/people/ShopPeople.h"
#include "src/play/resyncShop.h"
#include "src/ui/Screen.h"
#include "src/ui/faces/PlayerFace.h"
#include "src/ui/screenHistory.h"
#include "src/world/map/CIsometricMap.h"

namespace {

/// Going to another shop is registered like a screen, so that the player's gains are saved first.
const Screen friendVisit({.state = inFront::friendShop,
                          .open = [](auto&) { ZupUtility::getGameScene()->enterChosenShop(); }});

/// Returns whether the player may clean this friend's shop, which is possible once a day. Also clears `bCanClean`.
/// After midnight, this flag may still be that of the day before, so the date of the last visit is checked, too.
bool useDailyCleanUp(tFriendInfo& owner) {
  const std::string& lastVisitDate = owner.strVisitDate;
  // If the player has never visited this friend, the date is empty or "0".
  const bool wasOnAnotherDay = lastVisitDate.size() > 1 && !ZupUtility::IsSameTodayWithOtherDay(lastVisitDate);
  return std::exchange(owner.bCanClean, false) || wasOnAnotherDay;
}

}  // namespace

// Entering a shop

/// The player has a shop, so this isn't a new player.
void GameScene::downloadCompleteLoadResource() { PlayState::current().isNewUser = false; }

void GameScene::downloadCompleteLoadResourceNewUser() {
  shopPeople_->deleteAllPlayer();
  Shop::shown().clerks.clear();
  Screen::open(inFront::newCharacter);
}

void GameScene::initAfterDBLoad() {
  PlayHost::current().onShopLoaded();
  shopOnMap_->showShop();
}

void GameScene::beginPlay() {
  player().isSwitchingShop = false;
  player().secondsSincePasserBy = 0;
  getLayerMap()->setPosition({});
  getLayerMap()->setScale(startMapScale);
  CIsometricMap::sharedMap()->SetMapLayerPositionByScale();  // keeps the map's edges outside the window
  CIsometricMap::sharedMap()->setIsometricMapVisiblility();  // draws only what is in the window
  callIfOpen(&LoadingScreen::hideLoadingUI);
  gameUI_->startAction();
  if (isVisitingFriend()) beginVisit();
  else beginAtHome();
  // The number of today's visitors and the hint about a missing clerk appear at the same place, so only one is shown.
  if (!PlayState::current().isStaffHintShown) gameUI_->showVisitCntInfoUI();
  setGameState(playing);
}

void GameScene::beginAtHome() {
  startCleaning();
  cleaningController_->placeRubbishAtHome();
  // LevelUp() doesn't raise the level. It reports the new level to the server.
  if (std::exchange(PlayState::current().isLevelUnconfirmed, false)) player().LevelUp();
  callIfOpen(&HudFriends::hideFriendListQuick);  // the buttons for visiting the previous and the next friend
  QuestGuide::getInstance()->SetArrowPosition();
}

void GameScene::beginVisit() {
  PlayHost::current().onFriendVisited();
  ZupSendDataCare::callFriendCareList();
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownOwnerMemberNo);
  if (owner) {
    startCleaning();
    cleaningController_->startOrContinueCleanUp(useDailyCleanUp(*owner));
  }
  player().isThanksRequestDue = true;  // the server is asked later whether friends have thanked the player for a gift
  platform().m_msgStage = MessengerNotes::notOffered;  // a message that doubles the pay may be offered again
  friendShopPanel_->showFriendShop();
  callIfOpen(&HudFriends::showFriendListQuick);
  QuestGuide::getInstance()->HideArrowPositon();
}

// Leaving a shop

void GameScene::leaveShop() {
  screenHistory::clear();
  EffectManager::finishAll();
  Decorating::current().endAtOnce();
  PlayState::current().isFurnishingShop = PlayState::current().isMovingFurniture = false;
  finishCleaning();
  isCareListRequested_ = false;
  prompts_->unschedulePlayerInfo();         // stops the hints about missing clerks
  PlayerFace::current().storeAppearance();  // to show the player's face during visits, too
  shopOnMap_->removeShop();
}

void GameScene::leaveForTitle() {
  ZupSendDataUser::saveBeforeTitle();
  setGameState(leavingForTitle);
  ZupSoundManager::sharedData()->StopSoundBGM();
  leaveShop();
  QuestHud::getInstance()->clear();
  QuestGuide::getInstance()->clear();
  // The next two calls need the player's data, so they come before ClearAtSignOut. The first one sends the player's
  // last thanks to friends. The second one counts work that was just collected for the player's quests.
  CCareMng::sharedMng()->clearPlayerData();
  CIconCollectingMng::sharedMng()->clearPlayerData();
  ClearAtSignOut::clearAll();

  // If the messenger has signed the player out, a text field may still be open. It would cover the login button.
  platform().CloseKeyBoard();
  platform().setEditStep(ZMPManager::editNone);
  player().hasReturnedToTitle = true;
  director::changeSceneTo(PlayHost::current().createTitleScene());
}

void GameScene::BackToMenuScene() {
  player().areRulesLoaded = true;
  leaveForTitle();
}

void GameScene::BackToMenuSceneLogin() { leaveForTitle(); }

void GameScene::visitShopOf(int64_t memberNo) {
  if (player().isSwitchingShop) return;
  chosenOwnerMemberNo_ = memberNo;
  Screen::open(inFront::friendShop, {memberNo == platform().getMemberNo()});
}

void GameScene::enterChosenShop() {
  player().shownOwnerMemberNo = chosenOwnerMemberNo_;
  processForVisitingFriend();
}

void GameScene::processForVisitingFriend() {
  const bool isOwn = player().shownOwnerMemberNo == platform().getMemberNo();
  onShopLoadStarted();
  cPatchManager::GetInstance()->removeAllReserveDownload();
  callIfOpen(&HudFriends::BackToGameFromFriendList, /*returnsToShop=*/true);
  friendShopPanel_->hide();
  // `leavingFriendShop` is also used when the player's own shop is only loaded again.
  setGamePopupState(isOwn ? inFront::leavingFriendShop : inFront::enteringFriendShop);
  callIfOpen(&LoadingScreen::showLoadingUI, isOwn ? LoadingScreen::ownShop : LoadingScreen::friendShop);
  leaveShop();
  PlayState::current().isVisitingFriend = !isOwn;
  ZupSendDataUser::callGetServerTime();
  ZupSendDataUser::callFriendInit();
}

void GameScene::openInteriorMode() {
  if (std::exchange(PlayState::current().isFurnishingShop, true)) return;
  prompts_->unschedulePlayerInfo();
  shopOnMap_->startFurnishing();
  gameUI_->closeMenu();
  QuestHud::getInstance()->HideMenuQuest();
  QuestHud::getInstance()->HideMenuQuestDial();  // the balloons beside the quests' buttons
  QuestGuide::getInstance()->HideArrowPositon();
  setGameState(decorating);
}

void GameScene::closeInteriorMode() {
  PlayState::current().isMovingFurniture = false;
  if (!std::exchange(PlayState::current().isFurnishingShop, false)) return;
  shopOnMap_->endFurnishing();
  prompts_->schedulePlayerInfo();
  setGameState(playing);
  // Rubbish may have gathered if the application was in the background for long while the player furnished.
  if (cleaningController_ && CleaningController::isCleanUpDue()) cleaningController_->placeRubbishAtHome();
  QuestHud::getInstance()->ShowMenuQuest();
  QuestGuide::getInstance()->SetArrowPosition();
}

void GameScene::startCleaning() {
  if (!cleaningController_) cleaningController_ = new CleaningController;
}

void GameScene::finishCleaning() {
  if (cleaningController_) cleaningController_->finishCleaningMode();
}
