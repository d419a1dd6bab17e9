#pragma once

#include "src/ui/cZupSprite.h"

/// The arrow that shows a new player where to go.
class UIArrowAni : public cZupSprite {
 public:
  /// Where it stands; left and right of the place it points there, over it upwards or down at the place.
  enum Direction { left, right, up, down };

  void setMoveAni(Direction direction, Point at);
};
