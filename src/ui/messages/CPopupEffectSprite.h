#pragma once

#include "engine/Sprite.h"

/// The rays that turn behind good news.
class CPopupEffectSprite : public Node {
 public:
  /// About the middle of a popup that is about to open.
  static void shineBehind(Node& popup);
  void CreateBgSprite();
  void removeEffect();

 private:
  Ptr<Sprite> effect_;
};
