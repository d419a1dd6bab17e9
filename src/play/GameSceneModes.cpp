#include <utility>

#include "engine/Director.h"
#include "src/app/PerPlayer.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/WorkInven.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/cPatchManager.h"
#include "src/play/ActivitySave.h"
#include "src/play/Decorating.h"
#include "src/play/GameScene.h"
#include "src/play/PlayHost.h"
#include "src/play/Prompts.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/balloons/CIconFurnitureStandMng.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/guests/Guests.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/hud/QuestHud.h"
#include "src/play/tellPlay.h"
#include "src/ui/Screen.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"

namespace {

/// Not a screen of its own, but it waits for a save as they do.
const Screen friendVisit({.state = inFront::friendShop,
                          .afterSave = tActivityNextMenuType::friendVisit,
                          .open = [](auto&) { ZupUtility::getGameScene()->leaveForNextShop(); }});

}  // namespace

/// Nothing and nobody is there any more; what clerks have finished can be collected another time.
void GameScene::leaveShop() {
  EffectManager::settle();
  Decorating::current().release();
  PlayState::current().isInteriorMode = PlayState::current().isRelocateMode = false;
  finishCleaning();
  sendEverybodyAway();
  WorkInven::getInstance()->clearListWork();
  WorkInven::getInstance()->m_bListLoaded = false;
  CCareMng::sharedMng()->ClearBalloonList();
  CCareMng::sharedMng()->ClearProfileList();
  isCareAskedFor_ = false;
  CIconFurnitureStandMng::sharedMng()->removeAllIconFurnitureStand();
  CIsometricMap::sharedMap()->clearShop();
}

void GameScene::sendEverybodyAway() {
  prompts_->unschedulePlayerInfo();
  guests_->unscheduleStateBalloon();
  WorkInven::getInstance()->BackCollectingWork();
  CIconCollectingMng::sharedMng()->DeleteIconAll();
  guests_->deleteAllPlayer();
}

void GameScene::leaveForTitle() {
  setGameState(leavingForTitle);
  ZupSoundManager::sharedData()->StopSoundBGM();
  leaveShop();
  QuestHud::getInstance()->clear();
  QuestGuide::getInstance()->clear();
  CCareMng::sharedMng()->forgetPlayer();  // first: whom he has just thanked is still told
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
  // The server tells anew what the player has.
  EffectManager::countAll();
  ZupSendDataUser::callSaveActivityToServer(tActivityNextMenuType::friendVisit);
}

void GameScene::leaveForNextShop() {
  player().shownMemberNo = nextShop_;
  processForVisitingFriend();
}

void GameScene::processForVisitingFriend() {
  const bool isOwn = player().shownMemberNo == ZMPManagerAndroid::getInstance()->getMemberNo();
  cPatchManager::GetInstance()->removeAllReserveDownload();
  tellScreen(&HudFriends::BackToGameFromFriendList, true);
  friendShopPanel_->hide();
  setGamePopupState(isOwn ? inFront::leavingFriendShop : inFront::enteringFriendShop, true, true, false);
  tellScreen(&LoadingScreen::showLoadingUI, isOwn ? LoadingScreen::ownShop : LoadingScreen::friendShop);
  leaveShop();
  PlayState::current().isVisitingFriend = !isOwn;
  ZupSendDataUser::callGetServerTime();
  ZupSendDataUser::callFriendInit();
}

void GameScene::openInteriorMode() {
  if (std::exchange(PlayState::current().isInteriorMode, true)) return;
  sendEverybodyAway();
  EffectManager::setVisibleDrops(false);
  CIconFurnitureStandMng::sharedMng()->removeAllIconFurnitureStand();
  CFurnitureMng::sharedMng()->setVisibleOccupiedObject(true);
  CFurnitureMng::sharedMng()->setFurnituresAni(false);

  gameUI_->closeMenu();
  QuestHud::getInstance()->HideMenuQuest();
  QuestHud::getInstance()->HideMenuQuestDial();
  QuestGuide::getInstance()->HideArrowPositon();
  if (cleaning_) cleaning_->hideAllCleanUI();
  setGameState(decorating);
}

void GameScene::closeInteriorMode() {
  PlayState::current().isRelocateMode = false;
  if (!std::exchange(PlayState::current().isInteriorMode, false)) return;
  EffectManager::setVisibleDrops(true);
  CFurnitureMng::sharedMng()->setVisibleOccupiedObject(false);
  CFurnitureMng::sharedMng()->setFurnituresAni(true);
  CIsometricMap::sharedMap()->initAccessableTile();
  showStandIcons();
  guests_->letEverybodyIn();
  prompts_->schedulePlayerInfo();

  setGameState(playing);
  if (cleaning_) cleaning_->showAllCleanUI();
  QuestHud::getInstance()->ShowMenuQuest(false);
  QuestGuide::getInstance()->SetArrowPosition();
}

void GameScene::startCleaning() {
  isCleaning_ = true;
  if (!cleaning_) cleaning_ = new CleaningController;
}

void GameScene::finishCleaning() {
  if (std::exchange(isCleaning_, false)) cleaning_->finishCleaningMode();
}
