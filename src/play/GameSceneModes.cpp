#include <utility>

#include "engine/Director.h"
#include "src/app/PerPlayer.h"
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
#include "src/play/tellScreen.h"
#include "src/ui/Screen.h"
#include "src/ui/faces/OwnFace.h"
#include "src/ui/screenHistory.h"
#include "src/world/map/CIsometricMap.h"

namespace {

/// Registers a visit to a friend as if it were a screen, because then it waits for a save as screens do.
const Screen friendVisit({.state = inFront::friendShop,
                          .open = [](auto&) { ZupUtility::getGameScene()->leaveForNextShop(); }});

/// Whether the player may clean this friend's shop, which is possible once a day. The flag in the friend list isn't
/// updated at midnight, so the date of the last visit is checked too.
bool isCleanUpDue(tFriendInfo& owner) {
  const std::string& visit = owner.strVisitDate;
  const bool wasAnotherDay = visit.size() > 1 && !ZupUtility::IsSameTodayWithOtherDay(visit);
  return std::exchange(owner.bCanClean, false) || wasAnotherDay;
}

}  // namespace

// Entering a shop

void GameScene::downloadCompleteLoadResource() { PlayState::current().isNewUser = false; }

void GameScene::downloadCompleteLoadResourceNewUser() {
  shopPeople_->deleteAllPlayer();
  Shop::shown().clerks.clear();
  Screen::open(inFront::newCharacter);
}

void GameScene::initAfterDBLoad() {
  PlayHost::current().shopIsLoaded();
  shop_->putUp();
}

void GameScene::beginPlay() {
  player().isSwitchingShop = false;
  player().passerBySeconds = 0;
  getLayerMap()->setPosition({});
  getLayerMap()->setScale(startMapScale);
  CIsometricMap::sharedMap()->SetMapLayerPositionByScale();
  CIsometricMap::sharedMap()->setIsometricMapVisiblility();
  tellScreen(&LoadingScreen::hideLoadingUI);
  gameUI_->startAction();
  if (isVisitingFriend()) beginVisit();
  else beginAtHome();
  if (!PlayState::current().isPlayInfoShown) gameUI_->showVisitCntInfoUI();
  setGameState(playing);
}

void GameScene::beginAtHome() {
  startCleaning();
  cleaning_->startAtHome();
  if (std::exchange(PlayState::current().levelUpPending, false)) player().LevelUp();
  tellScreen(&HudFriends::hideFriendListQuick);
  QuestGuide::getInstance()->SetArrowPosition();
}

void GameScene::beginVisit() {
  PlayHost::current().friendIsVisited();
  ZupSendDataCare::callFriendCareList();
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownMemberNo);
  if (owner) {
    startCleaning();
    cleaning_->startCleanUp(isCleanUpDue(*owner));
  }
  player().isThankYouDue = true;
  platform().m_msgStage = 0;  // a message to a friend may be offered again
  friendShopPanel_->showFriendShop();
  tellScreen(&HudFriends::showFriendListQuick);
  QuestGuide::getInstance()->HideArrowPositon();
}

// Leaving a shop

void GameScene::leaveShop() {
  screenHistory::forget();
  EffectManager::settle();
  Decorating::current().release();
  PlayState::current().isInteriorMode = PlayState::current().isRelocateMode = false;
  finishCleaning();
  isCareAskedFor_ = false;
  prompts_->unschedulePlayerInfo();
  OwnFace::current().remember();
  shop_->takeAway();
}

void GameScene::leaveForTitle() {
  ZupSendDataUser::saveForTheLastTime();
  setGameState(leavingForTitle);
  ZupSoundManager::sharedData()->StopSoundBGM();
  leaveShop();
  QuestHud::getInstance()->clear();
  QuestGuide::getInstance()->clear();
  // These two calls come before everything is forgotten: they send the player's last thanks to his friends, and count
  // the work that he has just collected for his quests.
  CCareMng::sharedMng()->forgetPlayer();
  CIconCollectingMng::sharedMng()->forgetPlayer();
  PerPlayer::forgetAll();

  player().isBackToLogin = true;
  director::replace(PlayHost::current().title());
}

void GameScene::BackToMenuScene() {
  player().areRulesLoaded = true;
  leaveForTitle();
}

void GameScene::BackToMenuSceneLogin() { leaveForTitle(); }

void GameScene::visitShopOf(int64_t memberNo) {
  if (player().isSwitchingShop) return;
  nextShop_ = memberNo;
  // The reply for the next shop contains new totals, so rewards that are still on their way have to count before.
  EffectManager::countAll();
  Screen::open(inFront::friendShop, {memberNo == platform().getMemberNo()});
}

void GameScene::leaveForNextShop() {
  player().shownMemberNo = nextShop_;
  processForVisitingFriend();
}

void GameScene::processForVisitingFriend() {
  const bool isOwn = player().shownMemberNo == platform().getMemberNo();
  shopIsOpening();
  cPatchManager::GetInstance()->removeAllReserveDownload();
  tellScreen(&HudFriends::BackToGameFromFriendList, true);
  friendShopPanel_->hide();
  setGamePopupState(isOwn ? inFront::leavingFriendShop : inFront::enteringFriendShop);
  tellScreen(&LoadingScreen::showLoadingUI, isOwn ? LoadingScreen::ownShop : LoadingScreen::friendShop);
  leaveShop();
  PlayState::current().isVisitingFriend = !isOwn;
  ZupSendDataUser::callGetServerTime();
  ZupSendDataUser::callFriendInit();
}

void GameScene::openInteriorMode() {
  if (std::exchange(PlayState::current().isInteriorMode, true)) return;
  prompts_->unschedulePlayerInfo();
  shop_->emptyForFurnishing();
  gameUI_->closeMenu();
  QuestHud::getInstance()->HideMenuQuest();
  QuestHud::getInstance()->HideMenuQuestDial();
  QuestGuide::getInstance()->HideArrowPositon();
  setGameState(decorating);
}

void GameScene::closeInteriorMode() {
  PlayState::current().isRelocateMode = false;
  if (!std::exchange(PlayState::current().isInteriorMode, false)) return;
  shop_->openAgain();
  prompts_->schedulePlayerInfo();
  setGameState(playing);
  // Rubbish may have gathered if the application was in the background for long while the player furnished.
  if (cleaning_ && CleaningController::isCleanUpDue()) cleaning_->startAtHome();
  QuestHud::getInstance()->ShowMenuQuest(false);
  QuestGuide::getInstance()->SetArrowPosition();
}

void GameScene::startCleaning() {
  if (!cleaning_) cleaning_ = new CleaningController;
}

void GameScene::finishCleaning() {
  if (cleaning_) cleaning_->finishCleaningMode();
}
