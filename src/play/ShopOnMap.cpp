#include "src/play/ShopOnMap.h"

#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/WorkInven.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/balloons/CIconFurnitureStandMng.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/play/people/ShopPeople.h"
#include "src/play/tellScreen.h"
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

void furnish(bool isFurnishing) {
  EffectManager::setVisibleDrops(!isFurnishing);
  CFurnitureMng::sharedMng()->setVisibleOccupiedObject(isFurnishing);
  CFurnitureMng::sharedMng()->setFurnituresAni(!isFurnishing);
}

}  // namespace

ShopOnMap::ShopOnMap(ShopPeople& guests) : shopPeople_(&guests) {}

ShopOnMap::~ShopOnMap() = default;

void ShopOnMap::putUp() { pictures_ = new ShopPictures(Shop::shown(), {this, &ShopOnMap::picturesAreRead}); }

void ShopOnMap::picturesAreRead() {
  shopPeople_->deleteAllPlayer();
  CIsometricMap::sharedMap()->show(Shop::shown(), player().shopSize);
  pictures_ = nullptr;

  showStandIcons();
  shopPeople_->allUserCreate();
  if (!PlayState::current().isVisitingFriend) {
    player().shopExtensionStep = getShopLevelWithShopSize(player().shopSize);
    DecoPopPoint::setPopPointWithShopDeco();
    if (player().lastAddAPtime) ZupSendData::saveAP();
  }
  player().setM_createClientTime(player().getTimeForNewGuest());
  tellScreen(&LoadingScreen::initAniLoadingGauge);
  PlayState::current().gameState = PlayState::loaded;
}

bool ShopOnMap::preloadSound() {
  constexpr int inAFrame = 5, ofTheShop = 44, firstVoice = 181, all = 58;
  for (int i = 0; i < inAFrame && preloadedSounds_ < all; ++i, ++preloadedSounds_) {
    const int sound = preloadedSounds_ < ofTheShop ? 1 + preloadedSounds_ : firstVoice + preloadedSounds_ - ofTheShop;
    ZupSoundManager::sharedData()->preloadEffectIdx(sound);
  }
  tellScreen(&LoadingScreen::UpdateLoadingGauge, 100 * preloadedSounds_ / all);
  return preloadedSounds_ == all;
}

void ShopOnMap::emptyForFurnishing() {
  shopPeople_->sendEverybodyAway();
  CIconFurnitureStandMng::sharedMng()->removeAllIconFurnitureStand();
  furnish(true);
}

void ShopOnMap::openAgain() {
  furnish(false);
  CIsometricMap::sharedMap()->initAccessableTile();
  showStandIcons();
  shopPeople_->letEverybodyIn();
}

void ShopOnMap::takeAway() {
  shopPeople_->sendEverybodyAway();
  WorkInven::getInstance()->clearListWork();
  WorkInven::getInstance()->m_bListLoaded = false;
  CCareMng::sharedMng()->ClearBalloonList();
  CCareMng::sharedMng()->ClearProfileList();
  CIconFurnitureStandMng::sharedMng()->removeAllIconFurnitureStand();
  CIsometricMap::sharedMap()->clearShop();
}
