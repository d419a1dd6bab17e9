#include <algorithm>
#include <iterator>

#include "engine/Log.h"
#include "src/app/FurnitureKind.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureProperties.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/cityPieces.h"

namespace {

/// Whether the type is an object of the street, or the post in the shop's corner. The game itself creates these
/// objects for every shop, so they are ignored if the server's layout contains them.
bool isCreatedForEveryShop(int type) {
  constexpr int firstStreetType = 2000, endOfStreetTypes = 2500;
  return (type >= firstStreetType && type < endOfStreetTypes) || type == city::cornerPost;
}

}  // namespace

/// Tiles that aren't in the list get the default floor.
void CIsometricMap::ShopTileSetting(const std::vector<TileRecord>& tiles) {
  grid::forEachTile([this](IntPoint tile) {
    if (isRealShopTile(tile)) mapTiles_.groundTypes.set(tile, floorType_);
  });
  for (const TileRecord& tile : tiles)
    if (isRealShopTile({tile.x, tile.y}) && isFloor(tile.type))
      mapTiles_.groundTypes.set({tile.x, tile.y}, tile.type);
}

/// Invalid pieces are left out, so that the rest of the shop can still be shown.
bool CIsometricMap::isValidPiece(const FurnitureRecord& piece) const {
  constexpr int minFurnitureType = 2, maxFurnitureType = 30000;  // other numbers don't stand for furniture
  const IntPoint tile{piece.x, piece.y};
  const bool isInPlace = FurnitureProperties::isWall(piece.kind) ? isRealShopWall(tile) : isRealShopTile(tile);
  const auto isWithin = [](int value, int min, int max) { return value >= min && value <= max; };
  const bool isFurniture = isWithin(piece.type, minFurnitureType, maxFurnitureType) &&
                           isWithin(piece.kind, 0, furniture::carpet) && piece.kind != furniture::floor;
  // The directions 2 and 3 count as 0 and 1.
  const bool isValid = isInPlace && isFurniture && isWithin(piece.size, 1, 2) && isWithin(piece.direction, 0, 3);
  if (!isValid)
    logLine("left out invalid furniture %d of kind %d at (%d, %d)", piece.type, piece.kind, piece.x, piece.y);
  return isValid;
}

void CIsometricMap::placeFurniture(const std::vector<FurnitureRecord>& pieces) {
  std::vector<FurnitureRecord> validPieces;
  std::ranges::copy_if(pieces, std::back_inserter(validPieces),
                       [this](const FurnitureRecord& piece) { return isValidPiece(piece); });
  const auto place = [this](const FurnitureRecord& piece) {
    if (!setNewFurnitureByType({piece.x, piece.y}, piece.type, piece.direction, piece.size, piece.kind))
      logLine("furniture %d can't stand at (%d, %d)", piece.type, piece.x, piece.y);
  };
  // Pieces that share a tile are placed from the bottom up: doors and rugs first, wall decorations last.
  std::ranges::stable_sort(validPieces, {},
                           [](const FurnitureRecord& piece) { return FurnitureProperties::layerOf(piece.kind); });
  for (const FurnitureRecord& piece : validPieces)
    if (piece.kind == furniture::wall) place(piece);
  PatchShopFurniture();
  for (const FurnitureRecord& piece : validPieces)
    if (piece.kind != furniture::wall && !isCreatedForEveryShop(piece.type)) place(piece);
  isFurniturePlaced_ = true;
}

void CIsometricMap::PatchShopFurniture() {
  grid::forEachTile([this](IntPoint tile) {
    if (isRealShopWall(tile) && isFurnitureEmptyArea(tile))
      setNewFurnitureByType(tile, wallType_, /*direction=*/0, /*size=*/1, furniture::wall);
  });
  constexpr IntPoint corner{grid::middleColumn, 24};
  setNewFurnitureByType(corner, city::cornerPost, /*direction=*/0, /*size=*/1, furniture::floorDecoration);
}

std::vector<TileRecord> CIsometricMap::SerchAllShopTile() const {
  std::vector<TileRecord> tiles;
  grid::forEachTile([&](IntPoint tile) {
    // The ground beneath a wall isn't saved, except for the kind `wallVariant` (app/FurnitureKind.h).
    if (isShopArea(tile) && !hasPieceOfKind(tile, furniture::wall))
      tiles.push_back({tile.x, tile.y, getTileArrayElement(tile)});
  });
  return tiles;
}

/// Returns all furniture and walls of the shop. A piece that covers two tiles is included once.
std::vector<Furniture*> CIsometricMap::piecesInShop() const {
  std::vector<Furniture*> pieces;
  grid::forEachTile([&](IntPoint tile) {
    if (!isCharacterInShop(tile)) return;
    std::ranges::copy_if(CFurnitureMng::sharedMng()->piecesOn(tile), std::back_inserter(pieces),
                         &Furniture::isMainFurniture);
  });
  return pieces;
}

std::vector<FurnitureRecord> CIsometricMap::SearchAllShopFurniture() const {
  std::vector<FurnitureRecord> records;
  for (const Furniture* piece : piecesInShop())
    if (piece->getKind() <= furniture::carpet)  // the server doesn't know the kinds after it
      records.push_back({piece->tile().x, piece->tile().y, piece->getType(), piece->getKind(), piece->getSize(),
                         piece->stackSlot(), piece->getDirection()});
  return records;
}

std::vector<Furniture*> CIsometricMap::searchAllShopDecoFurniture() const {
  std::vector<Furniture*> pieces = piecesInShop();
  std::erase_if(pieces, [](const Furniture* piece) { return piece->isWall(); });
  return pieces;
}
