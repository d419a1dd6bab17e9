#include <utility>

#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/play/PlayHost.h"
#include "src/play/balloons/CIconFurnitureStandMng.h"
#include "src/play/balloons/ZupSendDataCare.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/guests/Guests.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/tellPlay.h"
#include "src/ui/Screen.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/ShopPictures.h"
#include "src/world/map/shopSize.h"
#include "src/world/people/DecoPopPoint.h"

void GameScene::downloadCompleteLoadResource() { PlayState::current().isNewUser = false; }

void GameScene::downloadCompleteLoadResourceNewUser() {
  guests_->deleteAllPlayer();
  Shop::shown().clerks.clear();
  Screen::open(inFront::newCharacter);
}

void GameScene::initAfterDBLoad() {
  PlayHost::current().shopIsLoaded();
  shopPictures_ = new ShopPictures(Shop::shown(), {this, &GameScene::putUpShop});
}

void GameScene::putUpShop() {
  guests_->deleteAllPlayer();
  CIsometricMap::sharedMap()->show(Shop::shown(), player().shopSize);
  shopPictures_ = nullptr;

  showStandIcons();
  guests_->allUserCreate(false, 1);
  if (!isVisitingFriend()) {
    player().shopExtensionStep = getShopLevelWithShopSize(player().shopSize);
    DecoPopPoint::setPopPointWithShopDeco();
    if (player().lastAddAPtime) ZupSendData::saveAP();
  }
  player().setM_createClientTime(player().getTimeForNewGuest());
  tellScreen(&LoadingScreen::initAniLoadingGauge);
  setGameState(loaded);
}

void GameScene::showStandIcons() {
  if (isVisitingFriend()) return;
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    if (piece->getKind() == furniture::stand) CIconFurnitureStandMng::sharedMng()->createIconFurnitureStand(*piece);
}

/// A few in each frame, once in a session, so that none is late when it is heard for the first time. False while some
/// are missing.
bool GameScene::preloadSound() {
  constexpr int inAFrame = 5, ofTheShop = 44, firstVoice = 181, all = 58;
  for (int i = 0; i < inAFrame && preloadedSounds_ < all; ++i, ++preloadedSounds_) {
    const int sound = preloadedSounds_ < ofTheShop ? 1 + preloadedSounds_ : firstVoice + preloadedSounds_ - ofTheShop;
    ZupSoundManager::sharedData()->preloadEffectIdx(sound);
  }
  tellScreen(&LoadingScreen::UpdateLoadingGauge, 100 * preloadedSounds_ / all);
  return preloadedSounds_ == all;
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
  constexpr int firstWithCleanUps = 3;
  startCleaning();
  const bool isDirty = player().getM_level() >= firstWithCleanUps && std::exchange(player().isCleaningDue, false);
  if (isDirty) cleaning_->startCleaningMode();
  else cleaning_->startCleaningModeAtGamePlaying();

  if (std::exchange(PlayState::current().levelUpPending, false)) player().LevelUp();
  tellScreen(&HudFriends::hideFriendListQuick);
  QuestGuide::getInstance()->SetArrowPosition();
}

void GameScene::beginVisit() {
  PlayHost::current().friendIsVisited();
  ZupSendDataCare::callFriendCareList();
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownMemberNo);
  if (owner && std::exchange(owner->bCanClean, false)) {
    startCleaning();
    cleaning_->startCleaningMode();
  }
  player().isThankYouDue = true;
  ZMPManagerAndroid::getInstance()->m_msgStage = 0;  // he may be offered a message again
  friendShopPanel_->showFriendShop();
  tellScreen(&HudFriends::showFriendListQuick);
  QuestGuide::getInstance()->HideArrowPositon();
}
