#pragma once

#include "engine/Sprite.h"

/// The animated rays behind a pop-up with good news.
class CPopupEffectSprite : public Node {
 public:
  /// Adds the rays behind the middle of a pop-up.
  static void addRaysBehind(Node& popup);
  void CreateBgSprite();
  void removeEffect();

 private:
  Ptr<Sprite> effect_;
};
