#include "src/world/furniture/CFurnitureData.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureRow.h"
#include "src/world/map/CIsometricMap.h"

namespace {

bool isWall(const Furniture* piece) { return piece && FurnitureRow::isWall(piece->getKind()); }
bool isOfKind(const Furniture* piece, int kind) { return piece && piece->getKind() == kind; }

Furniture* make(IntPoint tile, int type, int picture, int direction, int size, int kind) {
  return CFurnitureMng::sharedMng()->furnitureCreate({.type = type,
                                                      .image = "Furniture" + std::to_string(picture),
                                                      .kind = kind,
                                                      .tile = tile,
                                                      .size = size,
                                                      .direction = direction});
}

}  // namespace

Furniture* CIsometricMap::setNewFurnitureByType(IntPoint tile, int type, int direction, int size, int kind,
                                                bool isTried) {
  if (FurnitureRow::isWall(kind) || kind == furniture::wallDecoration) direction = grid::isRightWall(tile) ? 1 : 0;
  const int picture = CFurnitureData::getImgNum(type);
  Furniture* piece = make(tile, type, picture, direction, size, kind);
  if (!piece) return nullptr;
  const auto place = [&](Furniture& part) {
    if (isTried) part.moveByTile(part.tile(), false);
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
  const auto tile = FurnitureRow::of(piece.getKind()).clerkTile(piece.tile(), piece.getDirection());
  if (!tile || !(isTried || isTileCanSetFurniture(*tile))) return;
  Furniture* marker = make(*tile, markerType, markerType, 0, 1, furniture::marker);
  marker->moveByTile(*tile, false);
  alignFurnitureIndex(*tile);
  furnitureCreate(*marker);
  static_cast<FurnitureFunc&>(piece).setMarker(*marker);
}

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
  Furniture* wall = pieceAt(grid::neighbour(door.tile(), grid::upLeft));
  if (holdsKind(door.tile(), furniture::door) || !isWall(wall)) return false;
  if (!ground_.furniture.push(door.tile(), door.getM_objectID())) return false;
  wall->setTextureForWallBehindDoor(door.getM_objectID());
  return true;
}

bool CIsometricMap::setNewFurnitureWindow(Furniture& decoration) {
  const IntPoint tile = decoration.tile();
  const IntPoint behind = grid::neighbour(tile, grid::isRightWall(tile) ? grid::upRight : grid::upLeft);
  return holdsKind(behind, furniture::wall) && ground_.furniture.push(tile, decoration.getM_objectID());
}

/// It takes the place of whatever was there.
bool CIsometricMap::setNewFurnitureWall(Furniture& wall) {
  clearTile(wall.tile());
  return ground_.furniture.push(wall.tile(), wall.getM_objectID());
}

bool CIsometricMap::setNewFurnitureEtc(Furniture& piece) {
  const IntPoint tile = piece.tile();
  // A tile that is only kept free gives way to what the player owns.
  if (Furniture* marker = pieceAt(tile); isOfKind(marker, furniture::marker)) remove(*marker);
  if (!isTileCanSetFurniture(tile)) {
    makeWayFor(tile);
    return false;
  }
  if (!ground_.furniture.push(tile, piece.getM_objectID())) return false;
  alignFurnitureIndex(tile);
  return true;
}

/// Two pieces want the tile: neither gets it.
void CIsometricMap::makeWayFor(IntPoint tile) {
  const Furniture* lowest = pieceAt(tile);
  if (isWall(lowest) || isOfKind(lowest, furniture::door)) return;
  if (isOfKind(pieceAt(tile, 1), furniture::wallDecoration)) removeFurnitureByObjectID(lowest->getM_objectID());
  else clearTile(tile);
}

void CIsometricMap::clearTile(IntPoint tile) {
  for (int slot = ground_.furniture.length(tile) - 1; slot >= 0; --slot)
    removeFurnitureByObjectID(ground_.furniture.at(tile, slot));
}

void CIsometricMap::remove(Furniture& piece) {
  ground_.furniture.remove(piece.tile(), piece.getM_objectID());
  CFurnitureMng::sharedMng()->deleteObjectFromList(piece.getM_objectID());
}

void CIsometricMap::removeFurnitureByObjectID(int objectId) {
  CFurnitureMng& pieces = *CFurnitureMng::sharedMng();
  Furniture* piece = pieces.getFurniture(objectId);
  if (!piece) return;
  if (const FurnitureFunc* used = pieces.getFuncFurniture(objectId))
    if (Furniture* marker = used->getOccupiedFurniture()) remove(*marker);
  if (Furniture* half = piece->getLinkedFurniture()) remove(*half);
  // The wall that it covered, or that it was cut into, is whole again.
  piece->setVisibilityAroundWallByMove({});
  piece->setTextureWallByMove({});
  remove(*piece);
}

bool CIsometricMap::isTileCanSetFurniture(IntPoint tile) const {
  const Furniture* piece = pieceAt(tile);
  return isFurnitureEmptyArea(tile) ||
         (ground_.furniture.length(tile) == 1 &&
          (isOfKind(piece, furniture::underlay) || isOfKind(piece, furniture::wallDecoration)));
}

bool CIsometricMap::isAreaCanGenerate(IntPoint tile, int kind, int size) const {
  const auto clerk = FurnitureRow::of(kind).clerkTile(tile, 0);
  return isTileCanSetFurniture(tile) && (size < 2 || isTileCanSetFurniture(secondTile(tile, 0))) &&
         (!clerk || isTileCanSetFurniture(*clerk));
}

bool CIsometricMap::isCanMoveFurnitureAtTile(IntPoint tile, int kind) const {
  return FurnitureRow::isWall(kind) ? isRealShopWall(tile) : isShopTileArea(tile);
}

bool CIsometricMap::isRotatableTile(IntPoint tile, int own) const {
  const int others = ground_.furniture.length(tile) - own - holdsKind(tile, furniture::wallDecoration);
  return isFloor(getTileArrayElement(tile)) && others <= 0;
}

bool CIsometricMap::getIsCanChangeDirection(int objectId) const {
  const Furniture* piece = CFurnitureMng::sharedMng()->getFurniture(objectId);
  if (!piece || !FurnitureRow::isRotatable(piece->getKind())) return false;
  const Furniture& main = piece->mainPiece();
  const int turned = (main.getDirection() + 1) % 2;
  // Who works alongside a bed stands on the same tile either way: his marker is there already.
  const FurnitureRow& row = FurnitureRow::of(main.getKind());
  const auto clerk = row.clerkTile(main.tile(), turned);
  return isRotatableTile(main.tile(), 1) &&
         (main.getSize() < 2 || isRotatableTile(secondTile(main.tile(), turned), 0)) &&
         (!clerk || isRotatableTile(*clerk, row.clerk == Beside::alongside ? 1 : 0));
}

void CIsometricMap::alignFurnitureIndex(IntPoint tile) {
  FurnitureStacks& stacks = ground_.furniture;
  if (stacks.length(tile) > 1 && isOfKind(pieceAt(tile), furniture::wallDecoration))
    stacks.push(tile, stacks.take(tile, 0));
}
