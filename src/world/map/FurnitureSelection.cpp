#include "src/world/map/FurnitureSelection.h"

#include "src/data/PlayState.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"

namespace {

constexpr int solid = 255, inHand = 192;

CIsometricMap& map() { return *CIsometricMap::sharedMap(); }

bool isFurnishing() { return PlayState::current().gameState == PlayState::decorating; }

}  // namespace

void FurnitureSelection::setSelectFurniture(int objectId) {
  const bool isAnother = objectId != piece_;
  if (isAnother) putDown();
  const Furniture* piece = CFurnitureMng::sharedMng()->getFurniture(objectId);
  if (!piece) return putDown();
  piece_ = objectId;
  if (isAnother || !isFurnishing()) {
    firstTile_ = piece->tile();
    firstDirection_ = piece->getDirection();
  }
  setSelectedFurnitureOpacity(inHand);
}

Furniture* FurnitureSelection::tryFurniture(IntPoint tile, int type, int direction, int size, int kind) {
  putDown();
  Furniture* piece = map().setNewFurnitureByType(tile, type, direction, size, kind, true);
  if (!piece) return nullptr;
  setSelectFurniture(piece->getM_objectID());
  isNew_ = true;
  return piece;
}

void FurnitureSelection::tryFloor(IntPoint tile, int type) {
  if (!map().isRealShopTile(tile)) return;
  putDown();
  floor_ = {tile, type, map().getTileArrayElement(tile)};
  map().setNewTile(tile, type);
}

Furniture* FurnitureSelection::getSelectedFurniture() const {
  return CFurnitureMng::sharedMng()->getFurniture(piece_);
}

bool FurnitureSelection::isFurnitureMoved() const {
  const Furniture* piece = getSelectedFurniture();
  return piece && piece->tile() != firstTile_;
}

bool FurnitureSelection::isChangeMousePos(IntPoint tile) const {
  if (floor_) return tile != floor_->tile;
  const Furniture* piece = getSelectedFurniture();
  return piece && tile != piece->tile();
}

bool FurnitureSelection::setSelectedFurnitureDirection() {
  Furniture* piece = getSelectedFurniture();
  if (!piece) return false;
  const bool hasRoom = map().getIsCanChangeDirection(piece_);
  piece->setDirectionForDeco(piece->isTurned() ? 0 : 1);
  return hasRoom;
}

void FurnitureSelection::cancel() {
  Furniture* piece = getSelectedFurniture();
  if (piece && !isNew_) {
    piece->setDirectionForDeco(firstDirection_);
    piece->moveByTile(firstTile_);
  }
  putDown();
}

void FurnitureSelection::putDown() {
  if (floor_) map().setNewTile(floor_->tile, floor_->before);
  const int tried = isNew_ ? piece_ : Furniture::none;
  resetSelectedFurnitureComplete();
  map().removeFurnitureByObjectID(tried);
}

void FurnitureSelection::resetSelectedFurnitureComplete() {
  if (Furniture* piece = getSelectedFurniture()) piece->hideSignTile();
  setSelectedFurnitureOpacity(solid);
  *this = {};
}

/// Only while the shop is furnished.
void FurnitureSelection::setSelectedFurnitureOpacity(int opacity) {
  const Furniture* piece = getSelectedFurniture();
  if (!piece || !isFurnishing()) return;
  for (const Furniture* half : {piece, static_cast<const Furniture*>(piece->getLinkedFurniture())})
    if (half && half->getIso_Sprite()) half->getIso_Sprite()->setOpacity(opacity);
}
