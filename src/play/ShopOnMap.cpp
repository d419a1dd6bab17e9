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

void showStandIcons() {
  if (PlayState::current().isVisitingFriend) return;
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    if (piece->getKind() == furniture::stand) CIconFurnitureStandMng::sharedMng()->createIconFurnitureStand(*piece);
}

void setFurnishing(bool isFurnishing) {
  EffectManager::setVisibleDrops(!isFurnishing);
  CFurnitureMng::sharedMng()->setVisibleOccupiedObject(isFurnishing);
  CFurnitureMng::sharedMng()->setFurnituresAni(!isFurnishing);
}

}  // namespace

ShopOnMap::ShopOnMap(ShopPeople& shopPeople) : shopPeople_(&shopPeople) {}

ShopOnMap::~ShopOnMap() = default;

void ShopOnMap::showShop() { pictures_ = new ShopPictures(Shop::shown(), {this, &ShopOnMap::onPicturesDecoded}); }

void ShopOnMap::onPicturesDecoded() {
  shopPeople_->deleteAllPlayer();
  CIsometricMap::sharedMap()->show(Shop::shown(), player().shopSize);
  pictures_ = nullptr;

  showStandIcons();
  shopPeople_->allUserCreate();
  if (!PlayState::current().isVisitingFriend) {
    player().shopExtensionStep = getShopLevelWithShopSize(player().shopSize);
    DecoPopPoint::setPopPointWithShopDeco();  // counts how popular the furniture makes the shop
    if (player().actionPointsGrewAt) ZupSendData::saveAP();
  }
  player().setM_createClientTime(player().getTimeForNewGuest());
  callIfOpen(&LoadingScreen::initAniLoadingGauge);
  PlayState::current().gameState = PlayState::loaded;
}

bool ShopOnMap::preloadSound() {
  constexpr int soundsPerFrame = 5, shopSoundCount = 44, firstVoiceSound = 181, soundCount = 58;
  for (int i = 0; i < soundsPerFrame && preloadedSounds_ < soundCount; ++i, ++preloadedSounds_) {
    const int sound = preloadedSounds_ < shopSoundCount ? 1 + preloadedSounds_
                                                        : firstVoiceSound + preloadedSounds_ - shopSoundCount;
    ZupSoundManager::sharedData()->preloadEffectIdx(sound);
  }
  callIfOpen(&LoadingScreen::UpdateLoadingGauge, 100 * preloadedSounds_ / soundCount);
  return preloadedSounds_ == soundCount;
}

void ShopOnMap::startFurnishing() {
  shopPeople_->sendEverybodyAway();
  CIconFurnitureStandMng::sharedMng()->removeAllIconFurnitureStand();
  setFurnishing(true);
}

void ShopOnMap::endFurnishing() {
  setFurnishing(false);
  CIsometricMap::sharedMap()->initAccessableTile();
  showStandIcons();
  shopPeople_->letEverybodyIn();
}

void ShopOnMap::removeShop() {
  shopPeople_->sendEverybodyAway();
  WorkInven::getInstance()->clearListWork();
  WorkInven::getInstance()->m_bListLoaded = false;
  CCareMng::sharedMng()->ClearBalloonList();
  CCareMng::sharedMng()->ClearProfileList();
  CIconFurnitureStandMng::sharedMng()->removeAllIconFurnitureStand();
  CIsometricMap::sharedMap()->clearShop();
}
