#pragma once

#include <string>

#include "engine/Sprite.h"

/// A bar that grows over its ground until all is done: a hundred per cent, or what a count has as its end.
class LoadingGauge : public Node {
 public:
  /// The pictures' names.
  LoadingGauge(const std::string& ground, const std::string& bar);

  /// While it counts by itself, only the next step of the count.
  void show(int done);
  /// Counts up by itself within that time, or leaves that to show() when there is none. `all` is a full bar.
  void count(int from, int to, float seconds, int all);
  /// Ends the count; a hundred is a full bar again.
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
