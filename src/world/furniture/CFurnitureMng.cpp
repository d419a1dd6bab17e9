#include "src/world/furniture/CFurnitureMng.h"

#include <algorithm>

#include "engine/Log.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Levels.h"
#include "src/world/furniture/FurnitureRow.h"
#include "src/world/furniture/userTiles.h"
#include "src/world/grid/Ground.h"

namespace {

Furniture* createPiece(int objectId, const FurniturePlan& plan) {
  if (plan.kind == furniture::cabinet) return new CFurnitureMtrl(objectId, plan);
  if (plan.kind == furniture::stand) return new CFurnitureStand(objectId, plan);
  if (FurnitureRow::of(plan.kind).isFunctional()) return new FurnitureFunc(objectId, plan);
  return new Furniture(objectId, plan);
}

FurnitureFunc* asFunctional(Furniture* piece) {
  return piece && FurnitureRow::of(piece->getKind()).isFunctional() ? static_cast<FurnitureFunc*>(piece) : nullptr;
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
  // The list is sorted, because each new piece gets a higher id than the last.
  const auto piece = std::ranges::lower_bound(pieces_, objectId, {}, &Furniture::getM_objectID);
  return piece != pieces_.end() && (*piece)->getM_objectID() == objectId ? piece->get() : nullptr;
}

FurnitureFunc* CFurnitureMng::getFuncFurniture(int objectId) const { return asFunctional(getFurniture(objectId)); }

FurnitureFunc* CFurnitureMng::getFuncFurnitureWithKeyForDB(int key) const {
  const auto piece = std::ranges::find_if(
      pieces_, [&](const Ptr<Furniture>& other) { return key != Furniture::none && other->getKeyForDB() == key; });
  return piece == pieces_.end() ? nullptr : asFunctional(*piece);
}

Furniture* CFurnitureMng::getFurnitureByTileXY(int x, int y, int slot) const {
  return getFurniture(Ground::shown().furniture.at({x, y}, slot));
}

std::optional<IntPoint> customersTile(const FurnitureFunc& piece) {
  const Furniture* otherHalf = piece.getLinkedFurniture();
  if (piece.getKind() == furniture::nail && otherHalf) return otherHalf->tile();  // the clerk sits at the main piece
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
FurnitureFunc* CFurnitureMng::firstPiece(int kind, Condition condition) const {
  for (const auto& piece : pieces_) {
    if (piece->getKind() != kind || !piece->isMainFurniture()) continue;
    FurnitureFunc* functional = asFunctional(piece);
    if (functional && condition(*functional)) return functional;
  }
  return nullptr;
}

FurnitureFunc* CFurnitureMng::firstOf(int kind) const {
  return firstPiece(kind, [](auto&) { return true; });
}

std::optional<IntPoint> CFurnitureMng::GetPosFirstFurniture(int kind) const {
  const FurnitureFunc* piece = firstOf(kind);
  return piece ? std::optional(piece->tile()) : std::nullopt;
}

int CFurnitureMng::getFurnitureCount(int kind) const {
  return static_cast<int>(std::ranges::count_if(
      pieces_, [&](const Ptr<Furniture>& piece) { return piece->getKind() == kind && piece->isMainFurniture(); }));
}

bool CFurnitureMng::isLimitForFuncFuniture(int kind) const {
  const auto limitOfKind = FurnitureRow::of(kind).levelCap;
  const LevelCapData* limitsAtLevel = LevelCapManager::getInstance()->getItemByLevel(player().getM_level());
  return limitOfKind && limitsAtLevel && limitsAtLevel->*limitOfKind >= 1 &&
         limitsAtLevel->*limitOfKind < getFurnitureCount(kind);
}

/// Reserves a piece for the person, and returns the tile from which it is used.
std::optional<IntPoint> CFurnitureMng::getLocationForAI(int kind, int person) {
  FurnitureFunc* piece = reservedPiece(person, kind);
  if (!piece)
    piece = firstPiece(kind, [&](const FurnitureFunc& other) {
      return other.isFree() && (kind != furniture::nail || other.getLinkedFurniture());
    });
  if (!piece) return {};
  piece->reservedFor = person;
  return customersTile(*piece);
}

/// Whether a piece of that kind is free.
bool CFurnitureMng::getLocationFree(int kind) const { return firstPiece(kind, std::mem_fn(&FurnitureFunc::isFree)); }

FurnitureFunc* CFurnitureMng::reservedPiece(int person, int kind) const {
  return firstPiece(kind, [&](const FurnitureFunc& piece) { return piece.reservedFor == person; });
}

std::optional<IntPoint> CFurnitureMng::GetPosOccupiedFurniture(int person, int kind) const {
  const FurnitureFunc* piece = reservedPiece(person, kind);
  return piece ? clerksTile(*piece) : std::nullopt;
}

/// Cancels all reservations of the person.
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
      functional->workId = 0;
    }
}

/// Chooses a piece where the gold for finished work can be shown.
FurnitureFunc* CFurnitureMng::setCollectForFurniture(int kind, int workId) {
  FurnitureFunc* piece = firstPiece(kind, [](const FurnitureFunc& other) { return other.workId == 0; });
  if (piece) piece->workId = workId;
  return piece;
}

bool CFurnitureMng::clearCollectForFurniture(int kind, int workId) {
  FurnitureFunc* piece = firstPiece(kind, [&](const FurnitureFunc& other) { return other.workId == workId; });
  if (piece) piece->workId = 0;
  return piece;
}

int CFurnitureMng::GetFurnitureKindHaveWorkID(int workId) const {
  for (const auto& piece : pieces_)
    if (const FurnitureFunc* functional = asFunctional(piece); functional && functional->workId == workId)
      return functional->getKind();
  return Furniture::none;
}

void CFurnitureMng::setFurnituresAni(bool run) {
  for (const auto& piece : pieces_)
    if (piece->getKind() != furniture::door && piece->getKind() != furniture::tanning) piece->playAni(run);
}

/// Shows or hides the markers on the tiles that are kept free for clerks.
void CFurnitureMng::setVisibleOccupiedObject(bool shown) {
  constexpr int visibleOpacity = 255;
  for (const auto& piece : pieces_)
    if (piece->getKind() == furniture::clerkPlaceMarker && piece->getIso_Sprite())
      piece->getIso_Sprite()->setOpacity(shown ? visibleOpacity : 0);
}

const CFurnitureMng::FunctionalFurniture* CFurnitureMng::getInfoFurnitureFunc(IntPoint tile, int kind) const {
  const auto record = std::ranges::find_if(
      functionalList, [&](const FunctionalFurniture& other) { return other.tile == tile && other.kind == kind; });
  return record == functionalList.end() ? nullptr : &*record;
}
