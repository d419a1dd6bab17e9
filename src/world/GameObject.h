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
  /// The position among the objects on the same tile: 0 is the lowest, 2 the highest.
  virtual int stackSlot() const { return 0; }

  /// The row of the object's tile.
  int getIso_Y() const { return getTilePos().y; }
  /// The drawing order: objects with a smaller depth are drawn first, so that others cover them. Upper rows come
  /// before lower ones, and tiles on the right before those on the left. On the same tile, wall decorations come
  /// first, then furniture, then people.
  int depth() const {
    constexpr int rank[] = {2, 1, 0};
    const IntPoint tile = getTilePos();
    return ((tile.y * grid::columns + grid::columns - 1 - tile.x) * 3 + rank[getObjectType()]) * 4 + stackSlot();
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
