#include "src/world/map/CIsometricMap.h"

#include "engine/Frames.h"
#include "src/app/FurnitureKind.h"
#include "src/data/ZupGameData.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureRow.h"
#include "src/world/map/shopSize.h"
#include "src/world/people/People.h"

void CIsometricMap::show(const Shop& shop, int size) {
  const int level = getShopLevelWithShopSize(size);
  clearShop();
  initBasicUsershop();
  setCheckTile(level);
  MapDataLoad(player().cityNumber);
  ShopTileSetting(shop.tiles);
  placeFurniture(shop.pieces);
  setShopEdgeTileWithLevel(level, true);
  drawAllTile();
  setIsometricMapVisiblility();
}

void CIsometricMap::clearShop() {
  CFurnitureMng::sharedMng()->furnitureInit();
  ground_.types.clear();
  ground_.shopFloor.clear();
  ground_.shopWall.clear();
  ground_.furniture.clear();
  tiles_.clear();
  for (Ptr<Node>* layer : {&street_, &floor_, &behind_, &before_}) {
    if (*layer) (*layer)->removeFromParent();
    *layer = nullptr;
  }
  selection_ = {};
  isDrawn_ = false;
  initAccessableTile();
  frames::removeUnused();
  textures::removeUnused();
}

void CIsometricMap::initBasicUsershop() {
  const bool isForMen = player().shownShopGender == people::man;
  floorType_ = isForMen ? 21063 : 21062;
  wallType_ = isForMen ? 22022 : 22021;
}

void CIsometricMap::setCheckTile(int shopLevel) {
  constexpr int lastLevel = 13, smallest = 5;
  if (shopLevel < 0 || shopLevel > lastLevel) return;
  const int size = shopLevel + smallest;
  for (int i = 0; i < size; ++i) {
    ground_.shopWall.set(grid::neighbour(grid::shopTile(0, i), grid::upLeft), true);
    ground_.shopWall.set(grid::neighbour(grid::shopTile(i, 0), grid::upRight), true);
    for (int j = 0; j < size; ++j) ground_.shopFloor.set(grid::shopTile(i, j), true);
  }
}

Furniture* CIsometricMap::pieceAt(IntPoint tile, int slot) const {
  return CFurnitureMng::sharedMng()->getFurniture(ground_.furniture.at(tile, slot));
}

bool CIsometricMap::holdsKind(IntPoint tile, int kind) const {
  for (int slot = 0; slot < FurnitureStacks::slots; ++slot)
    if (const Furniture* piece = pieceAt(tile, slot); piece && piece->getKind() == kind) return true;
  return false;
}

bool CIsometricMap::isShopArea(IntPoint tile) const {
  const Furniture* piece = pieceAt(tile);
  return isShopTileArea(tile) || (piece && FurnitureRow::isWall(piece->getKind()));
}

bool CIsometricMap::isWallTile(IntPoint tile) const {
  const Furniture* piece = pieceAt(tile);
  return piece && piece->getKind() == furniture::wall;
}

void CIsometricMap::setTileAll(int type) {
  grid::forEachTile([&](IntPoint tile) {
    if (isRealShopTile(tile)) ground_.types.set(tile, type);
  });
  reloadShopTiles();
}

void CIsometricMap::setWallAll(int type) {
  grid::forEachTile([&](IntPoint tile) {
    if (isRealShopWall(tile)) setNewFurnitureByType(tile, type, 0, 1, furniture::wall);
  });
  for (const int id : getDoorsObjectID()) {
    const Furniture* door = CFurnitureMng::sharedMng()->getFurniture(id);
    if (Furniture* wall = pieceAt(grid::neighbour(door->tile(), grid::upLeft))) wall->setTextureForWallBehindDoor(id);
  }
}
