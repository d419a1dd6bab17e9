#include "src/world/furniture/Furniture.h"

#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureProperties.h"
#include "src/world/grid/MapTiles.h"

namespace {

Furniture* pieceWith(int objectId) { return CFurnitureMng::sharedMng()->getFurniture(objectId); }

}  // namespace

Furniture::Furniture(int objectId, const FurniturePlan& plan)
    : objectId_(objectId),
      pictureName_(plan.pictureName),
      kind_(plan.kind),
      type_(plan.type),
      size_(plan.size),
      tile_(plan.tile),
      direction_(plan.direction) {}

Furniture::~Furniture() {
  if (sprite_) sprite_->removeFromParent();
  removeSign();
}

bool Furniture::isWall() const { return FurnitureProperties::isWall(kind_); }

bool Furniture::coversSameWallpaper(IntPoint tile) const {
  const Furniture* lowest = CFurnitureMng::sharedMng()->getFurnitureByTileXY(tile.x, tile.y);
  return isWall() && lowest && lowest != this && lowest->getType() == type_;
}

Point Furniture::picturePosition() const {
  // The lower edge of the picture is at the lowest corner of the tile.
  return grid::positionOnMap(tile_) - Point{0, grid::tileSize.height / 2};
}

void Furniture::furnitureBind2(Furniture& second) {
  secondPieceId_ = second.objectId_;
  second.mainPieceId_ = objectId_;
}

const Furniture& Furniture::mainPiece() const {
  const Furniture* main = isMainFurniture() ? nullptr : getLinkedFurniture();
  return main ? *main : *this;
}

Furniture* Furniture::getLinkedFurniture() const {
  return pieceWith(isMainFurniture() ? secondPieceId_ : mainPieceId_);
}

Furniture* Furniture::getOccupiedFurniture() const { return pieceWith(mainPiece().markerId_); }

std::optional<IntPoint> Furniture::getOccupiedTilePointByDirection() const {
  const Furniture& main = mainPiece();
  return FurnitureProperties::of(kind_).clerkTile(main.tile_, main.direction_);
}

int Furniture::stackSlot() const { return std::max(0, MapTiles::shown().furniture.slotOf(tile_, objectId_)); }
