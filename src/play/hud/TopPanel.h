#pragma once

#include "src/ui/cUIButton.h"

/// A panel that comes down from the upper edge of the screen and goes up again.
class TopPanel : public cUIButton {
 public:
  /// It shows so many points of itself.
  TopPanel(const std::string& picture, float depth);

  /// To stay.
  void comeDown();
  /// To go by itself after that time.
  void comeDownFor(float seconds, const Callback<>& whenGone);
  void goUp();
  /// Or on its way.
  bool isDown() const { return isVisible() && !isLeaving_; }

 private:
  Action* descend();
  Action* ascend();

  const float depth_;
  bool isLeaving_ = false;
};
