#pragma once

#include "engine/Sprite.h"

/// A progress bar. It is full at 100, or at the value that animate() gets as `fullValue`.
class LoadingGauge : public Node {
 public:
  LoadingGauge();

  /// While animate() moves the bar, `value` is ignored: the bar only takes the next step of that movement at once.
  void setProgress(int value);
  /// Moves the bar within `seconds`. If `seconds` is 0, only sets `fullValue`, and the bar waits for setProgress().
  void animate(int from, int to, float seconds, int fullValue);
  /// After this call, a full bar is 100 again.
  void stopAnimation();
  int percent() const { return percent_; }

 private:
  void showNextValue();
  void showValue(int value);

  const Ptr<Sprite> bar_;
  Size fullBarSize_;
  int fullValue_ = 100;
  int percent_ = 0;
  int nextValue_ = 0;
  int finalValue_ = 0;
  bool isAnimated_ = false;
};
