#pragma once

#include "src/ui/cZupSprite.h"

/// The arrow that shows a new player what to tap. It belongs to the screen that is in front when the arrow is placed,
/// and is hidden while another screen is in front.
class UIArrowAni : public cZupSprite {
 public:
  void onEnter() override;

  /// The direction in which the arrow points. An arrow that points to the left or right stands beside its target. The
  /// other two stand just above the position that they are given, so for an arrow that points up, this position has
  /// to be below the target.
  enum Direction { pointingRight, pointingLeft, pointingUp, pointingDown };

  /// Places the arrow at `target` and lets it move back and forth.
  void setMoveAni(Direction direction, Point target);

 private:
  void updateVisibility();

  int arrowScreenState_ = 0;  // the inFront::State of the screen to which the arrow belongs
};
