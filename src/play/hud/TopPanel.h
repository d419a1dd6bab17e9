#pragma once

#include "src/ui/cUIButton.h"

/// A panel that comes down from the upper edge of the screen and goes up again.
class TopPanel : public cUIButton {
 public:
  /// `visibleHeight` is how much of the panel's height can be seen when it has come down, in points.
  TopPanel(const std::string& picture, float visibleHeight);

  /// Shows the panel until goUp() is called.
  void comeDown();
  /// Shows the panel for `seconds`. When it has gone up again, calls `onGone`, but not if goUp() was called before.
  void comeDownFor(float seconds, const Callback<>& onGone);
  void goUp();
  /// Whether the panel is shown. True while it comes down, and false as soon as it begins to go up.
  bool isDown() const { return isVisible() && !isLeaving_; }

 private:
  /// Makes the panel visible, and returns the action that moves it down.
  Action* prepareDescent();
  Action* createAscent();

  const float visibleHeight_;
  bool isLeaving_ = false;
};
