#include <algorithm>
#include <functional>

#include "src/app/FurnitureKind.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/city.h"
#include "src/world/map/cityPieces.h"
#include "src/world/map/shopSize.h"

namespace {

constexpr int onlyCity = 0;
constexpr int smallestPark = 6;  // the size of shop that the park is planned for
constexpr int largestWithPark = 13;
constexpr int largestWithStreet = 12;
constexpr int largestToGrow = 17;

bool isOfStreet(const Furniture& piece) {
  return piece.getKind() == furniture::building || piece.getKind() == furniture::secondBuilding;
}
bool isFlowerBed(const Furniture& piece) {
  return piece.getType() == city::flowerBed || piece.getType() == city::bedEnd || piece.getType() == city::bedEdge;
}
bool isFountain(const Furniture& piece) { return piece.getType() == city::fountain; }
bool isBench(const Furniture& piece) { return piece.getType() == city::bench; }
bool isNotice(const Furniture& piece) { return isOfStreet(piece) && piece.getType() == 0; }
bool isMovable(const Furniture& piece) {
  return isFlowerBed(piece) || isFountain(piece) || isBench(piece) || isNotice(piece);
}

/// One step away from the shop, straight down before it and to the side beside it.
IntPoint outward(IntPoint tile, int type) {
  constexpr int middle = 10;
  if (type == city::bedEdge || (tile.x == middle && !grid::isOdd(tile.y))) return grid::neighbour(tile, grid::twoDown);
  return grid::neighbour(tile, tile.x < middle ? grid::downLeft : grid::downRight);
}

}  // namespace

void CIsometricMap::MapDataLoad(int cityNumber) {
  if (cityNumber != onlyCity) return;
  for (const char* sheet : {"tile", "back", "front"})
    frames::addSheet(std::string("Background/university/university_") + sheet + ".plist");
  createBackgroundObjects();
  const int grown = player().shopSize - smallestPark;
  if (grown <= 0) return;
  moveObjects(grown);
  if (player().shopSize <= largestWithPark) growFlowerBeds(grown);
  clearParkBefore(fountainTile().y);
}

void CIsometricMap::checkCityType(int level) {
  constexpr int lastOfFirstCity = 15;
  player().cityLevel = level <= lastOfFirstCity ? onlyCity : player().cityNumber;
}

void CIsometricMap::createBackgroundObjects() {
  const int size = player().shopSize;
  const bool isLarge = size > largestWithStreet;
  grid::forEachTile([&](IntPoint tile) { ground_.types.set(tile, city::groundAt(tile, isLarge)); });

  const auto build = [this](std::span<const city::CityPiece> pieces, int kind) {
    for (const auto& [type, tile, isMirrored] : pieces)
      createBackgroundObject(type, "Furniture" + std::to_string(type), tile, kind, isMirrored);
  };
  build(city::behindShop, furniture::building);
  if (isLarge) build(city::beforeLargeShop, furniture::secondBuilding);
  else build(city::beforeShop, furniture::secondBuilding);
  if (size <= largestWithPark) build(city::park, furniture::building);
  if (size > largestToGrow || PlayState::current().isVisitingFriend) return;
  for (const auto& [picture, tile] : city::notices)
    createBackgroundObject(0, picture, tile, furniture::building, false);
}

void CIsometricMap::createBackgroundObject(int type, const std::string& image, IntPoint tile, int kind,
                                           bool isMirrored) {
  if (!isFurnitureEmptyArea(tile)) return;
  Furniture* piece = CFurnitureMng::sharedMng()->furnitureCreate(
      {.type = type, .image = image, .kind = kind, .tile = tile, .direction = isMirrored});
  ground_.furniture.push(tile, piece->getM_objectID());
  furnitureCreate(*piece);
}

