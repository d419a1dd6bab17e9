#pragma once

#include "engine/Sprite.h"

/// The animated rays behind a pop-up with good news.
class CPopupEffectSprite : public Node {
 public:
  static void addRaysBehind(Node& popup);
  /// Creates the rays in the middle of the window.
  void CreateBgSprite();
  void removeEffect();

 private:
  Ptr<Sprite> rays_;
};
