#include <algorithm>
#include <iterator>

#include "src/app/FurnitureKind.h"
#include "src/data/PlayState.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/city.h"
#include "src/world/map/cityPieces.h"
#include "src/world/map/shopSize.h"

namespace {

// Lengths of the shop's sides, in tiles
constexpr int smallestSizeWithPark = 6;  // the size for which city::park contains the positions
constexpr int largestSizeWithPark = 13;
constexpr int largestExtendableSize = 17;

bool isFlowerBed(const Furniture& piece) {
  return piece.getType() == city::flowerBed || piece.getType() == city::flowerBedAtShop ||
         piece.getType() == city::flowerBedAtFountain;
}
bool isFountain(const Furniture& piece) { return piece.getType() == city::fountain; }
bool isBench(const Furniture& piece) { return piece.getType() == city::bench; }
bool isMovable(const Furniture& piece) {
  return isFlowerBed(piece) || isFountain(piece) || isBench(piece) || piece.isExtensionSign();
}

/// The next tile in the direction away from the shop.
IntPoint nextTileOutward(IntPoint tile, int type) {
  // These flower beds are next to the fountain, which moves straight down.
  if (type == city::flowerBedAtFountain || grid::isInMiddle(tile)) return grid::neighbour(tile, grid::twoDown);
  return grid::neighbour(tile, tile.x < grid::middleColumn ? grid::downLeft : grid::downRight);
}

}  // namespace

/// Creates the street around the shop.
void CIsometricMap::MapDataLoad() {
  for (const std::string sheet : city::sheets) frames::addSheet(sheet + ".plist");
  createBackgroundObjects();
  moveObjectsAroundShopBySize(size_ - smallestSizeWithPark);
}

void CIsometricMap::createBackgroundObjects() {
  const bool isLarge = size_ >= firstSizeWithPavement;
  grid::forEachTile([&](IntPoint tile) { mapTiles_.groundTypes.set(tile, city::groundAt(tile, isLarge)); });

  const auto createObjects = [this](std::span<const city::CityPiece> pieces, int kind) {
    for (const auto& [type, tile, isTurned] : pieces)
      createBackgroundObject({.type = type, .kind = kind, .tile = tile, .direction = isTurned});
  };
  createObjects(city::behindShop, furniture::streetBehindShop);
  if (isLarge) createObjects(city::inFrontOfLargeShop, furniture::streetInFrontOfShop);
  else createObjects(city::inFrontOfShop, furniture::streetInFrontOfShop);
  if (size_ <= largestSizeWithPark) createObjects(city::park, furniture::streetBehindShop);
  if (size_ > largestExtendableSize || isVisitingFriend()) return;
  for (const auto& [picture, tile] : city::extensionSigns)
    createBackgroundObject({.pictureName = picture, .kind = furniture::streetBehindShop, .tile = tile});
}

/// Does nothing if there is already something on the tile.
void CIsometricMap::createBackgroundObject(FurniturePlan plan) {
  if (!isFurnitureEmptyArea(plan.tile)) return;
  if (plan.pictureName.empty()) plan.pictureName = "Furniture" + std::to_string(plan.type);
  Furniture* piece = CFurnitureMng::sharedMng()->furnitureCreate(plan);
  piece->putOnTile(plan.tile);
  furnitureCreate(*piece);
}

/// Makes room for a shop whose sides have become longer by `steps` tiles.
void CIsometricMap::moveObjectsAroundShopBySize(int steps) {
  if (size_ <= smallestSizeWithPark) return;
  moveObjects(steps);
  if (size_ <= largestSizeWithPark) growFlowerBeds(steps);
  clearPark(fountainTile().y);
  if (size_ > largestExtendableSize) removeObjects(std::mem_fn(&Furniture::isExtensionSign));
}

