#pragma once

#include "engine/Sprite.h"

/// A progress bar. It is full at 100, or at the value that animate() gets as `fullValue`.
class LoadingGauge : public Node {
 public:
  LoadingGauge();

  /// Sets the progress. While animate() moves the bar, `value` is ignored, and the bar takes its next step at once.
  void setProgress(int value);
  /// Moves the bar from `from` to `to` within `seconds`. `fullValue` is the value of a full bar. If `seconds` is 0,
  /// the bar doesn't move by itself, and setProgress() sets the progress.
  void animate(int from, int to, float seconds, int fullValue);
  /// Stops the movement that animate() has started. After that, a full bar is 100 again.
  void reset();
  int percent() const { return percent_; }

 private:
  void showNextValue();
  void showValue(int value);

  const Ptr<Sprite> bar_;
  Size fullBarSize_;
  int fullValue_ = 100;
  int percent_ = 0;
  int nextValue_ = 0;
  int lastValue_ = 0;
  bool isAnimated_ = false;
};
