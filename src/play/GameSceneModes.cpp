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

/// Registers a visit to a friend as if it were a screen, because then it waits for a save as screens do.
const Screen friendVisit({.state = inFront::friendShop,
                          .open = [](auto&) { ZupUtility::getGameScene()->goToNextShop(); }});

/// Returns whether the player may clean this friend's shop, and clears the flag for it in the friend list, because
/// this is possible once a day. The flag isn't set again at midnight, so the date of the last visit is checked too.
bool useDailyCleanUp(tFriendInfo& owner) {
  const std::string& lastVisitDate = owner.strVisitDate;
  const bool wasOnAnotherDay = lastVisitDate.size() > 1 && !ZupUtility::IsSameTodayWithOtherDay(lastVisitDate);
  return std::exchange(owner.bCanClean, false) || wasOnAnotherDay;
}

}  // namespace

// Entering a shop

void GameScene::downloadCompleteLoadResource() { PlayState::current().isNewUser = false; }

/// For a player without a shop: opens the screen where he creates his character.
void GameScene::downloadCompleteLoadResourceNewUser() {
  shopPeople_->deleteAllPlayer();
  Shop::shown().clerks.clear();
  Screen::open(inFront::newCharacter);
}

/// Puts the downloaded shop onto the map.
void GameScene::initAfterDBLoad() {
  PlayHost::current().onShopLoaded();
  shopOnMap_->showShop();
}

void GameScene::beginPlay() {
  player().isSwitchingShop = false;
  player().secondsSincePasserBy = 0;
  getLayerMap()->setPosition({});
  getLayerMap()->setScale(startMapScale);
  CIsometricMap::sharedMap()->SetMapLayerPositionByScale();
  CIsometricMap::sharedMap()->setIsometricMapVisiblility();
  callIfOpen(&LoadingScreen::hideLoadingUI);
  gameUI_->startAction();
  if (isVisitingFriend()) beginVisit();
  else beginAtHome();
  // Both appear at the top of the screen: the hint about a missing clerk, and the number of today's visitors.
  if (!PlayState::current().isStaffHintShown) gameUI_->showVisitCntInfoUI();
  setGameState(playing);
}

void GameScene::beginAtHome() {
  startCleaning();
  cleaning_->startAtHome();
  // LevelUp() doesn't raise the level. It reports the new level to the server.
  if (std::exchange(PlayState::current().isLevelUnconfirmed, false)) player().LevelUp();
  callIfOpen(&HudFriends::hideFriendListQuick);
  QuestGuide::getInstance()->SetArrowPosition();
}

void GameScene::beginVisit() {
  PlayHost::current().onFriendVisited();
  ZupSendDataCare::callFriendCareList();
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownMemberNo);
  if (owner) {
    startCleaning();
    cleaning_->startCleanUp(useDailyCleanUp(*owner));
  }
  player().isThankYouDue = true;
  platform().m_msgStage = 0;  // a message to a friend may be offered again
  friendShopPanel_->showFriendShop();
  callIfOpen(&HudFriends::showFriendListQuick);
  QuestGuide::getInstance()->HideArrowPositon();
}

// Leaving a shop

void GameScene::leaveShop() {
  screenHistory::clear();
  EffectManager::finishAll();
  Decorating::current().endAtOnce();
  PlayState::current().isInteriorMode = PlayState::current().isRelocateMode = false;
  finishCleaning();
  isCareListRequested_ = false;
  prompts_->unschedulePlayerInfo();
  PlayerFace::current().storeAppearance();
  shopOnMap_->removeShop();
}

void GameScene::leaveForTitle() {
  ZupSendDataUser::saveBeforeTitle();
  setGameState(leavingForTitle);
  ZupSoundManager::sharedData()->StopSoundBGM();
  leaveShop();
  QuestHud::getInstance()->clear();
  QuestGuide::getInstance()->clear();
  // These two calls come before everything is forgotten: they send the player's last thanks to his friends, and count
  // the work that he has just collected for his quests.
  CCareMng::sharedMng()->clearPlayerData();
  CIconCollectingMng::sharedMng()->clearPlayerData();
  ClearAtSignOut::clearAll();

  player().hasReturnedToTitle = true;
  director::replace(PlayHost::current().createTitleScene());
}

/// Both functions return to the title. This one keeps the game's rules loaded.
void GameScene::BackToMenuScene() {
  player().areRulesLoaded = true;
  leaveForTitle();
}

void GameScene::BackToMenuSceneLogin() { leaveForTitle(); }

void GameScene::visitShopOf(int64_t memberNo) {
  if (player().isSwitchingShop) return;
  nextOwnerMemberNo_ = memberNo;
  // The reply for the next shop contains new totals, so rewards that are still on their way have to count before.
  EffectManager::addAllToTotals();
  Screen::open(inFront::friendShop, {memberNo == platform().getMemberNo()});
}

void GameScene::goToNextShop() {
  player().shownMemberNo = nextOwnerMemberNo_;
  processForVisitingFriend();
}

/// Starts to load the chosen shop, which may also be the player's own.
void GameScene::processForVisitingFriend() {
  const bool isOwn = player().shownMemberNo == platform().getMemberNo();
  onShopLoadStarted();
  cPatchManager::GetInstance()->removeAllReserveDownload();
  callIfOpen(&HudFriends::BackToGameFromFriendList, /*returnsToShop=*/true);
  friendShopPanel_->hide();
  setGamePopupState(isOwn ? inFront::leavingFriendShop : inFront::enteringFriendShop);
  callIfOpen(&LoadingScreen::showLoadingUI, isOwn ? LoadingScreen::ownShop : LoadingScreen::friendShop);
  leaveShop();
  PlayState::current().isVisitingFriend = !isOwn;
  ZupSendDataUser::callGetServerTime();
  ZupSendDataUser::callFriendInit();
}

/// Starts furnishing.
void GameScene::openInteriorMode() {
  if (std::exchange(PlayState::current().isInteriorMode, true)) return;
  prompts_->unschedulePlayerInfo();
  shopOnMap_->startFurnishing();
  gameUI_->closeMenu();
  QuestHud::getInstance()->HideMenuQuest();
  QuestHud::getInstance()->HideMenuQuestDial();  // the balloons beside the quests' buttons
  QuestGuide::getInstance()->HideArrowPositon();
  setGameState(decorating);
}

/// Ends furnishing.
void GameScene::closeInteriorMode() {
  PlayState::current().isRelocateMode = false;
  if (!std::exchange(PlayState::current().isInteriorMode, false)) return;
  shopOnMap_->endFurnishing();
  prompts_->schedulePlayerInfo();
  setGameState(playing);
  // Rubbish may have gathered if the application was in the background for long while the player furnished.
  if (cleaning_ && CleaningController::isCleanUpDue()) cleaning_->startAtHome();
  QuestHud::getInstance()->ShowMenuQuest(/*slideIn=*/false);
  QuestGuide::getInstance()->SetArrowPosition();
}

void GameScene::startCleaning() {
  if (!cleaning_) cleaning_ = new CleaningController;
}

void GameScene::finishCleaning() {
  if (cleaning_) cleaning_->finishCleaningMode();
}
