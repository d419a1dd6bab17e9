#include <algorithm>
#include <utility>

#include "engine/Pixels.h"
#include "src/app/ZupUtility.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/Furniture.h"
#include "src/world/furniture/FurnitureProperties.h"
#include "src/world/grid/MapTiles.h"

namespace {

constexpr int opaque = 255, transparent = 0;

std::vector<Furniture*> piecesOn(IntPoint tile) { return CFurnitureMng::sharedMng()->piecesOn(tile); }

void setOpacityOfLowestWall(IntPoint tile, int opacity) {
  const auto pieces = piecesOn(tile);
  if (!pieces.empty() && pieces.front()->isWall() && pieces.front()->getIso_Sprite())
    pieces.front()->getIso_Sprite()->setOpacity(opacity);
}

/// The door in front of the wall on that tile, or null if there is none.
const Furniture* doorInFrontOf(IntPoint wallTile) {
  const auto pieces = piecesOn(grid::neighbour(wallTile, grid::downRight));
  const auto door = std::ranges::find(pieces, furniture::door, &Furniture::getKind);
  return door == pieces.end() ? nullptr : *door;
}

/// Cuts or closes the hole in the wall behind a door's tile.
void updateWallsBehind(IntPoint doorTile) {
  for (Furniture* piece : piecesOn(grid::neighbour(doorTile, grid::upLeft))) piece->setTextureForWallBehindDoor();
}

/// Makes the wall transparent where the door covers it. The door's tile is in front of the wall's tile, half a tile
/// further to the right.
void cutDoorHole(Pixels& wall, const Pixels& door) {
  constexpr int shiftRight = 44, shiftDown = 23;  // from the wall's lower left corner to the door's, in pixels
  constexpr int alpha = 3;                        // index of the opacity among a pixel's bytes
  constexpr int bytesPerPixel = 4;
  const int doorTop = wall.height - door.height + shiftDown;
  for (int y = 0; y < door.height; ++y)
    for (int x = 0; x < door.width && shiftRight + x < wall.width; ++x)
      if (doorTop + y >= 0 && doorTop + y < wall.height && door.at(x, y)[alpha] != 0)
        std::fill_n(wall.at(shiftRight + x, doorTop + y), bytesPerPixel, uint8_t{0});
}

}  // namespace

/// This part goes to `target`, and the others keep their distance from it.
void Furniture::moveByTile(IntPoint target) {
  // The pictures of walls and wall decorations are drawn for the left wall. At the right wall, they are turned (1).
  if (FurnitureProperties::facesShop(kind_)) setDirectionForDeco(grid::isOnRightSide(target));
  const IntPoint oldTile = tile_;
  // This half, the other half, and the marker that keeps the clerk's tile free
  const auto parts = {this, getLinkedFurniture(), getOccupiedFurniture()};
  for (Furniture* part : parts)
    if (part) part->removeFromTile();  // all of them first, because one part may need the tile of another
  for (Furniture* part : parts)
    if (part) part->putOnTile(grid::shiftedTile(part->tile_, oldTile, target));
}

void Furniture::setDirectionForDeco(int direction) {
  Furniture* otherHalf = getLinkedFurniture();
  if (otherHalf && !isMainFurniture()) return otherHalf->setDirectionForDeco(direction);
  for (Furniture* part : {this, otherHalf}) {
    if (!part) continue;
    part->direction_ = direction;
    if (part->sprite_) part->sprite_->setFlipX(isTurned());
  }
  if (otherHalf) otherHalf->putOnTile(secondHalfTile(tile_, direction));
  Furniture* marker = getOccupiedFurniture();
  const auto clerksTile = getOccupiedTilePointByDirection();
  if (marker && clerksTile) marker->putOnTile(*clerksTile);
}

bool Furniture::putOnTile(IntPoint tile) {
  removeFromTile();
  tile_ = tile;
  if (sprite_) sprite_->setPosition(picturePosition());
  if (sign_) sign_->setPosition(picturePosition());
  // The old wall isn't removed, only hidden, because the player may just be trying out the new one.
  if (isWall()) setOpacityOfLowestWall(tile, transparent);
  const auto piecesBelow = std::ranges::count_if(piecesOn(tile), [this](const Furniture* other) {
    return FurnitureProperties::layerOf(other->getKind()) <= FurnitureProperties::layerOf(kind_);
  });
  const bool hasRoom = MapTiles::shown().furniture.insert(tile, static_cast<int>(piecesBelow), objectId_);
  setTextureForWallBehindDoor();
  if (kind_ == furniture::door) updateWallsBehind(tile);
  return hasRoom;
}

void Furniture::removeFromTile() {
  MapTiles::shown().furniture.remove(tile_, objectId_);
  if (isWall()) setOpacityOfLowestWall(tile_, opaque);
  if (kind_ == furniture::door) updateWallsBehind(tile_);
}

void Furniture::setTextureForWallBehindDoor() {
  if (!isWall() || !sprite_) return;
  if (wallWithoutHole_) sprite_->setFrame(std::exchange(wallWithoutHole_, {}));
  const Furniture* door = doorInFrontOf(tile_);
  if (!door) return;
  const std::string name = pictureName_ + " behind " + door->pictureName_;
  Ptr<Texture> wallWithHole = textures::find(name);
  if (!wallWithHole) {
    const auto pixelsOf = [](const Furniture& piece) {
      return Pixels::fromFile(ZupUtility::getResourceFilePath("/Furniture", piece.pictureName_ + ".png"));
    };
    auto wallPixels = pixelsOf(*this);
    const auto doorPixels = pixelsOf(*door);
    if (!wallPixels || !doorPixels) return;
    cutDoorHole(*wallPixels, *doorPixels);
    wallWithHole = textures::add(name, std::move(*wallPixels));
  }
  wallWithoutHole_ = sprite_->frame();
  sprite_->setTexture(wallWithHole);
}
