#pragma once

#include <functional>

#include "engine/Node.h"

/// A row of pictures or other nodes, shown a few at a time: they fade in one after the other, stay for a moment, and
/// fade out before the next few appear. If there is room for all of them, they stay.
class FadingPages : public Node {
 public:
  static constexpr int perPage = 4;
  /// Creates the node with this number, counted from 0. Its middle must be at (0, 0).
  using Make = std::function<Node*(int number)>;

  /// The middle of the row is at the position of this node. `step` is the distance between two neighbours in points.
  FadingPages(int count, float step, const Make& make);

  void onEnter() override;

 private:
  void showPage(int first);
  void fade(float seconds);

  const int count_;
  const float step_;
  const Make make_;
  int first_ = 0;
  float passed_ = 0;  // seconds since this page began
};
