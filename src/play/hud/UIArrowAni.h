#pragma once

#include "src/ui/cZupSprite.h"

/// The arrow that shows a new player what to tap. It belongs to the screen that is in front when the arrow is placed,
/// and is hidden while another screen is in front.
class UIArrowAni : public cZupSprite {
 public:
  void onEnter() override;

  /// An arrow to the left or right of its target points at the target. The other two arrows stand above the position
  /// that they are given, and point up or down from there.
  enum Direction { leftOfTarget, rightOfTarget, pointingUp, pointingDown };

  /// Places the arrow at `target` and lets it move back and forth.
  void setMoveAni(Direction direction, Point target);

 private:
  void updateVisibility();

  int arrowScreenState_ = 0;  // the inFront::State of the screen to which the arrow belongs
};
