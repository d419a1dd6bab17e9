#include <utility>

#include "src/data/LevelUpManager.h"
#include "src/data/QuestBook.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/AllClean.h"
#include "src/data/tables/Notices.h"
#include "src/features/social/CPannelFriendShop.h"
#include "src/net/QJSsl.h"
#include "src/net/ZupSendDataCare.h"
#include "src/net/ZupSendDataUser.h"
#include "src/play/CleaningController.h"
#include "src/play/GameScene.h"
#include "src/play/GameSceneTouch.h"
#include "src/play/GameSceneUI.h"
#include "src/ui/PopupXmlOneButton.h"
#include "src/world/GCharacterManager.h"

namespace {

constexpr int mainScreen = 1;
constexpr int friendShop = 47;

ZupGameData& player() { return *ZupGameData::sharedData(); }

}  // namespace

void GameScene::update(float seconds) {
  gameLoop(seconds);
  if (!player().isSwitchingShop) {
    if (m_isCleaning) m_cleaning->updateFrame(seconds);
    if (!m_isVisitingFriend && !m_isNewUser) getLeftTime();
  }
  constexpr int repliesInAFrame = 5;
  for (int i = 0; i < repliesInAFrame; ++i) QJSsl::pooling();
  watchNetwork();
}

void GameScene::gameLoop(float seconds) {
  if (isShopInFront()) m_gameSceneTouch->updateFrame(seconds);
  else if (m_gamePopupState != friendShop) return;

  if (m_gameState == loading && std::exchange(m_notLoaded, false)) askForShop();
  else if (m_gameState == loaded) beginPlay();
  else if (m_gameState == playing) {
    if (std::exchange(m_renameClerks, false)) GCharacterManager::sharedManager()->CreateClerkName();
    if (!player().isSwitchingShop) gameStageProc(seconds);
  }
  if (!m_isInteriorMode && !m_isRelocateMode) reorderObjectInShop();
}

void GameScene::askForShop() {
  m_friendShopPanel = new CPannelFriendShop;
  addChild(m_friendShopPanel, 6, 1);
  m_gameUI->LabelTTF();
  m_gameUI->resetLoadingGauge();
  m_gameUI->updateLoadingGauge(100);
  setGameState(waitingForInit);
  ZupSendDataUser::callGameInit();
  if (m_gamePopupState == friendShop) ZupSendDataCare::callFriendCareList();
}

void GameScene::gameStageProc(float seconds) {
  if (!m_isVisitingFriend) updateOwnShop(seconds);
  if (std::exchange(player().trashSeconds, 0) > 0) AllCleanDataManager::getInstance()->UpdateAutoTrash();

  constexpr int secondsToNextPasserBy = 10;
  addPlayerByTimer();
  if (player().passerBySeconds > secondsToNextPasserBy) {
    player().passerBySeconds = 0;
    AddPasserByMove();
  }
  GCharacterManager::sharedManager()->updateAniFrame(seconds);
  characterDelete();
  m_gameUI->ShowBpOrderState();

  if (player().session.userId && !std::exchange(m_homeCareRequested, true)) ZupSendDataCare::callHomeCareList();
  if (m_gamePopupState != mainScreen) return;
  constexpr int newService = 48;
  if (const int level = NewServiceDataManager::getInstance()->GetLevelNewService(); level > 0)
    PopupXmlOneButton::open(newService, level);
}

void GameScene::updateOwnShop(float seconds) {
  PhotoAddCheck();
  RecommendCheck();
  WorkInven::getInstance()->work_update(seconds);
  LevelUpManager::getInstance()->LevelUp_update(seconds);
  QuestBook::getInstance()->quest_update(seconds);
  m_gameUI->LabelTTFWithPopul();
  if (!player().getIsShowNoticeNPC() && !m_isNewUser && !QuestBook::getInstance()->IsTutorialQuest())
    checkShowNoticeNPC();
}
