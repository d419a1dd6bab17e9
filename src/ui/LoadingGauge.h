#pragma once

#include "engine/Sprite.h"

/// A progress bar. It is full at 100, or at the value that animate() gets as `fullValue`.
class LoadingGauge : public Node {
 public:
  LoadingGauge();

  /// Sets the progress. But while animate() moves the bar, `value` is ignored, because animate() has already decided
  /// what the bar shows. The bar then only takes the next step of that movement at once.
  void setProgress(int value);
  /// Moves the bar from the value `from` to the value `to` within `seconds`. `fullValue` is the value of a full bar.
  /// If `seconds` is 0, only `fullValue` is set, and the bar waits for setProgress().
  void animate(int from, int to, float seconds, int fullValue);
  /// Stops the movement that animate() has started. After that, a full bar is 100 again.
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
