#pragma once

#include <cstdint>

#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "src/app/NotBuilt.h"

/// What a finger on the map means.
class GameSceneTouch : public Ref {
 public:
  void updateFrame(float /*seconds*/) { notBuilt("GameSceneTouch::updateFrame"); }
  int getBpKey() const {
    notBuilt("GameSceneTouch::getBpKey");
    return 0;
  }
  void setCallOrder(bool /*pending*/) { notBuilt("GameSceneTouch::setCallOrder"); }
  void setOrder(int64_t /*time*/, int /*state*/, int /*value*/) { notBuilt("GameSceneTouch::setOrder"); }
  Point selectedPlace() const {
    notBuilt("GameSceneTouch::selectedPlace");
    return {};
  }
};
