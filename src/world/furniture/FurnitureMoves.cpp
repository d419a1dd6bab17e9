#include <algorithm>
#include <utility>

#include "engine/Pixels.h"
#include "src/app/ZupUtility.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/Furniture.h"
#include "src/world/furniture/FurnitureRow.h"
#include "src/world/grid/Ground.h"

namespace {

constexpr int opaque = 255, unseen = 0;

std::vector<Furniture*> piecesOn(IntPoint tile) { return CFurnitureMng::sharedMng()->piecesOn(tile); }

void setOpacityOfLowestWall(IntPoint tile, int opacity) {
  const auto pieces = piecesOn(tile);
  if (!pieces.empty() && pieces.front()->isWall() && pieces.front()->getIso_Sprite())
    pieces.front()->getIso_Sprite()->setOpacity(opacity);
}

/// The door in front of the wall on that tile, or null if there is none.
const Furniture* doorBefore(IntPoint wall) {
  const auto pieces = piecesOn(grid::neighbour(wall, grid::downRight));
  const auto door = std::ranges::find(pieces, furniture::door, &Furniture::getKind);
  return door == pieces.end() ? nullptr : *door;
}

void fitWallsBehind(IntPoint door) {
  for (Furniture* piece : piecesOn(grid::neighbour(door, grid::upLeft))) piece->setTextureForWallBehindDoor();
}

/// Makes the wall transparent where the door covers it. The door stands on the tile in front of the wall, which is
/// half a tile further to the right.
void cutDoor(Pixels& wall, const Pixels& door) {
  constexpr int left = 44, lower = 23;
  const int top = wall.height - door.height + lower;
  for (int y = 0; y < door.height; ++y)
    for (int x = 0; x < door.width && left + x < wall.width; ++x)
      if (top + y >= 0 && top + y < wall.height && door.at(x, y)[3] != 0)
        std::fill_n(wall.at(left + x, top + y), 4, uint8_t{0});
}

}  // namespace

void Furniture::moveByTile(IntPoint target) {
  if (FurnitureRow::facesShop(kind_)) setDirectionForDeco(grid::isRightWall(target));
  const IntPoint from = tile_;
  const auto parts = {this, getLinkedFurniture(), getOccupiedFurniture()};
  for (Furniture* part : parts)
    if (part) part->removeFromTile();  // all of them first, because one part may need the tile of another
  for (Furniture* part : parts)
    if (part) part->put(grid::carried(part->tile_, from, target));
}

void Furniture::setDirectionForDeco(int direction) {
  Furniture* half = getLinkedFurniture();
  if (half && !isMainFurniture()) return half->setDirectionForDeco(direction);
  for (Furniture* part : {this, half}) {
    if (!part) continue;
    part->direction_ = direction;
    if (part->sprite_) part->sprite_->setFlipX(isTurned());
  }
  if (half) half->put(secondTile(tile_, direction));
  Furniture* marker = getOccupiedFurniture();
  const auto beside = getOccupiedTilePointByDirection();
  if (marker && beside) marker->put(*beside);
}

bool Furniture::put(IntPoint tile) {
  removeFromTile();
  tile_ = tile;
  if (sprite_) sprite_->setPosition(place());
  if (sign_) sign_->setPosition(place());
  if (isWall()) setOpacityOfLowestWall(tile, unseen);
  const auto beneath = std::ranges::count_if(piecesOn(tile), [this](const Furniture* other) {
    return FurnitureRow::layerOf(other->getKind()) <= FurnitureRow::layerOf(kind_);
  });
  const bool hasRoom = Ground::shown().furniture.insert(tile, static_cast<int>(beneath), objectId_);
  setTextureForWallBehindDoor();
  if (kind_ == furniture::door) fitWallsBehind(tile);
  return hasRoom;
}

void Furniture::removeFromTile() {
  Ground::shown().furniture.remove(tile_, objectId_);
  if (isWall()) setOpacityOfLowestWall(tile_, opaque);
  if (kind_ == furniture::door) fitWallsBehind(tile_);
}

void Furniture::setTextureForWallBehindDoor() {
  if (!isWall() || !sprite_) return;
  if (wholeWall_) sprite_->setFrame(std::exchange(wholeWall_, {}));
  const Furniture* door = doorBefore(tile_);
  if (!door) return;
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
  wholeWall_ = sprite_->frame();
  sprite_->setTexture(cut);
}
