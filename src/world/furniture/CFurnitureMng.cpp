#include "src/world/furniture/CFurnitureMng.h"

#include <algorithm>

#include "engine/Log.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Levels.h"
#include "src/world/furniture/FurnitureProperties.h"
#include "src/world/furniture/customerAndClerkTiles.h"
#include "src/world/grid/MapTiles.h"

namespace {

Furniture* createPiece(int objectId, const FurniturePlan& plan) {
  if (plan.kind == furniture::cabinet) return new CFurnitureMtrl(objectId, plan);
  if (plan.kind == furniture::salesStand) return new CFurnitureStand(objectId, plan);
  if (FurnitureProperties::of(plan.kind).isFunctional()) return new FurnitureFunc(objectId, plan);
  return new Furniture(objectId, plan);
}

/// Returns the piece with its real class, or null if people don't use this kind of furniture.
FurnitureFunc* asFunctional(Furniture* piece) {
  return piece && FurnitureProperties::of(piece->getKind()).isFunctional() ? static_cast<FurnitureFunc*>(piece)
                                                                           : nullptr;
}

}  // namespace

Furniture* CFurnitureMng::furnitureCreate(const FurniturePlan& plan) {
  const Ptr<Furniture> piece = createPiece(nextId_++, plan);
  if (!piece->init()) {
    logLine("furniture %d at (%d, %d) is unknown to the server", plan.type, plan.tile.x, plan.tile.y);
    return nullptr;
  }
  piece->bitmapLoader();
  pieces_.push_back(piece);
  return piece;
}

void CFurnitureMng::deleteObjectFromList(int objectId) {
  std::erase_if(pieces_, [&](const Ptr<Furniture>& piece) { return piece->getM_objectID() == objectId; });
}

void CFurnitureMng::furnitureInit() { pieces_.clear(); }

Furniture* CFurnitureMng::getFurniture(int objectId) const {
  // The list is sorted by id, because each new piece gets the next higher one.
  const auto piece = std::ranges::lower_bound(pieces_, objectId, {}, &Furniture::getM_objectID);
  return piece != pieces_.end() && (*piece)->getM_objectID() == objectId ? piece->get() : nullptr;
}

FurnitureFunc* CFurnitureMng::getFuncFurniture(int objectId) const { return asFunctional(getFurniture(objectId)); }

FurnitureFunc* CFurnitureMng::getFuncFurnitureWithKeyForDB(int key) const {
  const auto found = std::ranges::find_if(
      pieces_, [&](const Ptr<Furniture>& piece) { return key != Furniture::none && piece->getKeyForDB() == key; });
  return found == pieces_.end() ? nullptr : asFunctional(*found);
}

Furniture* CFurnitureMng::getFurnitureByTileXY(int x, int y, int slot) const {
  return getFurniture(MapTiles::shown().furniture.objectIdAt({x, y}, slot));
}

std::optional<IntPoint> customersTile(const FurnitureFunc& piece) {
  const Furniture* otherHalf = piece.getLinkedFurniture();
  // A nail table has two seats: the clerk's on the main piece, and the customer's on the other half.
  if (piece.getKind() == furniture::nail && otherHalf) return otherHalf->tile();
  // People stay on the tile in front of a tanning bed. The animation shows them inside it.
  if (piece.getKind() == furniture::tanning) return piece.getOccupiedTilePointByDirection();
  return piece.tile();
}

std::optional<IntPoint> clerksTile(const FurnitureFunc& piece) {
  return piece.getKind() == furniture::nail ? piece.tile() : piece.getOccupiedTilePointByDirection();
}

std::vector<Furniture*> CFurnitureMng::piecesOn(IntPoint tile) const {
  std::vector<Furniture*> pieces;
  for (int slot = 0; slot < FurnitureStacks::slotCount; ++slot)
    if (Furniture* piece = getFurnitureByTileXY(tile.x, tile.y, slot)) pieces.push_back(piece);
  return pieces;
}

template <class Condition>
FurnitureFunc* CFurnitureMng::findFirstPiece(int kind, Condition condition) const {
  for (const auto& piece : pieces_) {
    if (piece->getKind() != kind || !piece->isMainFurniture()) continue;
    FurnitureFunc* functional = asFunctional(piece);
    if (functional && condition(*functional)) return functional;
  }
  return nullptr;
}

FurnitureFunc* CFurnitureMng::firstPieceOf(int kind) const {
  return findFirstPiece(kind, [](auto&) { return true; });
}

std::optional<IntPoint> CFurnitureMng::GetPosFirstFurniture(int kind) const {
  const FurnitureFunc* piece = firstPieceOf(kind);
  return piece ? std::optional(piece->tile()) : std::nullopt;
}

