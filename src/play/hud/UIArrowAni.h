#pragma once

#include "src/ui/cZupSprite.h"

/// The arrow that shows a new player what to tap. It is hidden while another screen is in front.
class UIArrowAni : public cZupSprite {
 public:
  void onEnter() override;

  /// Where the arrow stands. `left` and `right`: beside the target, and it points there. `up` and `down`: above the
  /// target, and it points up or down.
  enum Direction { left, right, up, down };

  void setMoveAni(Direction direction, Point target);

 private:
  void updateVisibility();

  int placedForState_ = 0;
};
