#pragma once

#include "engine/Sprite.h"

/// A sprite of the map that knows its tile and what it draws.
class ZupSpriteMap : public Sprite {
 public:
  explicit ZupSpriteMap(Ref* object) : object(object) {}

  const Weak<Ref> object;
  int tileX = 0;
  int tileY = 0;
};
