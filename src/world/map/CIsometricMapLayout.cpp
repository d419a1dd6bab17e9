#include <algorithm>
#include <iterator>

#include "engine/Log.h"
#include "src/app/FurnitureKind.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureRow.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/cityPieces.h"

namespace {

constexpr int lastType = 30000;  // a FurnitureRecord contains the type of the piece as its `id`

/// Whether the type belongs to the street, or to the post in the shop's corner. These objects are created for every
/// shop, so they are ignored when a layout contains them.
bool belongsToStreet(int type) { return (type >= 2000 && type < 2500) || type == city::post; }

}  // namespace

void CIsometricMap::ShopTileSetting(const std::vector<TileRecord>& tiles) {
  grid::forEachTile([this](IntPoint tile) {
    if (isRealShopTile(tile)) ground_.types.set(tile, floorType_);
  });
  for (const TileRecord& tile : tiles)
    if (isRealShopTile({tile.x, tile.y}) && isFloor(tile.type)) ground_.types.set({tile.x, tile.y}, tile.type);
}

/// Checks a piece of furniture that the server has sent. Invalid pieces are left out, so that the rest of the shop
/// can still be shown.
bool CIsometricMap::isValidPiece(const FurnitureRecord& piece) const {
  constexpr int firstType = 2;
  const IntPoint tile{piece.x, piece.y};
  const bool isInPlace = FurnitureRow::isWall(piece.kind) ? isRealShopWall(tile) : isRealShopTile(tile);
  const auto isWithin = [](int value, int min, int max) { return value >= min && value <= max; };
  const bool isFurniture = isWithin(piece.id, firstType, lastType) && isWithin(piece.kind, 0, furniture::carpet) &&
                           piece.kind != furniture::floor;
  const bool isValid = isInPlace && isFurniture && isWithin(piece.size, 1, 2) && isWithin(piece.direction, 0, 3);
  if (!isValid)
    logLine("left out invalid furniture %d of kind %d at (%d, %d)", piece.id, piece.kind, piece.x, piece.y);
  return isValid;
}

void CIsometricMap::placeFurniture(const std::vector<FurnitureRecord>& pieces) {
  std::vector<FurnitureRecord> validPieces;
  std::ranges::copy_if(pieces, std::back_inserter(validPieces),
                       [this](const FurnitureRecord& piece) { return isValidPiece(piece); });
  const auto place = [this](const FurnitureRecord& piece) {
    if (!setNewFurnitureByType({piece.x, piece.y}, piece.id, piece.direction, piece.size, piece.kind))
      logLine("furniture %d can't stand at (%d, %d)", piece.id, piece.x, piece.y);
  };
  // Pieces that share a tile are placed from the bottom up: doors and rugs first, wall decorations last.
  std::ranges::stable_sort(validPieces, {},
                           [](const FurnitureRecord& piece) { return FurnitureRow::layerOf(piece.kind); });
  for (const FurnitureRecord& piece : validPieces)
    if (piece.kind == furniture::wall) place(piece);
  PatchShopFurniture();
  for (const FurnitureRecord& piece : validPieces)
    if (piece.kind != furniture::wall && !belongsToStreet(piece.id)) place(piece);
  isDrawn_ = true;
}

/// Adds what a layout may leave out: plain walls, and the post where the walls meet.
void CIsometricMap::PatchShopFurniture() {
  grid::forEachTile([this](IntPoint tile) {
    if (isRealShopWall(tile) && isFurnitureEmptyArea(tile))
      setNewFurnitureByType(tile, wallType_, /*direction=*/0, /*size=*/1, furniture::wall);
  });
  constexpr IntPoint corner{grid::middleColumn, 24};
  setNewFurnitureByType(corner, city::post, /*direction=*/0, /*size=*/1, furniture::floorDecoration);
}

std::vector<TileRecord> CIsometricMap::SerchAllShopTile() const {
  std::vector<TileRecord> tiles;
  grid::forEachTile([&](IntPoint tile) {
    if (isShopArea(tile) && !holdsKind(tile, furniture::wall))
      tiles.push_back({tile.x, tile.y, getTileArrayElement(tile)});
  });
  return tiles;
}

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
    if (piece->getKind() <= furniture::carpet)
      records.push_back({piece->tile().x, piece->tile().y, piece->getType(), piece->getKind(), piece->getSize(),
                         piece->stackSlot(), piece->getDirection()});
  return records;
}

std::vector<Furniture*> CIsometricMap::searchAllShopDecoFurniture() const {
  std::vector<Furniture*> pieces = piecesInShop();
  std::erase_if(pieces, [](const Furniture* piece) { return piece->isWall(); });
  return pieces;
}
