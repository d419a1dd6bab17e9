#pragma once

#include "src/ui/cZupSprite.h"

/// The arrow that shows a new player what to tap. It is hidden while another screen is in front.
class UIArrowAni : public cZupSprite {
 public:
  void onEnter() override;

  /// Where the arrow stands. `left` and `right`: beside the place, and it points there. `up` and `down`: above the
  /// place, and it points up or down.
  enum Direction { left, right, up, down };

  void setMoveAni(Direction direction, Point at);

 private:
  void updateVisibility();

  int placedForState_ = 0;
};
