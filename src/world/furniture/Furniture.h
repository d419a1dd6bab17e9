#pragma once

#include <cstdint>

#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "src/app/IntPoint.h"
#include "src/app/NotBuilt.h"

/// A piece of furniture that stands in the shop.
class Furniture : public Ref {
 public:
  /// What a functional piece is up to.
  enum State { idle = 0, orderFinished = 2, returned = 3 };
  State state = idle;

  /// A furniture::Kind.
  int getKind() const {
    notBuilt("Furniture::getKind");
    return 0;
  }
  int getType() const {
    notBuilt("Furniture::getType");
    return 0;
  }
  bool isMainFurniture() const {
    notBuilt("Furniture::isMainFurniture");
    return false;
  }
  /// On the map's layer.
  Point place() const {
    notBuilt("Furniture::place");
    return {};
  }
  IntPoint tile() const {
    notBuilt("Furniture::tile");
    return {};
  }
  int getKeyForDB() const {
    notBuilt("Furniture::getKeyForDB");
    return 0;
  }

  void setTimeForDB(int64_t /*time*/) { notBuilt("Furniture::setTimeForDB"); }
  void setOrder(int /*state*/, int /*value*/) { notBuilt("Furniture::setOrder"); }
  void setTextureForWallBehindDoor(int /*door*/) { notBuilt("Furniture::setTextureForWallBehindDoor"); }
};
