#include <algorithm>

#include "src/world/furniture/CFurnitureData.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureRow.h"
#include "src/world/map/CIsometricMap.h"

namespace {

std::vector<Furniture*> piecesOn(IntPoint tile) { return CFurnitureMng::sharedMng()->piecesOn(tile); }

Furniture* make(IntPoint tile, int type, int picture, int direction, int size, int kind) {
  return CFurnitureMng::sharedMng()->furnitureCreate({.type = type,
                                                      .image = "Furniture" + std::to_string(picture),
                                                      .kind = kind,
                                                      .tile = tile,
                                                      .size = size,
                                                      .direction = direction});
}

/// The tiles that a piece needs: its own, its other half's and its clerk's.
std::vector<IntPoint> tilesFor(int kind, int size, IntPoint tile, int direction) {
  std::vector<IntPoint> tiles{tile};
  if (size > 1) tiles.push_back(secondTile(tile, direction));
  if (const auto clerk = FurnitureRow::of(kind).clerkTile(tile, direction)) tiles.push_back(*clerk);
  return tiles;
}

}  // namespace

Furniture* CIsometricMap::setNewFurnitureByType(IntPoint tile, int type, int direction, int size, int kind,
                                                bool isTried) {
  if (FurnitureRow::facesShop(kind)) direction = grid::isRightWall(tile);
  const int picture = CFurnitureData::getImgNum(type);
  Furniture* piece = make(tile, type, picture, direction, size, kind);
  if (!piece) return nullptr;
  const auto place = [&](Furniture& part) {
    if (isTried) part.put(part.tile());
    else if (!setNewFurniture(part)) return false;
    furnitureCreate(part);
    return true;
  };
  bool stands = place(*piece);
  if (stands && size > 1) {
    Furniture* second = make(secondTile(tile, direction), type, picture + 1, direction, size, kind);
    if (second) piece->furnitureBind2(*second);
    stands = second && place(*second);
  }
  if (!stands) {
    removeFurnitureByObjectID(piece->getM_objectID());
    return nullptr;
  }
  keepClerkTileFree(*piece, isTried);
  return piece;
}

void CIsometricMap::keepClerkTileFree(Furniture& piece, bool isTried) {
  constexpr int markerType = 5000;
  const auto tile = piece.getOccupiedTilePointByDirection();
  if (!tile || !(isTried || isTileCanSetFurniture(*tile))) return;
  Furniture* marker = make(*tile, markerType, markerType, 0, 1, furniture::marker);
  marker->put(*tile);
  furnitureCreate(*marker);
  piece.setMarker(*marker);
}

/// By the rules of its kind. False when it has no place there; what blocked it has gone then.
bool CIsometricMap::setNewFurniture(Furniture& piece) {
  switch (piece.getKind()) {
    case furniture::door: return setNewFurnitureDoor(piece);
    case furniture::wallDecoration: return setNewFurnitureWindow(piece);
    case furniture::wall:
    case furniture::wallVariant: return setNewFurnitureWall(piece);
    default: return setNewFurnitureEtc(piece);
  }
}

bool CIsometricMap::setNewFurnitureDoor(Furniture& door) {
  const IntPoint tile = door.tile();
  return holdsWall(grid::neighbour(tile, grid::upLeft)) && !holdsKind(tile, furniture::door) && door.put(tile);
}

bool CIsometricMap::setNewFurnitureWindow(Furniture& decoration) {
  const IntPoint tile = decoration.tile();
  const IntPoint behind = grid::neighbour(tile, grid::isRightWall(tile) ? grid::upRight : grid::upLeft);
  return holdsKind(behind, furniture::wall) && decoration.put(tile);
}

/// It takes the place of whatever was there.
bool CIsometricMap::setNewFurnitureWall(Furniture& wall) {
  for (const Furniture* piece : piecesOn(wall.tile())) removeFurnitureByObjectID(piece->getM_objectID());
  return wall.put(wall.tile());
}

bool CIsometricMap::setNewFurnitureEtc(Furniture& piece) {
  const IntPoint tile = piece.tile();
  // A tile that is only kept free gives way to what the player owns.
  for (Furniture* other : piecesOn(tile))
    if (other->getKind() == furniture::marker) remove(*other);
  if (isTileCanSetFurniture(tile)) return piece.put(tile);
  makeWayFor(tile);
  return false;
}

/// Two pieces want the tile: neither gets it. Walls, doors and what hangs on walls stay.
void CIsometricMap::makeWayFor(IntPoint tile) {
  if (holdsWall(tile) || holdsKind(tile, furniture::door)) return;
  for (const Furniture* piece : piecesOn(tile))
    if (piece->getKind() != furniture::wallDecoration) removeFurnitureByObjectID(piece->getM_objectID());
}

void CIsometricMap::remove(Furniture& piece) {
  piece.takeUp();
  CFurnitureMng::sharedMng()->deleteObjectFromList(piece.getM_objectID());
}

void CIsometricMap::removeFurnitureByObjectID(int objectId) {
  Furniture* piece = CFurnitureMng::sharedMng()->getFurniture(objectId);
  if (!piece) return;
  for (Furniture* part : {piece->getOccupiedFurniture(), piece->getLinkedFurniture(), piece})
    if (part) remove(*part);
}

bool CIsometricMap::isCanMoveFurnitureAtTile(IntPoint tile, int kind) const {
  return FurnitureRow::isWall(kind) ? isRealShopWall(tile) : isShopTileArea(tile);
}

bool CIsometricMap::isTileCanSetFurniture(IntPoint tile) const {
  const auto pieces = piecesOn(tile);
  return pieces.empty() || (pieces.size() == 1 && (pieces.front()->getKind() == furniture::underlay ||
                                                   pieces.front()->getKind() == furniture::wallDecoration));
}

bool CIsometricMap::isAreaCanGenerate(IntPoint tile, int kind, int size) const {
  return std::ranges::all_of(tilesFor(kind, size, tile, 0), [this](IntPoint at) { return isTileCanSetFurniture(at); });
}

bool CIsometricMap::getIsCanChangeDirection(int objectId) const {
  const Furniture* piece = CFurnitureMng::sharedMng()->getFurniture(objectId);
  if (!piece || !FurnitureRow::isRotatable(piece->getKind())) return false;
  const Furniture& main = piece->mainPiece();
  const auto isInTheWay = [&](const Furniture* other) {
    return other->getKind() != furniture::wallDecoration && &other->mainPiece() != &main &&
           other != main.getOccupiedFurniture();
  };
  return std::ranges::all_of(
      tilesFor(main.getKind(), main.getSize(), main.tile(), main.isTurned() ? 0 : 1), [&](IntPoint tile) {
        return isFloor(getTileArrayElement(tile)) && std::ranges::none_of(piecesOn(tile), isInTheWay);
      });
}
