#include <algorithm>

#include "src/world/furniture/CFurnitureData.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureRow.h"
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

/// The tiles that a piece needs: its own, its other half's and its clerk's.
std::vector<IntPoint> tilesFor(int kind, int size, IntPoint tile, int direction) {
  std::vector<IntPoint> tiles{tile};
  if (size > 1) tiles.push_back(secondHalfTile(tile, direction));
  if (const auto clerk = FurnitureRow::of(kind).clerkTile(tile, direction)) tiles.push_back(*clerk);
  return tiles;
}

/// Whether `other` prevents `piece` from standing on the same tile. Two parts of the same piece never do.
bool isInTheWay(const Furniture& other, const Furniture& piece) {
  if (&other.mainPiece() == &piece.mainPiece() || &other == piece.getOccupiedFurniture()) return false;
  const auto layer = FurnitureRow::layerOf(piece.getKind()), otherLayer = FurnitureRow::layerOf(other.getKind());
  return layer == otherLayer || layer == FurnitureRow::doorway || otherLayer == FurnitureRow::doorway;
}

/// Whether the piece is part of the room. Such a piece isn't removed when another one needs its tile.
bool isFixed(const Furniture& piece) {
  return piece.isWall() || piece.getKind() == furniture::door || piece.getKind() == furniture::wallDecoration;
}

}  // namespace

Furniture* CIsometricMap::setNewFurnitureByType(IntPoint tile, int type, int direction, int size, int kind,
                                                bool isTried) {
  if (FurnitureRow::facesShop(kind)) direction = grid::isRightWall(tile);
  const int picture = CFurnitureData::getImgNum(type);
  Furniture* piece = createPiece(tile, type, picture, direction, size, kind);
  if (!piece) return nullptr;
  const auto place = [&](Furniture& part) {
    if (isTried) part.putOnTile(part.tile());
    else if (!setNewFurniture(part)) return false;
    furnitureCreate(part);  // adds its picture to the map
    return true;
  };
  bool isPlaced = place(*piece);
  if (isPlaced && size > 1) {
    Furniture* second = createPiece(secondHalfTile(tile, direction), type, picture + 1, direction, size, kind);
    if (second) piece->furnitureBind2(*second);
    isPlaced = second && place(*second);
  }
  if (!isPlaced) {
    removeAllParts(*piece);
    return nullptr;
  }
  keepClerkTileFree(*piece, isTried);
  return piece;
}

void CIsometricMap::keepClerkTileFree(Furniture& piece, bool isTried) {
  constexpr int markerType = 5000;
  const auto tile = piece.getOccupiedTilePointByDirection();
  if (!tile || !(isTried || isTileCanSetFurniture(*tile))) return;
  Furniture* marker = createPiece(*tile, markerType, /*picture=*/markerType, /*direction=*/0, /*size=*/1,
                                  furniture::clerkPlaceMarker);
  marker->putOnTile(*tile);
  furnitureCreate(*marker);
  piece.setMarker(*marker);
}

void CIsometricMap::keepClerkTilesFree() {
  // A copy, because keepClerkTileFree() adds markers to the list.
  const auto pieces = CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
  for (const auto& piece : pieces)
    if (piece->isMainFurniture() && !piece->getOccupiedFurniture()) keepClerkTileFree(*piece, /*isTried=*/false);
}

/// Places a piece on its tile, or returns false if there is no room. A wall replaces the old wall. If another piece
/// is in the way, the new one isn't placed, and the old one is removed, too, unless it is part of the room.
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
  const bool isAtRightWall = grid::isRightWall(tile);
  const IntPoint behind = grid::neighbour(tile, isAtRightWall ? grid::upRight : grid::upLeft);
  if (kind == furniture::door) return !isAtRightWall && holdsWall(behind);
  return kind != furniture::wallDecoration || holdsKind(behind, furniture::wall);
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
  keepClerkTilesFree();
}

bool CIsometricMap::isCanMoveFurnitureAtTile(IntPoint tile, int kind) const {
  return FurnitureRow::isWall(kind) ? isRealShopWall(tile) : isShopTileArea(tile);
}

bool CIsometricMap::isTileCanSetFurniture(IntPoint tile) const {
  return std::ranges::none_of(piecesOn(tile), [](const Furniture* piece) {
    return FurnitureRow::layerOf(piece->getKind()) == FurnitureRow::standing || piece->getKind() == furniture::door;
  });
}

bool CIsometricMap::isCanFurnitureSet(const Furniture& piece, IntPoint tile, int direction) const {
  const int kind = piece.getKind();
  return std::ranges::all_of(tilesFor(kind, piece.getSize(), tile, direction), [&](IntPoint at) {
    if (!isCanMoveFurnitureAtTile(at, kind) || !hasRequiredWall(at, kind)) return false;
    return piece.isWall() ||
           std::ranges::none_of(piecesOn(at), [&](const Furniture* other) { return isInTheWay(*other, piece); });
  });
}

bool CIsometricMap::getIsCanChangeDirection(int objectId) const {
  const Furniture* piece = CFurnitureMng::sharedMng()->getFurniture(objectId);
  if (!piece || !FurnitureRow::isRotatable(piece->getKind())) return false;
  const Furniture& main = piece->mainPiece();
  return isCanFurnitureSet(main, main.tile(), main.isTurned() ? 0 : 1);
}
