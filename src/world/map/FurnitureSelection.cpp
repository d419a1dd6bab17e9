#include "src/world/map/FurnitureSelection.h"

#include <vector>

#include "src/data/PlayState.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureProperties.h"
#include "src/world/map/CIsometricMap.h"

namespace {

constexpr int normalOpacity = 255, heldOpacity = 192;

CIsometricMap& map() { return *CIsometricMap::sharedMap(); }

std::vector<Sprite*> spritesOf(const Furniture& piece) {
  std::vector<Sprite*> sprites;
  for (const Furniture* half : {&piece, static_cast<const Furniture*>(piece.getLinkedFurniture())})
    if (half && half->getIso_Sprite()) sprites.push_back(half->getIso_Sprite());
  return sprites;
}

/// Shows a sign under the piece that says whether the piece may stay there. If not, the piece also turns red, because
/// other furniture may hide the sign.
void showPlacementSign(Furniture& piece, bool mayStay) {
  constexpr Color plain{255, 255, 255}, red{255, 140, 130};
  piece.setVisibleSignTile(mayStay);
  for (Sprite* sprite : spritesOf(piece)) sprite->setColor(mayStay ? plain : red);
}

bool isFurnishing() { return PlayState::current().isFurnishingShop; }

}  // namespace

void FurnitureSelection::setSelectFurniture(int objectId) {
  const bool isOtherPiece = objectId != pieceId_;
  if (isOtherPiece) putDown();
  const Furniture* piece = CFurnitureMng::sharedMng()->getFurniture(objectId);
  if (!piece) return putDown();
  pieceId_ = objectId;
  // If the player picks up the held piece again, it keeps its original place, so that cancel() returns it there.
  // The player can only do so in the furnishing mode. Outside it, the present place always becomes the original one.
  if (isOtherPiece || !isFurnishing()) {
    originalTile_ = piece->tile();
    originalDirection_ = piece->getDirection();
  }
  setSelectedFurnitureOpacity(heldOpacity);
}

Furniture* FurnitureSelection::tryFurniture(IntPoint tile, int type, int direction, int size, int kind) {
  putDown();
  Furniture* piece = map().setNewFurnitureByType(tile, type, direction, size, kind, /*isTriedOut=*/true);
  if (!piece) return nullptr;
  setSelectFurniture(piece->getM_objectID());
  isNew_ = true;
  showPlacementSign(*piece, isFurnitureValidLocation());
  return piece;
}

void FurnitureSelection::tryFloor(IntPoint tile, int type) {
  if (!map().isRealShopTile(tile)) return;
  putDown();
  triedFloor_ = {tile, type, /*previousType=*/map().getTileArrayElement(tile)};
  map().setNewTile(tile, type);
}

Furniture* FurnitureSelection::getSelectedFurniture() const {
  return CFurnitureMng::sharedMng()->getFurniture(pieceId_);
}

int FurnitureSelection::triedType() const {
  if (triedFloor_) return triedFloor_->type;
  const Furniture* piece = getSelectedFurniture();
  return piece && isNew_ ? piece->getType() : 0;
}

bool FurnitureSelection::isFurnitureMoved() const {
  const Furniture* piece = getSelectedFurniture();
  return piece && piece->tile() != originalTile_;
}

std::optional<IntPoint> FurnitureSelection::tile() const {
  if (triedFloor_) return triedFloor_->tile;
  const Furniture* piece = getSelectedFurniture();
  return piece ? std::optional(piece->tile()) : std::nullopt;
}

bool FurnitureSelection::isFurnitureValidLocation() const {
  const Furniture* piece = getSelectedFurniture();
  if (!piece) return triedFloor_ && triedFloor_->previousType != triedFloor_->type;
  if (!isNew_ && piece->tile() == originalTile_ && piece->getDirection() == originalDirection_)
    return true;  // not moved
  const Furniture& main = piece->mainPiece();
  return !main.coversSameWallpaper(main.tile()) && map().isCanFurnitureSet(main, main.tile(), main.getDirection());
}

