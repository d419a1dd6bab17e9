#pragma once

#include "engine/Sprite.h"

/// The rays that turn behind good news.
class CPopupEffectSprite : public Node {
 public:
  void CreateBgSprite();
  void removeEffect();

 private:
  Ptr<Sprite> effect_;
};
