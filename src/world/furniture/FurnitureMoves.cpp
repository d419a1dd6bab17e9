#include "engine/Pixels.h"
#include "src/app/ZupUtility.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/Furniture.h"
#include "src/world/furniture/FurnitureRow.h"
#include "src/world/grid/Ground.h"

namespace {

Furniture* lowestOn(IntPoint tile) {
  return CFurnitureMng::sharedMng()->getFurniture(Ground::shown().furniture.at(tile));
}

/// The wall that a door on that tile stands in.
Furniture* wallBehind(IntPoint door) {
  Furniture* wall = lowestOn(grid::neighbour(door, grid::upLeft));
  return wall && wall->getKind() == furniture::wall ? wall : nullptr;
}

/// Nothing where a door covers the wall: the door stands half a tile further right, on the tile before it.
void cutDoor(Pixels& wall, const Pixels& door) {
  constexpr int left = 44, lower = 23;
  const int top = wall.height - door.height + lower;
  for (int y = 0; y < door.height; ++y)
    for (int x = 0; x < door.width && left + x < wall.width; ++x)
      if (top + y >= 0 && top + y < wall.height && door.at(x, y)[3] != 0)
        std::fill_n(wall.at(left + x, top + y), 4, uint8_t{0});
}

}  // namespace

void Furniture::moveByTile(IntPoint target, bool moveLinked) {
  Furniture* half = getLinkedFurniture();
  if (half && moveLinked) half->moveByTile(grid::carried(half->tile_, tile_, target), false);
  setVisibilityAroundWallByMove(target);
  setTextureWallByMove(target);
  rotateWallDecoByMove(target);
  FurnitureStacks& stacks = Ground::shown().furniture;
  stacks.remove(tile_, objectId_);
  stacks.push(target, objectId_);
  tile_ = target;
  if (sprite_) sprite_->setPosition(place());
  if (sign_) sign_->setPosition(place());
}

void Furniture::setDirectionForDeco(int direction) {
  direction_ = direction;
  if (Furniture* half = getLinkedFurniture()) half->direction_ = direction;
}

void Furniture::rotateByDirectionValue() {
  if (!isMainFurniture()) {
    if (Furniture* main = getLinkedFurniture()) main->rotateByDirectionValue();
    return;
  }
  if (sprite_) sprite_->setFlipX(isTurned());
  Furniture* half = getLinkedFurniture();
  if (!half) return;
  if (half->sprite_) half->sprite_->setFlipX(isTurned());
  half->moveByTile(secondTile(tile_, direction_), false);
}

void Furniture::rotateWallDecoByMove(IntPoint target) {
  if (kind_ != furniture::wall && kind_ != furniture::wallDecoration) return;
  direction_ = grid::isRightWall(target) ? 1 : 0;
  rotateByDirectionValue();
}

void Furniture::setVisibilityAroundWallByMove(IntPoint target) {
  if (kind_ != furniture::wall) return;
  constexpr int full = 255;
  const auto show = [this](IntPoint tile, int opacity) {
    const Furniture* wall = lowestOn(tile);
    if (wall && wall != this && wall->kind_ == furniture::wall && wall->sprite_) wall->sprite_->setOpacity(opacity);
  };
  show(tile_, full);
  if (target.x > 0 && target.y > 0) show(target, 0);
}

void Furniture::setTextureWallByMove(IntPoint target) {
  if (kind_ != furniture::door) return;
  // Where another door stands the wall is that one's.
  const auto ownWall = [this](IntPoint tile) {
    const Furniture* there = lowestOn(tile);
    return there && there != this && there->kind_ == furniture::door ? nullptr : wallBehind(tile);
  };
  if (Furniture* wall = ownWall(tile_)) wall->restoreTextureForOriginalWall();
  if (Furniture* wall = ownWall(target)) wall->setTextureForWallBehindDoor(objectId_);
}

void Furniture::setTextureForWallBehindDoor(int doorId) {
  const Furniture* door = CFurnitureMng::sharedMng()->getFurniture(doorId);
  if (kind_ != furniture::wall || !sprite_ || !door) return;
  const std::string name = image_ + " behind " + door->image_;
  Ptr<Texture> cut = textures::find(name);
  if (!cut) {
    const auto pixelsOf = [](const Furniture& piece) {
      return Pixels::fromFile(ZupUtility::getResourceFilePath("/Furniture", piece.image_ + ".png"));
    };
    auto wall = pixelsOf(*this);
    const auto doorway = pixelsOf(*door);
    if (!wall || !doorway) return;
    cutDoor(*wall, *doorway);
    cut = textures::add(name, std::move(*wall));
  }
  if (!wholeWall_) wholeWall_ = sprite_->frame();
  sprite_->setTexture(cut);
}

void Furniture::restoreTextureForOriginalWall() {
  if (wholeWall_ && sprite_) sprite_->setFrame(std::exchange(wholeWall_, {}));
}
