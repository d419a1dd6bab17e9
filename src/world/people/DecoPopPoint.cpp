#include "src/world/people/DecoPopPoint.h"

#include <algorithm>

#include "src/app/ZupUtility.h"
#include "src/data/DecoPop.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Clothes.h"
#include "src/world/furniture/CFurnitureData.h"
#include "src/world/map/CIsometricMap.h"

namespace {

/// Kinds of clothes in the catalogue are 0 to 6. Tops and dresses are different kinds, although the doll wears them
/// in the same slot. popularityOfClothes() doesn't count them twice, because an item number belongs to only one of
/// the two kinds.
constexpr int lastKindOfClothes = 6;

void updateCustomerInterval() { player().setM_createClientTime(player().getTimeForNewGuest()); }

/// Lowers the player's popularity if it is higher than the points for furniture and clothes allow. setPopularity()
/// checks this.
void capPopularity() {
  if (Shop::shown().areClerksLoaded)
    player().setPopularity(static_cast<unsigned>(std::max(0.f, player().getM_Popularity())));
}

}  // namespace

int DecoPopPoint::popularityOfClothes(const CzupCharacter::Items& worn) {
  int points = 0;
  for (int kind = 0; kind <= lastKindOfClothes; ++kind) {
    const auto slot = static_cast<size_t>(ZupUtility::convertNumWithInput(kind));
    points += CharacItemsManager::getInstance()->getPopularTotalPoint(kind, worn[slot]);
  }
  return points;
}

void DecoPopPoint::setPopPointWithShopDeco() {
  int64_t points = 0;
  for (const Furniture* piece : CIsometricMap::sharedMap()->searchAllShopDecoFurniture())
    points += CFurnitureData::getDecoPopPoint(piece->getType());
  DecoPop::points().furniture = std::min<int64_t>(points, DecoPop::getPopPointMax());
}

void DecoPopPoint::UpdatePopularPoint() {
  int64_t points = 0;
  for (const Clerk& clerk : Shop::shown().clerks)
    points += popularityOfClothes(CzupCharacter::itemsFromRecord(clerk.clothes));
  DecoPop::points().clothes = points;
  if (!PlayState::current().isNewUser) {
    setPopPointWithShopDeco();
    capPopularity();
  }
  updateCustomerInterval();
}

bool DecoPopPoint::updatePoint(bool onlyIfOnNewTile) {
  CIsometricMap& map = *CIsometricMap::sharedMap();
  if (onlyIfOnNewTile && !map.selection().isFurnitureMoved()) return false;
  map.initAccessableTile();  // people have to find new paths
  setPopPointWithShopDeco();
  capPopularity();
  ++DecoPop::points().changeCount;  // starts an animation in the panel that shows the points
  updateCustomerInterval();
  return true;
}

void DecoPopPoint::addFurniturePopPoint(int points) {
  DecoPop::points().furniture += points;
  ++DecoPop::points().changeCount;
  updateCustomerInterval();
}
