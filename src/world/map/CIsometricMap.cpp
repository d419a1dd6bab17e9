#include "src/world/map/CIsometricMap.h"

#include <algorithm>

#include "engine/Frames.h"
#include "src/data/ZupGameData.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/people/People.h"

void CIsometricMap::show(const Shop& shop, int size) {
  clearShop();
  size_ = size;
  initBasicUsershop();
  setCheckTile();
  MapDataLoad();
  ShopTileSetting(shop.tiles);
  placeFurniture(shop.pieces);
  setShopEdgeTile();
  grid::forEachTile([this](IntPoint tile) { drawTile(tile); });
  setIsometricMapVisiblility();
}

void CIsometricMap::extendShop() {
  ++size_;
  setCheckTile();
  moveObjectsAroundShopBySize(1);
  createTileAndWallByExtend();
  setShopEdgeTile();
  setIsometricMapVisiblility();
  initAccessableTile();
}

void CIsometricMap::clearShop() {
  CFurnitureMng::sharedMng()->furnitureInit();
  ground_.types.clear();
  ground_.shopFloor.clear();
  ground_.shopWall.clear();
  ground_.furniture.clear();
  tiles_.clear();
  for (Ptr<Node>* layer : {&street_, &floor_, &housesBehind_, &housesInFront_}) {
    if (*layer) (*layer)->removeFromParent();
    *layer = nullptr;
  }
  selection_ = {};
  isDrawn_ = false;
  initAccessableTile();
  frames::removeUnused();
  textures::removeUnused();
}

/// Chooses the default floor and walls: pink, or blue if the shop belongs to a man.
void CIsometricMap::initBasicUsershop() {
  const bool isForMen = player().shownShopGender == people::man;
  floorType_ = isForMen ? 21063 : 21062;
  wallType_ = isForMen ? 22022 : 22021;
}

void CIsometricMap::setCheckTile() {
  for (int i = 0; i < size_; ++i) {
    ground_.shopWall.set(grid::neighbour(grid::shopTile(0, i), grid::upLeft), true);
    ground_.shopWall.set(grid::neighbour(grid::shopTile(i, 0), grid::upRight), true);
    for (int j = 0; j < size_; ++j) ground_.shopFloor.set(grid::shopTile(i, j), true);
  }
}

bool CIsometricMap::holdsKind(IntPoint tile, int kind) const {
  return std::ranges::count(CFurnitureMng::sharedMng()->piecesOn(tile), kind, &Furniture::getKind) > 0;
}

bool CIsometricMap::holdsWall(IntPoint tile) const {
  return std::ranges::any_of(CFurnitureMng::sharedMng()->piecesOn(tile), &Furniture::isWall);
}

void CIsometricMap::setNewTile(IntPoint tile, int type) {
  ground_.types.set(tile, type);
  drawTile(tile);
}

void CIsometricMap::setTileAll(int type) {
  grid::forEachTile([&](IntPoint tile) {
    if (isRealShopTile(tile)) setNewTile(tile, type);
  });
}

void CIsometricMap::setWallAll(int type) {
  grid::forEachTile([&](IntPoint tile) {
    if (isRealShopWall(tile)) setNewFurnitureByType(tile, type, 0, 1, furniture::wall);
  });
}
