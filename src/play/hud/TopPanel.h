#pragma once

#include "src/ui/cUIButton.h"

/// A panel that comes down from the upper edge of the screen and goes up again.
class TopPanel : public cUIButton {
 public:
  /// `depth` is how far the panel comes down into the screen, in points.
  TopPanel(const std::string& picture, float depth);

  /// The panel stays until goUp() is called.
  void comeDown();
  /// The panel goes up again by itself after `seconds`. Then `onGone` is called.
  void comeDownFor(float seconds, const Callback<>& onGone);
  void goUp();
  /// Also true while the panel is still coming down.
  bool isDown() const { return isVisible() && !isLeaving_; }

 private:
  Action* createDescent();
  Action* createAscent();

  const float depth_;
  bool isLeaving_ = false;
};
