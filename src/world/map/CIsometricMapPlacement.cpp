#include <algorithm>

#include "src/world/furniture/CFurnitureData.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureProperties.h"
#include "src/world/map/CIsometricMap.h"

namespace {

std::vector<Furniture*> piecesOn(IntPoint tile) { return CFurnitureMng::sharedMng()->piecesOn(tile); }

Furniture* createPiece(IntPoint tile, int type, int picture, int direction, int size, int kind) {
  return CFurnitureMng::sharedMng()->furnitureCreate({.type = type,
                                                      .pictureName = "Furniture" + std::to_string(picture),
                                                      .kind = kind,
                                                      .tile = tile,
                                                      .size = size,
                                                      .direction = direction});
}

std::vector<IntPoint> neededTiles(int kind, int size, IntPoint tile, int direction) {
  std::vector<IntPoint> tiles{tile};
  if (size > 1) tiles.push_back(secondHalfTile(tile, direction));
  if (const auto clerkTile = FurnitureProperties::of(kind).clerkTile(tile, direction)) tiles.push_back(*clerkTile);
  return tiles;
}

/// Whether `piece` can't stand on a tile because `other` is there. Parts of the same piece are never in each other's
/// way.
bool isInTheWay(const Furniture& other, const Furniture& piece) {
  if (&other.mainPiece() == &piece.mainPiece() || &other == piece.getOccupiedFurniture()) return false;
  const auto layer = FurnitureProperties::layerOf(piece.getKind()),
             otherLayer = FurnitureProperties::layerOf(other.getKind());
  return layer == otherLayer || layer == FurnitureProperties::doorway || otherLayer == FurnitureProperties::doorway;
}

/// Whether the piece is part of the room, so that it isn't removed when other furniture needs its tile.
bool isFixed(const Furniture& piece) {
  return piece.isWall() || piece.getKind() == furniture::door || piece.getKind() == furniture::wallDecoration;
}

}  // namespace

Furniture* CIsometricMap::setNewFurnitureByType(IntPoint tile, int type, int direction, int size, int kind,
                                                bool isTriedOut) {
  if (FurnitureProperties::facesShop(kind)) direction = grid::isOnRightSide(tile);  // 1 (turned) at the right wall
  const int picture = CFurnitureData::getImgNum(type);
  Furniture* piece = createPiece(tile, type, picture, direction, size, kind);
  if (!piece) return nullptr;
  const auto place = [&](Furniture& part) {
    if (isTriedOut) part.putOnTile(part.tile());
    else if (!setNewFurniture(part)) return false;
    furnitureCreate(part);  // adds its picture to the map
    return true;
  };
  bool isPlaced = place(*piece);
  if (isPlaced && size > 1) {
    // The picture of the second half has the next number.
    Furniture* secondHalf = createPiece(secondHalfTile(tile, direction), type, picture + 1, direction, size, kind);
    if (secondHalf) piece->furnitureBind2(*secondHalf);
    isPlaced = secondHalf && place(*secondHalf);
  }
  if (!isPlaced) {
    removeAllParts(*piece);
    return nullptr;
  }
  addClerkMarker(*piece, isTriedOut);
  return piece;
}

void CIsometricMap::addClerkMarker(Furniture& piece, bool isTriedOut) {
  constexpr int markerType = 5000;
  const auto tile = piece.getOccupiedTilePointByDirection();
  if (!tile || !(isTriedOut || isTileCanSetFurniture(*tile))) return;
  Furniture* marker = createPiece(*tile, markerType, /*picture=*/markerType, /*direction=*/0, /*size=*/1,
                                  furniture::clerkPlaceMarker);
  marker->putOnTile(*tile);
  furnitureCreate(*marker);
  piece.setMarker(*marker);
}

