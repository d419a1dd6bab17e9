#include "src/play/ShopOnMap.h"

#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/WorkInven.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/balloons/CIconFurnitureStandMng.h"
#include "src/play/callIfOpen.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/play/people/ShopPeople.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/ShopPictures.h"
#include "src/world/map/shopSize.h"
#include "src/world/people/DecoPopPoint.h"

namespace {

void addStandBubbles() {
  if (PlayState::current().isVisitingFriend) return;
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    if (piece->getKind() == furniture::salesStand)
      CIconFurnitureStandMng::sharedMng()->createIconFurnitureStand(*piece);
}

void setFurnishing(bool isFurnishing) {
  EffectManager::setDropsVisible(!isFurnishing);
  // Marks the tiles on which clerks stand while they serve customers. No furniture may be put there.
  CFurnitureMng::sharedMng()->setVisibleOccupiedObject(isFurnishing);
  CFurnitureMng::sharedMng()->setFurnituresAni(!isFurnishing);
}

}  // namespace

ShopOnMap::ShopOnMap(ShopPeople& shopPeople) : shopPeople_(&shopPeople) {}

ShopOnMap::~ShopOnMap() = default;

void ShopOnMap::showShop() {
  picturesBeingDecoded_ = new ShopPictures(Shop::shown(), {this, &ShopOnMap::onPicturesDecoded});
}

void ShopOnMap::onPicturesDecoded() {
  shopPeople_->deleteAllPlayer();
  CIsometricMap::sharedMap()->show(Shop::shown(), player().shopSize);
  picturesBeingDecoded_ = nullptr;

  addStandBubbles();
  shopPeople_->allUserCreate();
  if (!PlayState::current().isVisitingFriend) {
    player().shopExtensionStep = getShopLevelWithShopSize(player().shopSize);
    DecoPopPoint::setPopPointWithShopDeco();  // counts how popular the furniture makes the shop
    if (player().actionPointsGrewAt) ZupSendData::saveAP();
  }
  player().setM_createClientTime(player().getTimeForNewGuest());  // seconds between two customers
  callIfOpen(&LoadingScreen::initAniLoadingGauge);                // preloadSound() now fills the gauge
  PlayState::current().gameState = PlayState::loaded;
}

bool ShopOnMap::preloadSound() {
  // Loads the sounds 1 to 44 and 181 to 194.
  constexpr int soundsPerFrame = 5, shopSoundCount = 44, firstLaterSound = 181, soundCount = 58;
  for (int i = 0; i < soundsPerFrame && preloadedSoundCount_ < soundCount; ++i, ++preloadedSoundCount_) {
    const int sound = preloadedSoundCount_ < shopSoundCount ? 1 + preloadedSoundCount_
                                                            : firstLaterSound + preloadedSoundCount_ - shopSoundCount;
    ZupSoundManager::sharedData()->preloadEffectIdx(sound);
  }
  callIfOpen(&LoadingScreen::UpdateLoadingGauge, 100 * preloadedSoundCount_ / soundCount);
  return preloadedSoundCount_ == soundCount;
}

void ShopOnMap::startFurnishing() {
  shopPeople_->sendEverybodyAway();
  CIconFurnitureStandMng::sharedMng()->removeAllIconFurnitureStand();
  setFurnishing(true);
}

void ShopOnMap::endFurnishing() {
  setFurnishing(false);
  CIsometricMap::sharedMap()->initAccessableTile();  // the furniture has moved, so people need new paths
  addStandBubbles();
  shopPeople_->letEverybodyIn();
}

void ShopOnMap::removeShop() {
  shopPeople_->sendEverybodyAway();
  WorkInven::getInstance()->clearListWork();
  WorkInven::getInstance()->m_bListLoaded = false;  // the next shop's work has to be requested
  CCareMng::sharedMng()->ClearBalloonList();        // balloons that ask for care of the furniture
  CCareMng::sharedMng()->ClearProfileList();        // photos of friends who have cared for it
  CIconFurnitureStandMng::sharedMng()->removeAllIconFurnitureStand();
  CIsometricMap::sharedMap()->clearShop();
}
