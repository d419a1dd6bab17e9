#pragma once

#include "src/ui/cZupSprite.h"

/// The arrow that shows a new player where to go, as long as what it was placed for is in front.
class UIArrowAni : public cZupSprite {
 public:
  void onEnter() override;

  /// Where it stands; left and right of the place it points there, over it upwards or down at the place.
  enum Direction { left, right, up, down };

  void setMoveAni(Direction direction, Point at);

 private:
  void follow();

  int placedFor_ = 0;
};