/// Both halves have to stay inside the shop.
bool FurnitureSelection::canCarryTo(const Furniture& piece, IntPoint target) const {
  const int kind = piece.getKind();
  const Furniture& main = piece.mainPiece();
  const IntPoint tile = grid::shiftedTile(main.tile(), piece.tile(), target);
  // Wallpaper and wall decorations turn when they are moved from one wall to the other.
  const int direction = FurnitureProperties::facesShop(kind) ? grid::isOnRightSide(target) : main.getDirection();
  return map().isCanMoveFurnitureAtTile(tile, kind) &&
         (main.getSize() < 2 || map().isCanMoveFurnitureAtTile(secondHalfTile(tile, direction), kind));
}

void FurnitureSelection::carryTo(IntPoint tile) {
  if (!isChangeMousePos(tile)) return;
  if (triedFloor_) return tryFloor(tile, triedFloor_->type);
  Furniture* piece = getSelectedFurniture();
  if (!piece || !canCarryTo(*piece, tile)) return;
  piece->moveByTile(tile);
  showPlacementSign(*piece, isFurnitureValidLocation());
}

bool FurnitureSelection::setSelectedFurnitureDirection() {
  Furniture* piece = getSelectedFurniture();
  if (!piece || !FurnitureProperties::isRotatable(piece->getKind())) return false;
  piece->setDirectionForDeco(piece->isTurned() ? 0 : 1);
  const bool hasRoom = isFurnitureValidLocation();
  showPlacementSign(*piece, hasRoom);
  return hasRoom;
}

void FurnitureSelection::returnToOriginalTile() {
  Furniture* piece = getSelectedFurniture();
  if (!piece || isNew_) return;
  piece->setDirectionForDeco(originalDirection_);
  piece->moveByTile(originalTile_);
}

void FurnitureSelection::runWithoutHeldPiece(const std::function<void()>& action) {
  const auto heldTile = tile();
  const int type = triedType();  // 0 if nothing new is held
  Furniture* piece = getSelectedFurniture();
  const bool nothingToHide = !heldTile || (type == 0 && isFurnitureValidLocation());
  if (nothingToHide) return action();
  if (!piece) {  // the player is holding a floor
    putDown();
    action();
    return tryFloor(*heldTile, type);
  }
  const int direction = piece->getDirection(), size = piece->getSize(), kind = piece->getKind();
  if (isNew_) {
    putDown();
    action();
    tryFurniture(*heldTile, type, direction, size, kind);
  } else {
    returnToOriginalTile();
    action();
    piece->setDirectionForDeco(direction);
    piece->moveByTile(*heldTile);
  }
}

void FurnitureSelection::cancel() {
  returnToOriginalTile();
  putDown();
}

void FurnitureSelection::putDown() {
  if (!isFurnitureValidLocation()) returnToOriginalTile();
  if (triedFloor_) map().setNewTile(triedFloor_->tile, triedFloor_->previousType);
  const int newPiece = isNew_ ? pieceId_ : Furniture::none;
  resetSelectedFurnitureComplete();
  map().removeFurnitureByObjectID(newPiece);
}

void FurnitureSelection::resetSelectedFurnitureComplete() {
  if (Furniture* piece = getSelectedFurniture()) {
    showPlacementSign(*piece, true);  // the piece may have been red
    piece->hideSignTile();
  }
  setSelectedFurnitureOpacity(normalOpacity);
  *this = {};
  map().addMissingClerkMarkers();
}

void FurnitureSelection::setSelectedFurnitureOpacity(int opacity) {
  const Furniture* piece = getSelectedFurniture();
  if (!piece || !isFurnishing()) return;
  for (Sprite* sprite : spritesOf(*piece)) sprite->setOpacity(opacity);
}