/// Moves all objects at the same time, so that they don't block each other. An object is removed if there is
/// something else in its way, or if it would leave the map.
void CIsometricMap::moveObjects(int steps) {
  std::vector<Ptr<Furniture>> moving;
  std::ranges::copy_if(CFurnitureMng::sharedMng()->getM_furnitureObjectIDList(), std::back_inserter(moving),
                       [](const Ptr<Furniture>& piece) { return isMovable(*piece); });
  for (const auto& piece : moving) piece->removeFromTile();
  for (const auto& piece : moving) {
    IntPoint tile = piece->tile();
    bool isFree = true;
    for (int i = 0; i < steps && isFree; ++i) {
      tile = nextTileOutward(tile, piece->getType());
      isFree = grid::contains(tile) && isFurnitureEmptyArea(tile);
    }
    if (isFree) piece->putOnTile(tile);
    else CFurnitureMng::sharedMng()->deleteObjectFromList(piece->getM_objectID());
  }
}

/// Two rows of flower beds lead from the fountain to the shop's sides. When the shop has grown, both are made longer.
void CIsometricMap::growFlowerBeds(int steps) {
  const IntPoint fountain = fountainTile();
  for (const bool isLeft : {true, false}) {
    const grid::Direction awayFromFountain = isLeft ? grid::upLeft : grid::upRight;
    const grid::Direction towardsFountain = isLeft ? grid::downRight : grid::downLeft;
    IntPoint tile = fountain;
    for (int i = 0; i <= steps; ++i) tile = grid::neighbour(tile, awayFromFountain);
    for (int i = 0; i < steps && isFurnitureEmptyArea(tile); ++i) {
      createBackgroundObject(
          {.type = city::flowerBed, .kind = furniture::streetBehindShop, .tile = tile, .direction = isLeft});
      tile = grid::neighbour(tile, towardsFountain);
    }
  }
}

/// Removes benches, flower beds and the fountain when there is no more room for them in front of the shop.
/// `fountainRow` is the row of the fountain, which moves down when the shop grows.
void CIsometricMap::clearPark(int fountainRow) {
  constexpr int lastRowWithBenches = 53, lastRowWithFountain = 61;
  constexpr int crossingRow = 56;  // where the fountain would be in the middle of the crossing
  if (fountainRow > lastRowWithBenches) removeObjects(isBench);
  if (fountainRow == crossingRow || fountainRow > lastRowWithFountain)
    removeObjects([](const Furniture& piece) { return isFountain(piece) || isFlowerBed(piece); });
}

/// The tile of the fountain, or where it would be if there were one.
IntPoint CIsometricMap::fountainTile() const {
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    if (isFountain(*piece)) return piece->tile();
  return {grid::middleColumn, 2 * size_ + 32};
}

template <class Condition>
void CIsometricMap::removeObjects(Condition condition) {
  const auto pieces = CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
  for (const auto& piece : pieces)
    if (condition(*piece)) removePart(*piece);
}

/// Sets the ground along the two sides of the shop that have no wall. The shop grows in that direction.
void CIsometricMap::setShopEdgeTile() {
  const bool canGrow = size_ <= largestExtendableSize;
  // The tiles that the shop would get next.
  for (const IntPoint tile : getListExtendAreaTilePoint(size_ + 1)) {
    const bool isOnRight = grid::isOnRightSide(tile);
    const int lawnType = isOnRight ? city::rightLawn : city::leftLawn;
    const int curbType = isOnRight ? city::rightCurb : city::leftCurb;
    setNewTile(tile, grid::isInMiddle(tile) ? city::paved : canGrow ? lawnType : curbType);
  }
}

/// Adds the floor and the two walls by which the shop has grown.
void CIsometricMap::createTileAndWallByExtend() {
  const int lastIndex = size_ - 1;  // of the tiles along a wall
  for (const IntPoint wall : {grid::neighbour(grid::shopTile(0, lastIndex), grid::upLeft),
                              grid::neighbour(grid::shopTile(lastIndex, 0), grid::upRight)})
    setNewFurnitureByType(wall, wallType_, /*direction=*/0, /*size=*/1, furniture::wall);
  for (const IntPoint tile : getListExtendAreaTilePoint(size_)) setNewTile(tile, floorType_);
}