/// All at once, so that none gets into another's way; what meets something that stays is gone.
void CIsometricMap::moveObjects(int steps) {
  std::vector<Ptr<Furniture>> moving;
  std::ranges::copy_if(CFurnitureMng::sharedMng()->getM_furnitureObjectIDList(), std::back_inserter(moving),
                       [](const Ptr<Furniture>& piece) { return isMovable(*piece); });
  for (const auto& piece : moving) ground_.furniture.remove(piece->tile(), piece->getM_objectID());
  for (const auto& piece : moving) {
    IntPoint tile = piece->tile();
    bool isFree = true;
    for (int i = 0; i < steps && isFree; ++i) {
      tile = outward(tile, piece->getType());
      isFree = grid::holds(tile) && isFurnitureEmptyArea(tile);
    }
    if (isFree) piece->moveByTile(tile);
    else CFurnitureMng::sharedMng()->deleteObjectFromList(piece->getM_objectID());
  }
}

/// Both rows reach up to the shop again.
void CIsometricMap::growFlowerBeds(int steps) {
  const IntPoint fountain = fountainTile();
  for (const bool isLeft : {true, false}) {
    const grid::Direction away = isLeft ? grid::upLeft : grid::upRight;
    const grid::Direction back = isLeft ? grid::downRight : grid::downLeft;
    IntPoint tile = fountain;
    for (int i = 0; i <= steps; ++i) tile = grid::neighbour(tile, away);
    for (int i = 0; i < steps && isFurnitureEmptyArea(tile); ++i) {
      createBackgroundObject(city::flowerBed, "Furniture" + std::to_string(city::flowerBed), tile, furniture::building,
                             isLeft);
      tile = grid::neighbour(tile, back);
    }
  }
}

void CIsometricMap::clearParkBefore(int fountainRow) {
  constexpr int lastWithBenches = 53, lastWithFountain = 61, atCrossing = 56;
  if (fountainRow > lastWithBenches) removeObjects(isBench);
  if (fountainRow == atCrossing || fountainRow > lastWithFountain)
    removeObjects([](const Furniture& piece) { return isFountain(piece) || isFlowerBed(piece); });
}

IntPoint CIsometricMap::fountainTile() const {
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    if (isFountain(*piece)) return piece->tile();
  return {10, 2 * player().shopSize + 32};
}

template <class Condition>
void CIsometricMap::removeObjects(Condition isSo) {
  const auto pieces = CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
  for (const auto& piece : pieces)
    if (isSo(*piece)) remove(*piece);
}

void CIsometricMap::moveObjectsAroundShopBySize() {
  moveObjects(1);
  if (player().shopSize <= largestWithPark) growFlowerBeds(1);
  clearParkBefore(fountainTile().y);
  if (player().shopSize > largestToGrow) removeObjects(isNotice);
}

void CIsometricMap::setShopEdgeTileWithLevel(int shopLevel, bool placeEdge) {
  constexpr IntPoint whereWallsMeet{10, 24};
  if (placeEdge && isFurnitureEmptyArea(whereWallsMeet))
    setNewFurnitureByType(whereWallsMeet, city::post, 0, 1, furniture::floorDecoration);
  if (player().cityNumber != onlyCity) return;
  const bool canGrow = getShopSizeWithShopLevel(shopLevel) <= largestToGrow;
  for (const IntPoint tile : getListExtendAreaTilePoint(getShopSizeWithShopLevel(shopLevel + 1))) {
    const bool isMiddle = tile.x == 10 && !grid::isOdd(tile.y);
    const bool isRight = grid::isRightWall(tile);
    const int lawn = isRight ? city::rightLawn : city::leftLawn;
    const int curb = isRight ? city::rightCurb : city::leftCurb;
    ground_.types.set(tile, isMiddle ? city::paved : canGrow ? lawn : curb);
    if (tiles_.at(tile)) drawTile(tile);
  }
}

void CIsometricMap::createTileAndWallByExtend(int shopLevel) {
  const int size = getShopSizeWithShopLevel(shopLevel);
  setNewFurnitureByType(grid::neighbour(grid::shopTile(0, size - 1), grid::upLeft), wallType_, 0, 1, furniture::wall);
  setNewFurnitureByType(grid::neighbour(grid::shopTile(size - 1, 0), grid::upRight), wallType_, 0, 1, furniture::wall);
  for (const IntPoint tile : getListExtendAreaTilePoint(size)) {
    ground_.types.set(tile, floorType_);
    drawTile(tile);
  }
}
