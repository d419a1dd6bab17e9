#include <algorithm>

#include "src/app/FurnitureKind.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/AStar.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/city.h"

bool CIsometricMap::isWalkable(IntPoint tile, int person) const {
  constexpr int firstWalkableRow = 24;  // the row of the shop's upper corner
  if (tile.y < firstWalkableRow) return false;
  if (isFurnitureEmptyArea(tile))
    return isFloor(getTileArrayElement(tile)) || city::isPath(getTileArrayElement(tile));
  return std::ranges::all_of(CFurnitureMng::sharedMng()->piecesOn(tile),
                             [&](const Furniture* piece) { return isPassable(*piece, person); });
}

/// Whether people can walk onto a tile although this piece is there.
bool CIsometricMap::isPassable(const Furniture& piece, int person) const {
  switch (piece.getKind()) {
    case furniture::clerkPlaceMarker:
    case furniture::door:
    case furniture::wallDecoration:
    case furniture::carpet: return true;
    case furniture::wall:
    case furniture::wallVariant:
      return hasPieceOfKind(grid::neighbour(piece.tile(), grid::downRight), furniture::door);
  }
  // People can only walk onto other furniture if they have reserved it.
  const FurnitureFunc* functional = CFurnitureMng::sharedMng()->getFuncFurniture(piece.mainPiece().getM_objectID());
  return functional && person != anybody && functional->reservedFor == person;
}

bool CIsometricMap::checkAccessableTile(IntPoint from, IntPoint to) {
  if (unreachableTiles_.at(to)) return false;
  const auto isReachable = [from](IntPoint tile) { return !AStar(from, tile).getSolve().empty(); };
  if (isReachable(to)) return true;
  // If there is no path to the door either, the person is locked in. Other people may still reach the tile, so it
  // isn't cached as unreachable.
  const Furniture* door = customersDoor();
  if (!door || isReachable(door->tile())) unreachableTiles_.set(to, true);
  return false;
}

void CIsometricMap::initAccessableTile() {
  unreachableTiles_.clear();
  AStar::resetMapInfo();
}

std::vector<int> CIsometricMap::getDoorsObjectID() const {
  std::vector<int> doors;
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    if (piece->getKind() == furniture::door) doors.push_back(piece->getM_objectID());
  return doors;
}

Furniture* CIsometricMap::customersDoor() const {
  const auto doors = getDoorsObjectID();
  return doors.empty() ? nullptr : CFurnitureMng::sharedMng()->getFurniture(doors.back());
}

std::optional<IntPoint> CIsometricMap::getDoorOpenPosition() const {
  const Furniture* door = customersDoor();
  return door ? std::optional(grid::neighbour(door->tile(), grid::upLeft)) : std::nullopt;
}

void CIsometricMap::doorAniStart() {
  if (Furniture* door = customersDoor()) door->playAni(true);
}
