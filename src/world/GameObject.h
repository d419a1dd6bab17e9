#pragma once

#include "engine/Sprite.h"
#include "src/app/IntPoint.h"
#include "src/world/grid/Grid.h"

/// Something that stands on the map: a person or a piece of furniture.
class GameObject : public Ref {
 public:
  enum Type { person = 0, furniture = 1, wallDecoration = 2 };

  virtual Type getObjectType() const = 0;
  virtual IntPoint getTilePos() const = 0;
  /// The object's picture on the map, or null if it has none.
  virtual Sprite* getIso_Sprite() const = 0;
  /// Up to three pieces of furniture can be on the same tile. 0 is the lowest of them, 2 the highest.
  virtual int stackSlot() const { return 0; }

  /// The row of the object's tile.
  int getIso_Y() const { return getTilePos().y; }
  /// The objects with smaller numbers are drawn first, so that the others cover them. Upper rows come before lower
  /// ones, and tiles on the right before those on the left. On the same tile, wall decorations come first, then
  /// furniture, then people.
  int drawingOrder() const {
    constexpr int orderOfType[] = {2, 1, 0};    // people last, wall decorations first
    constexpr int typeCount = 3, maxSlots = 4;  // a tile has only three slots, but room for more does no harm
    const IntPoint tile = getTilePos();
    return ((tile.y * grid::columns + grid::columns - 1 - tile.x) * typeCount + orderOfType[getObjectType()]) *
               maxSlots +
           stackSlot();
  }
};

/// A sprite on the map that knows which object it shows.
class GameIsoSprite : public Sprite {
 public:
  explicit GameIsoSprite(GameObject* object = nullptr) : object_(object) {}
  /// Null if the object no longer exists, or if there never was one.
  GameObject* getGameObject() const { return object_.get(); }

 private:
  const Weak<GameObject> object_;
};
