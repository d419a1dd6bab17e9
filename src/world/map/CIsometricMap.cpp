#include "src/world/map/CIsometricMap.h"

#include <algorithm>

#include "engine/Frames.h"
#include "src/data/ZupGameData.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/people/People.h"

void CIsometricMap::show(const Shop& shop, int size) {
  clearShop();
  shopSize_ = size;
  initBasicUsershop();  // chooses the default floor and walls
  setCheckTile();       // notes which tiles belong to the shop
  MapDataLoad();        // creates the street
  ShopTileSetting(shop.tiles);
  placeFurniture(shop.furniturePieces);
  setShopEdgeTile();  // sets the ground where the shop would grow next
  grid::forEachTile([this](IntPoint tile) { drawTile(tile); });
  setIsometricMapVisiblility();
}

void CIsometricMap::extendShop() {
  ++shopSize_;
  setCheckTile();
  moveObjectsAroundShopBySize(1);
  createTileAndWallByExtend();
  setShopEdgeTile();
  setIsometricMapVisiblility();
  initAccessableTile();  // clears the cached paths
}

void CIsometricMap::clearShop() {
  CFurnitureMng::sharedMng()->furnitureInit();  // removes all furniture
  mapTiles_.groundTypes.clear();
  mapTiles_.shopFloor.clear();
  mapTiles_.shopWall.clear();
  mapTiles_.furniture.clear();
  tileSprites_.clear();
  for (Ptr<Node>* layer : {&streetLayer_, &floorLayer_, &housesBehindLayer_, &housesInFrontLayer_}) {
    if (*layer) (*layer)->removeFromParent();
    *layer = nullptr;
  }
  selection_ = {};
  isFurniturePlaced_ = false;
  initAccessableTile();  // clears the cached paths
  frames::removeUnused();
  textures::removeUnused();
}

void CIsometricMap::initBasicUsershop() {
  const bool isOwnerMale = player().shownOwnerGender == people::man;
  constexpr int pinkFloor = 21062, blueFloor = 21063, pinkWall = 22021, blueWall = 22022;
  floorType_ = isOwnerMale ? blueFloor : pinkFloor;
  wallType_ = isOwnerMale ? blueWall : pinkWall;
}

void CIsometricMap::setCheckTile() {
  for (int i = 0; i < shopSize_; ++i) {
    mapTiles_.shopWall.set(grid::neighbour(grid::shopTile(0, i), grid::upLeft), true);
    mapTiles_.shopWall.set(grid::neighbour(grid::shopTile(i, 0), grid::upRight), true);
    for (int j = 0; j < shopSize_; ++j) mapTiles_.shopFloor.set(grid::shopTile(i, j), true);
  }
}

bool CIsometricMap::hasPieceOfKind(IntPoint tile, int kind) const {
  return std::ranges::count(CFurnitureMng::sharedMng()->piecesOn(tile), kind, &Furniture::getKind) > 0;
}

bool CIsometricMap::hasWall(IntPoint tile) const {
  return std::ranges::any_of(CFurnitureMng::sharedMng()->piecesOn(tile), &Furniture::isWall);
}

void CIsometricMap::setNewTile(IntPoint tile, int type) {
  mapTiles_.groundTypes.set(tile, type);
  drawTile(tile);
}

void CIsometricMap::setTileAll(int type) {
  grid::forEachTile([&](IntPoint tile) {
    if (isRealShopTile(tile)) setNewTile(tile, type);
  });
}

void CIsometricMap::setWallAll(int type) {
  grid::forEachTile([&](IntPoint tile) {
    if (isRealShopWall(tile)) setNewFurnitureByType(tile, type, /*direction=*/0, /*size=*/1, furniture::wall);
  });
}
