#pragma once

#include "engine/Sprite.h"

/// A progress bar. It is full at 100, or at the value that count() gets as `all`.
class LoadingGauge : public Node {
 public:
  LoadingGauge();

  /// Sets the progress. While count() is running, `done` is ignored, and the bar only moves one step further.
  void show(int done);
  /// Moves the bar from `from` to `to` within `seconds`. `all` is the value of a full bar. If `seconds` is 0, the bar
  /// doesn't move by itself, and show() sets the progress.
  void count(int from, int to, float seconds, int all);
  /// Ends the counting. After that, a full bar is 100 again.
  void reset();
  int percent() const { return percent_; }

 private:
  void step();
  void fill(int done);

  const Ptr<Sprite> bar_;
  Size full_;
  int all_ = 100;
  int percent_ = 0;
  int next_ = 0;
  int end_ = 0;
  bool isCounting_ = false;
};
