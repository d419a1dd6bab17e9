#include <array>

#include "engine/Timers.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/play/GameScene.h"
#include "src/play/PlayHost.h"
#include "src/play/balloons/CIconFurnitureStandMng.h"
#include "src/play/guests/Guests.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/play/tellPlay.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/ShopPictures.h"
#include "src/world/map/shopSize.h"
#include "src/world/people/DecoPopPoint.h"

void GameScene::downloadCompleteLoadResource() { PlayState::current().isNewUser = false; }

void GameScene::downloadCompleteLoadResourceNewUser() { timers::every(0.5f, {this, &GameScene::makeDefaultPlayer}); }

void GameScene::makeDefaultPlayer() {
  if (!isShopInFront()) return;  // the player reads why the last try was refused
  timers::stop({this, &GameScene::makeDefaultPlayer});
  constexpr int woman = 0;
  constexpr std::array worn{1, 1, 0, 0, 1, 1, 1, 4, 4, 1, 22};
  ZupSendDataUser::callNewCharacMake(woman, worn);
}

void GameScene::initAfterDBLoad() {
  PlayHost::current().shopIsLoaded();
  shopPictures_ = new ShopPictures(Shop::shown(), {this, &GameScene::putUpShop});
}

void GameScene::putUpShop() {
  guests_->deleteAllPlayer();
  CIsometricMap::sharedMap()->show(Shop::shown(), player().shopSize);
  shopPictures_ = nullptr;

  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    if (piece->getKind() == furniture::stand && !isVisitingFriend())
      CIconFurnitureStandMng::sharedMng()->createIconFurnitureStand(*piece);
  guests_->allUserCreate(false, 1);
  if (!isVisitingFriend()) {
    player().shopExtensionStep = getShopLevelWithShopSize(player().shopSize);
    DecoPopPoint::setPopPointWithShopDeco();
  }
  player().setM_createClientTime(player().getTimeForNewGuest());
  setGameState(loaded);
}

void GameScene::beginPlay() {
  player().isSwitchingShop = false;
  tellScreen(&LoadingScreen::hideLoadingUI);
  gameUI_->startAction();
  setGameState(playing);
}
