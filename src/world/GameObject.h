#pragma once

#include "engine/Sprite.h"
#include "src/app/IntPoint.h"
#include "src/world/grid/Grid.h"

/// Whatever stands on the map: a person or a piece of furniture.
class GameObject : public Ref {
 public:
  enum Type { person = 0, furniture = 1, wallDecoration = 2 };

  virtual Type getObjectType() const = 0;
  virtual IntPoint getTilePos() const = 0;
  /// Its picture on the map; null while it has none.
  virtual Sprite* getIso_Sprite() const = 0;
  /// Of several things on a tile, which lies beneath: 0 to 3.
  virtual int stackSlot() const { return 0; }

  int getIso_Y() const { return getTilePos().y; }
  /// Who has less is drawn first: whoever stands further up, on a row whoever stands further right, and on a tile
  /// what hangs on the wall, then furniture, then people.
  int depth() const {
    constexpr int rank[] = {2, 1, 0};
    const IntPoint tile = getTilePos();
    return ((tile.y * grid::columns + grid::columns - 1 - tile.x) * 3 + rank[getObjectType()]) * 4 + stackSlot();
  }
};

/// A picture on the map that knows what it shows.
class GameIsoSprite : public Sprite {
 public:
  explicit GameIsoSprite(GameObject* object = nullptr) : object_(object) {}
  /// Null once it is gone.
  GameObject* getGameObject() const { return object_.get(); }

 private:
  const Weak<GameObject> object_;
};
