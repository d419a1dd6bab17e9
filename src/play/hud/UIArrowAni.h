#pragma once

#include "src/ui/cZupSprite.h"

/// The arrow that shows a new player what to tap. It is hidden while another screen is in front.
class UIArrowAni : public cZupSprite {
 public:
  void onEnter() override;

  /// Where the arrow points. With `left` and `right` it stands beside the target. With `down` it stands above the
  /// target. With `up` it stands there too, and points at something still higher.
  enum Direction { left, right, up, down };

  /// Places the arrow at `target` and lets it move back and forth.
  void setMoveAni(Direction direction, Point target);

 private:
  void updateVisibility();

  int placedForState_ = 0;  // the screen to which the arrow belongs: an inFront::State
};
