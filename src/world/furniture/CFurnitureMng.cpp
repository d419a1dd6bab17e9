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
  const Furniture* half = piece.getLinkedFurniture();
  if (piece.getKind() == furniture::nail && half) return half->tile();  // the clerk sits at the main piece
  if (piece.getKind() == furniture::tanning) return piece.getOccupiedTilePointByDirection();
  return piece.tile();
}

std::optional<IntPoint> clerksTile(const FurnitureFunc& piece) {
  return piece.getKind() == furniture::nail ? piece.tile() : piece.getOccupiedTilePointByDirection();
}

std::vector<Furniture*> CFurnitureMng::piecesOn(IntPoint tile) const {
  std::vector<Furniture*> pieces;
  for (int slot = 0; slot < FurnitureStacks::slots; ++slot)
    if (Furniture* piece = getFurnitureByTileXY(tile.x, tile.y, slot)) pieces.push_back(piece);
  return pieces;
}

template <class Condition>
FurnitureFunc* CFurnitureMng::firstPiece(int kind, Condition condition) const {
  for (const auto& piece : pieces_) {
    if (piece->getKind() != kind || !piece->isMainFurniture()) continue;
    FurnitureFunc* used = asFunctional(piece);
    if (used && condition(*used)) return used;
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
  const auto cap = FurnitureRow::of(kind).levelCap;
  const LevelCapData* level = LevelCapManager::getInstance()->getItemByLevel(player().getM_level());
  return cap && level && level->*cap >= 1 && level->*cap < getFurnitureCount(kind);
}

std::optional<IntPoint> CFurnitureMng::getLocationForAI(int kind, int person) {
  FurnitureFunc* piece = reservedPiece(person, kind);
  if (!piece)
    piece = firstPiece(kind, [&](const FurnitureFunc& other) {
      return other.isFree() && (kind != furniture::nail || other.getLinkedFurniture());
    });
  if (!piece) return {};
  piece->user = person;
  return customersTile(*piece);
}

bool CFurnitureMng::getLocationFree(int kind) const { return firstPiece(kind, std::mem_fn(&FurnitureFunc::isFree)); }

FurnitureFunc* CFurnitureMng::reservedPiece(int person, int kind) const {
  return firstPiece(kind, [&](const FurnitureFunc& piece) { return piece.user == person; });
}

std::optional<IntPoint> CFurnitureMng::GetPosOccupiedFurniture(int person, int kind) const {
  const FurnitureFunc* piece = reservedPiece(person, kind);
  return piece ? clerksTile(*piece) : std::nullopt;
}

void CFurnitureMng::setUnusedForAI(int person) {
  for (const auto& piece : pieces_)
    if (FurnitureFunc* used = asFunctional(piece); used && used->user == person) used->user = Furniture::none;
}

void CFurnitureMng::setUnusedForAI_One(int kind, int person) {
  if (FurnitureFunc* piece = reservedPiece(person, kind)) piece->user = Furniture::none;
}

void CFurnitureMng::resetAllUsingValueForAllFurniture() {
  for (const auto& piece : pieces_)
    if (FurnitureFunc* used = asFunctional(piece)) {
      used->user = Furniture::none;
      used->workId = 0;
    }
}

FurnitureFunc* CFurnitureMng::setCollectForFurniture(int kind, int work) {
  FurnitureFunc* piece = firstPiece(kind, [](const FurnitureFunc& other) { return other.workId == 0; });
  if (piece) piece->workId = work;
  return piece;
}

bool CFurnitureMng::clearCollectForFurniture(int kind, int work) {
  FurnitureFunc* piece = firstPiece(kind, [&](const FurnitureFunc& other) { return other.workId == work; });
  if (piece) piece->workId = 0;
  return piece;
}

int CFurnitureMng::GetFurnitureKindHaveWorkID(int work) const {
  for (const auto& piece : pieces_)
    if (const FurnitureFunc* used = asFunctional(piece); used && used->workId == work) return used->getKind();
  return Furniture::none;
}

void CFurnitureMng::setFurnituresAni(bool run) {
  for (const auto& piece : pieces_)
    if (piece->getKind() != furniture::door && piece->getKind() != furniture::tanning) piece->playAni(run);
}

void CFurnitureMng::setVisibleOccupiedObject(bool shown) {
  constexpr int full = 255;
  for (const auto& piece : pieces_)
    if (piece->getKind() == furniture::marker && piece->getIso_Sprite())
      piece->getIso_Sprite()->setOpacity(shown ? full : 0);
}

const CFurnitureMng::FunctionalFurniture* CFurnitureMng::getInfoFurnitureFunc(IntPoint tile, int kind) const {
  const auto record = std::ranges::find_if(
      functionalList, [&](const FunctionalFurniture& other) { return other.tile == tile && other.kind == kind; });
  return record == functionalList.end() ? nullptr : &*record;
}
