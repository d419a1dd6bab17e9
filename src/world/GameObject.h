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
  /// The object's place among the furniture on its tile: 0 is the lowest, 2 the highest. Always 0 for people.
  virtual int stackSlot() const { return 0; }

  int getIso_Y() const { return getTilePos().y; }
  /// Returns the object's number in the drawing order. Objects with higher numbers are drawn later and cover the
  /// others. Upper rows are drawn before lower rows, and each row from right to left. On the same tile, wall
  /// decorations come first, then furniture, then people.
  int drawingOrder() const {
    constexpr int orderOfType[] = {2, 1, 0};
    constexpr int typeCount = 3, maxSlots = 4;  // slots are 0 to 2, so any number from 3 on would do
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
  /// Null if the sprite was created without an object, or if the object no longer exists.
  GameObject* getGameObject() const { return object_.get(); }

 private:
  const Weak<GameObject> object_;
};