void CIsometricMap::addMissingClerkMarkers() {
  // A copy, because addClerkMarker() adds markers to the list.
  const auto pieces = CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
  for (const auto& piece : pieces)
    if (piece->isMainFurniture() && !piece->getOccupiedFurniture()) addClerkMarker(*piece, /*isTriedOut=*/false);
}

/// Places a piece on its tile. A wall replaces the old wall there. Other furniture is only in the way if the server's
/// layout is wrong. Then this returns false, and neither piece stays, except for an old one that is part of the room.
bool CIsometricMap::setNewFurniture(Furniture& piece) {
  const IntPoint tile = piece.tile();
  if (!hasRequiredWall(tile, piece.getKind())) return false;
  bool isFree = true;
  for (Furniture* other : piecesOn(tile)) {
    if (!isInTheWay(*other, piece)) continue;
    // A marker only keeps the tile free, so the player's furniture may replace it.
    isFree &= piece.isWall() || other->getKind() == furniture::clerkPlaceMarker;
    if (other->getKind() == furniture::clerkPlaceMarker) removePart(*other);
    else if (piece.isWall() || !isFixed(*other)) removeAllParts(*other);
  }
  return isFree && piece.putOnTile(tile);
}

/// Whether there is the wall that this kind of furniture needs behind it. Doors need the left wall, wall decorations
/// need either wall, and everything else needs none.
bool CIsometricMap::hasRequiredWall(IntPoint tile, int kind) const {
  const bool isAtRightWall = grid::isOnRightSide(tile);
  const IntPoint behind = grid::neighbour(tile, isAtRightWall ? grid::upRight : grid::upLeft);
  if (kind == furniture::door) return !isAtRightWall && hasWall(behind);
  return kind != furniture::wallDecoration || hasPieceOfKind(behind, furniture::wall);
}

void CIsometricMap::removePart(Furniture& part) {
  part.removeFromTile();
  CFurnitureMng::sharedMng()->deleteObjectFromList(part.getM_objectID());
}

void CIsometricMap::removeAllParts(Furniture& piece) {
  for (Furniture* part : {piece.getOccupiedFurniture(), piece.getLinkedFurniture(), &piece})
    if (part) removePart(*part);
}

void CIsometricMap::removeFurnitureByObjectID(int objectId) {
  Furniture* piece = CFurnitureMng::sharedMng()->getFurniture(objectId);
  if (!piece) return;
  removeAllParts(*piece);
  addMissingClerkMarkers();  // the piece may have been in the place of another one's marker
}

bool CIsometricMap::isCanMoveFurnitureAtTile(IntPoint tile, int kind) const {
  return FurnitureProperties::isWall(kind) ? isRealShopWall(tile) : isShopTileArea(tile);
}

bool CIsometricMap::isTileCanSetFurniture(IntPoint tile) const {
  return std::ranges::none_of(piecesOn(tile), [](const Furniture* piece) {
    return FurnitureProperties::layerOf(piece->getKind()) == FurnitureProperties::standing ||
           piece->getKind() == furniture::door;
  });
}

bool CIsometricMap::isCanFurnitureSet(const Furniture& piece, IntPoint tile, int direction) const {
  const int kind = piece.getKind();
  return std::ranges::all_of(neededTiles(kind, piece.getSize(), tile, direction), [&](IntPoint neededTile) {
    if (!isCanMoveFurnitureAtTile(neededTile, kind) || !hasRequiredWall(neededTile, kind)) return false;
    return piece.isWall() || std::ranges::none_of(piecesOn(neededTile),
                                                  [&](const Furniture* other) { return isInTheWay(*other, piece); });
  });
}

bool CIsometricMap::getIsCanChangeDirection(int objectId) const {
  const Furniture* piece = CFurnitureMng::sharedMng()->getFurniture(objectId);
  if (!piece || !FurnitureProperties::isRotatable(piece->getKind())) return false;
  const Furniture& main = piece->mainPiece();
  return isCanFurnitureSet(main, main.tile(), main.isTurned() ? 0 : 1);
}
