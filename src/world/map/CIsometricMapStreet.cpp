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
constexpr int largestSizeWithUnmovedPark = 6;
constexpr int largestSizeWithPark = 13;
constexpr int largestExtendableSize = 17;

bool isFlowerBed(const Furniture& piece) {
  return piece.getType() == city::flowerBed || piece.getType() == city::flowerBedAtShop ||
         piece.getType() == city::flowerBedAtFountain;
}
bool isFountain(const Furniture& piece) { return piece.getType() == city::fountain; }
bool isBench(const Furniture& piece) { return piece.getType() == city::bench; }
bool movesWhenShopGrows(const Furniture& piece) {
  return isFlowerBed(piece) || isFountain(piece) || isBench(piece) || piece.isExtensionSign();
}

/// Where an object of the street moves when the shop grows by one tile: to the next tile away from the shop.
IntPoint nextTileOutward(IntPoint tile, int type) {
  // These flower beds are next to the fountain, which moves straight down.
  if (type == city::flowerBedAtFountain || grid::isInMiddle(tile)) return grid::neighbour(tile, grid::twoDown);
  return grid::neighbour(tile, tile.x < grid::middleColumn ? grid::downLeft : grid::downRight);
}

}  // namespace

void CIsometricMap::MapDataLoad() {
  for (const std::string sheet : city::spriteSheets) frames::addSheet(sheet + ".plist");
  createBackgroundObjects();
  moveObjectsAroundShopBySize(shopSize_ - largestSizeWithUnmovedPark);
}

void CIsometricMap::createBackgroundObjects() {
  const bool isLarge = shopSize_ >= firstSizeWithPavement;
  grid::forEachTile([&](IntPoint tile) { mapTiles_.groundTypes.set(tile, city::groundAt(tile, isLarge)); });

  const auto createObjects = [this](std::span<const city::CityPiece> pieces, int kind) {
    for (const auto& [type, tile, isTurned] : pieces)
      createBackgroundObject({.type = type, .kind = kind, .tile = tile, .direction = isTurned});
  };
  createObjects(city::behindShop, furniture::streetBehindShop);
  if (isLarge) createObjects(city::inFrontOfLargeShop, furniture::streetInFrontOfShop);
  else createObjects(city::inFrontOfShop, furniture::streetInFrontOfShop);
  if (shopSize_ <= largestSizeWithPark) createObjects(city::park, furniture::streetBehindShop);
  if (shopSize_ > largestExtendableSize || isVisitingFriend()) return;
  for (const auto& [picture, tile] : city::extensionSigns)
    createBackgroundObject({.pictureName = picture, .kind = furniture::streetBehindShop, .tile = tile});
}

/// Creates an object of the street, such as a house or tree. Does nothing if there is already something on the tile.
void CIsometricMap::createBackgroundObject(FurniturePlan plan) {
  if (!isFurnitureEmptyArea(plan.tile)) return;
  if (plan.pictureName.empty()) plan.pictureName = "Furniture" + std::to_string(plan.type);
  Furniture* piece = CFurnitureMng::sharedMng()->furnitureCreate(plan);
  piece->putOnTile(plan.tile);
  furnitureCreate(*piece);
}

/// Moves or removes the objects of the street that are in the way when the shop's sides have become longer by
/// `growth` tiles.
void CIsometricMap::moveObjectsAroundShopBySize(int growth) {
  if (shopSize_ <= largestSizeWithUnmovedPark) return;
  moveObjects(/*steps=*/growth);
  if (shopSize_ <= largestSizeWithPark) growFlowerBeds(growth);
  removeParkIfNoRoom();
  if (shopSize_ > largestExtendableSize) removeObjects(std::mem_fn(&Furniture::isExtensionSign));
}

/// Moves the benches, flower beds, signs and the fountain by `steps` tiles. All leave their tiles first, so that they
/// don't block each other. An object is removed if something else is in its way, or if it would leave the map.
void CIsometricMap::moveObjects(int steps) {
  std::vector<Ptr<Furniture>> moving;
  std::ranges::copy_if(CFurnitureMng::sharedMng()->getM_furnitureObjectIDList(), std::back_inserter(moving),
                       [](const Ptr<Furniture>& piece) { return movesWhenShopGrows(*piece); });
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

/// Makes the two rows of flower beds between the fountain and the shop's sides longer, because the shop has grown by
/// `growth` tiles.
void CIsometricMap::growFlowerBeds(int growth) {
  const IntPoint fountain = fountainTile();
  for (const bool isLeft : {true, false}) {
    const grid::Direction awayFromFountain = isLeft ? grid::upLeft : grid::upRight;
    const grid::Direction towardsFountain = isLeft ? grid::downRight : grid::downLeft;
    IntPoint tile = fountain;
    for (int i = 0; i <= growth; ++i) tile = grid::neighbour(tile, awayFromFountain);
    for (int i = 0; i < growth && isFurnitureEmptyArea(tile); ++i) {
      createBackgroundObject(
          {.type = city::flowerBed, .kind = furniture::streetBehindShop, .tile = tile, .direction = isLeft});
      tile = grid::neighbour(tile, towardsFountain);
    }
  }
}

/// Removes benches, flower beds and the fountain when there is no more room for them in front of the shop.
void CIsometricMap::removeParkIfNoRoom() {
  constexpr int lastRowWithBenches = 53, rowBeforeCrossings = 56, lastRowWithFountain = 61;
  const int fountainRow = fountainTile().y;
  if (fountainRow > lastRowWithBenches) removeObjects(isBench);
  if (fountainRow == rowBeforeCrossings || fountainRow > lastRowWithFountain)
    removeObjects([](const Furniture& piece) { return isFountain(piece) || isFlowerBed(piece); });
}

/// The tile of the fountain. If it has been removed, the tile where it would have been before the shop last grew.
IntPoint CIsometricMap::fountainTile() const {
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    if (isFountain(*piece)) return piece->tile();
  return {grid::middleColumn, 2 * shopSize_ + 32};
}

template <class Condition>
void CIsometricMap::removeObjects(Condition condition) {
  const auto pieces = CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();  // a copy, because the list changes
  for (const auto& piece : pieces)
    if (condition(*piece)) removePart(*piece);
}

/// Sets the ground along the two sides of the shop that have no wall. It is lawn if the shop can still grow,
/// otherwise a curb.
void CIsometricMap::setShopEdgeTile() {
  const bool canGrow = shopSize_ <= largestExtendableSize;
  // The tiles that the shop would get next
  for (const IntPoint tile : getListExtendAreaTilePoint(shopSize_ + 1)) {
    const bool isOnRight = grid::isOnRightSide(tile);
    const int lawnType = isOnRight ? city::rightLawn : city::leftLawn;
    const int curbType = isOnRight ? city::rightCurb : city::leftCurb;
    setNewTile(tile, grid::isInMiddle(tile) ? city::pavement : canGrow ? lawnType : curbType);
  }
}

/// Adds the floor and the walls where the shop has grown.
void CIsometricMap::createTileAndWallByExtend() {
  const int lastIndex = shopSize_ - 1;  // of the tiles along a wall
  for (const IntPoint wall : {grid::neighbour(grid::shopTile(0, lastIndex), grid::upLeft),
                              grid::neighbour(grid::shopTile(lastIndex, 0), grid::upRight)})
    setNewFurnitureByType(wall, wallType_, /*direction=*/0, /*size=*/1, furniture::wall);
  for (const IntPoint tile : getListExtendAreaTilePoint(shopSize_)) setNewTile(tile, floorType_);
}