int CFurnitureMng::getFurnitureCount(int kind) const {
  return static_cast<int>(std::ranges::count_if(
      pieces_, [&](const Ptr<Furniture>& piece) { return piece->getKind() == kind && piece->isMainFurniture(); }));
}

int CFurnitureMng::limitOf(int kind) {
  const auto column = FurnitureProperties::of(kind).limitColumn;
  const LevelCapData* limits = LevelCapManager::getInstance()->getItemByLevel(player().getM_level());
  return column && limits ? std::max(limits->*column, 0) : 0;
}

bool CFurnitureMng::isLimitForFuncFuniture(int kind) const {
  const int limit = limitOf(kind);
  return limit > 0 && getFurnitureCount(kind) > limit;
}

std::optional<IntPoint> CFurnitureMng::getLocationForAI(int kind, int person) {
  FurnitureFunc* piece = reservedPiece(person, kind);
  if (!piece)
    piece = findFirstPiece(kind, [&](const FurnitureFunc& other) {  // a nail table needs both halves
      return other.isFree() && (kind != furniture::nail || other.getLinkedFurniture());
    });
  if (!piece) return {};
  piece->reservedFor = person;
  return customersTile(*piece);
}

bool CFurnitureMng::getLocationFree(int kind) const {
  return findFirstPiece(kind, std::mem_fn(&FurnitureFunc::isFree));
}

FurnitureFunc* CFurnitureMng::reservedPiece(int person, int kind) const {
  return findFirstPiece(kind, [&](const FurnitureFunc& piece) { return piece.reservedFor == person; });
}

std::optional<IntPoint> CFurnitureMng::GetPosOccupiedFurniture(int person, int kind) const {
  const FurnitureFunc* piece = reservedPiece(person, kind);
  return piece ? clerksTile(*piece) : std::nullopt;
}

void CFurnitureMng::setUnusedForAI(int person) {
  for (const auto& piece : pieces_)
    if (FurnitureFunc* functional = asFunctional(piece); functional && functional->reservedFor == person)
      functional->reservedFor = Furniture::none;
}

void CFurnitureMng::setUnusedForAI_One(int kind, int person) {
  if (FurnitureFunc* piece = reservedPiece(person, kind)) piece->reservedFor = Furniture::none;
}

void CFurnitureMng::resetAllUsingValueForAllFurniture() {
  for (const auto& piece : pieces_)
    if (FurnitureFunc* functional = asFunctional(piece)) {
      functional->reservedFor = Furniture::none;
      functional->finishedWorkId = 0;
    }
}

FurnitureFunc* CFurnitureMng::setCollectForFurniture(int kind, int workId) {
  FurnitureFunc* piece = findFirstPiece(kind, [](const FurnitureFunc& other) { return other.finishedWorkId == 0; });
  if (piece) piece->finishedWorkId = workId;
  return piece;
}

bool CFurnitureMng::clearCollectForFurniture(int kind, int workId) {
  FurnitureFunc* piece =
      findFirstPiece(kind, [&](const FurnitureFunc& other) { return other.finishedWorkId == workId; });
  if (piece) piece->finishedWorkId = 0;
  return piece;
}

int CFurnitureMng::GetFurnitureKindHaveWorkID(int workId) const {
  for (const auto& piece : pieces_)
    if (const FurnitureFunc* functional = asFunctional(piece); functional && functional->finishedWorkId == workId)
      return functional->getKind();
  return Furniture::none;
}

/// Leaves out doors and tanning beds, because they only move when they are used.
void CFurnitureMng::setFurnituresAni(bool isRunning) {
  for (const auto& piece : pieces_)
    if (piece->getKind() != furniture::door && piece->getKind() != furniture::tanning) piece->playAni(isRunning);
}

void CFurnitureMng::setVisibleOccupiedObject(bool isShown) {
  constexpr int visibleOpacity = 255;
  for (const auto& piece : pieces_)
    if (piece->getKind() == furniture::clerkPlaceMarker && piece->getIso_Sprite())
      piece->getIso_Sprite()->setOpacity(isShown ? visibleOpacity : 0);
}

const CFurnitureMng::CabinetOrStandRecord* CFurnitureMng::getInfoFurnitureFunc(IntPoint tile, int kind) const {
  const auto record = std::ranges::find_if(cabinetAndStandRecords, [&](const CabinetOrStandRecord& other) {
    return other.tile == tile && other.kind == kind;
  });
  return record == cabinetAndStandRecords.end() ? nullptr : &*record;
}
