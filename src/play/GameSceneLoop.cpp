#include <utility>

#include "src/data/LevelUpManager.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/AllClean.h"
#include "src/data/tables/Notices.h"
#include "src/net/QJSsl.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/play/balloons/ZupSendDataCare.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/guests/Guests.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/hud/QuestHud.h"
#include "src/play/playMessages.h"
#include "src/play/tellPlay.h"
#include "src/world/people/GCharacterManager.h"

void GameScene::update(float seconds) {
  gameLoop(seconds);
  if (!player().isSwitchingShop) {
    if (isCleaning_) cleaning_->updateFrame(seconds);
    if (!isVisitingFriend() && !PlayState::current().isNewUser) guests_->getLeftTime();
  }
  constexpr int repliesInAFrame = 5;
  for (int i = 0; i < repliesInAFrame; ++i) QJSsl::pooling();
  watchNetwork();
}

void GameScene::gameLoop(float seconds) {
  PlayState& now = PlayState::current();
  // Whatever lies over it: a message may have to wait until the loading screen has gone.
  if (now.gameState == loading && std::exchange(isFirstFrameDue_, false)) askForShop();
  else if (now.gameState == loaded && preloadSound()) beginPlay();

  if (!now.isAnyShopInFront()) return;

  if (now.gameState == playing) {
    if (std::exchange(now.renameClerks, false)) GCharacterManager::sharedManager()->CreateClerkName();
    if (!player().isSwitchingShop) gameStageProc(seconds);
  }
  if (!now.isInteriorMode && !now.isRelocateMode) guests_->reorderObjectInShop();
}

void GameScene::askForShop() {
  tellScreen(&LoadingScreen::initAniLoadingGauge);
  tellScreen(&LoadingScreen::UpdateLoadingGauge, 100);
  setGameState(waitingForInit);
  ZupSendDataUser::callGameInit();
}

void GameScene::gameStageProc(float seconds) {
  if (!isVisitingFriend()) updateOwnShop(seconds);
  if (std::exchange(player().trashSeconds, 0) > 0) AllCleanDataManager::getInstance()->UpdateAutoTrash();

  constexpr int secondsToNextPasserBy = 10;
  guests_->addPlayerByTimer(seconds);
  if (player().passerBySeconds > secondsToNextPasserBy) {
    player().passerBySeconds = 0;
    guests_->AddPasserByMove();
  }
  GCharacterManager::sharedManager()->updateAniFrame(seconds);
  guests_->characterDelete();
  gameUI_->ShowBpOrderState();

  if (getGamePopupState() != inFront::shop || LevelUpManager::getInstance()->isAnnouncementDue()) return;
  if (const int level = NewServiceDataManager::getInstance()->GetLevelNewService(); level > 0)
    playMessages::showNewService(level);
}

void GameScene::updateOwnShop(float seconds) {
  // The photos of those who came need furniture to hang over.
  if (player().session.userId && !std::exchange(isCareAskedFor_, true)) ZupSendDataCare::callHomeCareList();
  constexpr Point besideCounters{200, 100};
  // The server may tell when play has begun. It would lie in a new player's way.
  if (!QuestBook::getInstance()->isGuiding() && std::exchange(player().isGoldKeyGiftPending, false))
    EffectManager::addEffectAction(Reward::goldKey, player().goldKeyGift, besideCounters);
  prompts_->PhotoAddCheck();
  prompts_->RecommendCheck();
  WorkInven::getInstance()->work_update(seconds);
  LevelUpManager::getInstance()->LevelUp_update(seconds);
  QuestBook::getInstance()->quest_update(seconds);
  QuestHud::getInstance()->update();
  QuestGuide::getInstance()->follow();
  if (!player().getIsShowNoticeNPC() && !PlayState::current().isNewUser &&
      !QuestBook::getInstance()->IsTutorialQuest())
    guests_->checkShowNoticeNPC();
}
