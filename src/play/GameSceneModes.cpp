#include "engine/Director.h"
#include "src/app/NotBuilt.h"
#include "src/data/LevelUpManager.h"
#include "src/data/NGameData.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/data/inventories/CollectInven.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/AllClean.h"
#include "src/play/ActivitySave.h"
#include "src/play/GameScene.h"
#include "src/play/PlayHost.h"
#include "src/play/Prompts.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/guests/Guests.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/hud/QuestHud.h"
#include "src/ui/Screen.h"
#include "src/world/map/CIsometricMap.h"

namespace {

template <class... Inventories>
void empty() {
  (Inventories::getInstance()->clear(), ...);
}

/// Whoever signs in next has his own, and asks for it again.
void forgetPlayer() {
  player().clearSession();
  player().lastTouchPoint = {-100, -100};
  empty<CharacItemsInven, CollectInven, FurnitureInven, LicenseInven, LicenseMtrlInven, LicenseSetInven,
        TrainingInven>();
  AllCleanDataManager::getInstance()->forgetService();
  LevelUpManager::getInstance()->forgetPlayer();
  NGameData::getInstance()->todayMaterials.clear();
  NGameData::getInstance()->rewardedSets.clear();
}

/// Not a screen of its own, but it waits for a save as they do.
const Screen friendVisit({.state = inFront::friendShop,
                          .afterSave = tActivityNextMenuType::friendVisit,
                          .open = [](auto&) { ZupUtility::getGameScene()->processForVisitingFriend(); }});

}  // namespace

void GameScene::leaveForTitle() {
  setGameState(leavingForTitle);
  ZupSoundManager::sharedData()->StopSoundBGM();
  EffectManager::settle();
  prompts_->unschedulePlayerInfo();
  guests_->unscheduleStateBalloon();

  WorkInven& work = *WorkInven::getInstance();
  work.BackCollectingWork();
  work.clearListWork();
  work.m_bListLoaded = false;
  CIconCollectingMng::sharedMng()->DeleteIconAll();
  QuestHud::getInstance()->clear();
  QuestGuide::getInstance()->clear();
  QuestBook::getInstance()->IntQuestMan();
  finishCleaning();
  guests_->deleteAllPlayer();
  CIsometricMap::sharedMap()->clearShop();
  forgetPlayer();

  player().isBackToLogin = true;
  director::replace(PlayHost::current().title());
}

void GameScene::BackToMenuScene() {
  player().areRulesLoaded = true;
  leaveForTitle();
}

void GameScene::BackToMenuSceneLogin() { leaveForTitle(); }

void GameScene::sendSaveActivityToSerVer() {
  ZupSendDataUser::callSaveActivityToServer(tActivityNextMenuType::friendVisit);
}

void GameScene::visitShopOf(int64_t) { notBuilt("GameScene::visitShopOf"); }

void GameScene::processForVisitingFriend() { notBuilt("GameScene::processForVisitingFriend"); }

void GameScene::visitFriendShopWithSiteID() { notBuilt("GameScene::visitFriendShopWithSiteID"); }

void GameScene::openInteriorMode() { notBuilt("GameScene::openInteriorMode"); }

void GameScene::closeInteriorMode() { notBuilt("GameScene::closeInteriorMode"); }

void GameScene::startCleaning() { notBuilt("GameScene::startCleaning"); }

void GameScene::finishCleaning() { notBuilt("GameScene::finishCleaning"); }
