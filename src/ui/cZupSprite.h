#pragma once

#include "engine/Sprite.h"

/// A sprite whose picture is given back when the last one that shows it goes.
class cZupSprite : public Sprite {
 public:
  using Sprite::Sprite;
  ~cZupSprite() override;
};
