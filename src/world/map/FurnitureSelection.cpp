#include "src/world/map/FurnitureSelection.h"

#include "src/data/PlayState.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"

namespace {

constexpr int solid = 255, inHand = 192;

CIsometricMap& map() { return *CIsometricMap::sharedMap(); }

bool isFurnishing() { return PlayState::current().gameState == PlayState::decorating; }

void setOpacity(const Furniture& piece, int opacity) {
  if (Sprite* picture = piece.getIso_Sprite()) picture->setOpacity(opacity);
}

void lay(IntPoint tile, int floor) {
  Ground::shown().types.set(tile, floor);
  map().reloadShopTiles();
}

}  // namespace

void FurnitureSelection::setSelectFurniture(int objectId) {
  const bool isAnother = objectId != piece_;
  if (isAnother) setSelectedFurnitureOpacity(solid);
  piece_ = objectId;
  const Furniture* piece = getSelectedFurniture();
  if (!piece) return resetSelectedFurnitureComplete();
  if (isAnother) isNew_ = false;
  if (isAnother || !isFurnishing()) {
    firstTile_ = piece->tile();
    firstDirection_ = piece->getDirection();
  }
  setSelectedFurnitureOpacity(inHand);
}

Furniture* FurnitureSelection::tryFurniture(IntPoint tile, int type, int direction, int size, int kind) {
  Furniture* piece = map().setNewFurnitureByType(tile, type, direction, size, kind, true);
  if (!piece) return nullptr;
  setSelectFurniture(piece->getM_objectID());
  isNew_ = true;
  return piece;
}

void FurnitureSelection::tryFloor(IntPoint tile, int type) {
  if (!map().isRealShopTile(tile)) return;
  if (floor_) lay(floor_->tile, floor_->before);
  floor_ = {tile, type, map().getTileArrayElement(tile)};
  lay(tile, type);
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

void FurnitureSelection::setSelectedFurnitureOpacity(int opacity) {
  const Furniture* piece = getSelectedFurniture();
  if (!piece || !isFurnishing()) return;
  setOpacity(*piece, opacity);
  if (const Furniture* half = piece->getLinkedFurniture()) setOpacity(*half, opacity);
}

void FurnitureSelection::setSelectedFurnitureDirection() {
  if (Furniture* piece = getSelectedFurniture()) piece->setDirectionForDeco(piece->isTurned() ? 0 : 1);
}

void FurnitureSelection::alignSelectedFurnitureIndex() {
  const Furniture* piece = getSelectedFurniture();
  if (!piece) return;
  map().alignFurnitureIndex(piece->tile());
  if (const Furniture* half = piece->getLinkedFurniture()) map().alignFurnitureIndex(half->tile());
}

void FurnitureSelection::cancel() {
  if (floor_) lay(floor_->tile, floor_->before);
  if (isNew_) map().removeFurnitureByObjectID(piece_);
  else if (Furniture* piece = getSelectedFurniture()) putBack(*piece);
  resetSelectedFurnitureComplete();
}

void FurnitureSelection::putBack(Furniture& piece) {
  piece.setDirectionForDeco(firstDirection_);
  piece.rotateByDirectionValue();
  piece.moveByTile(firstTile_);
  piece.hideSignTile();
  alignSelectedFurnitureIndex();
  setSelectedFurnitureOpacity(solid);
}
