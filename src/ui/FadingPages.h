#pragma once

#include <functional>

#include "engine/Node.h"

/// Things in a row, a few at a time: they fade in one after the other, stay a while, and make room for the next few.
/// Where all of them fit, they stay.
class FadingPages : public Node {
 public:
  static constexpr int perPage = 4;
  /// Makes a thing with its middle at (0, 0), by its number from 0 on.
  using Make = std::function<Node*(int number)>;

  /// The row has its middle at the node's place, and `step` points lie between two things.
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
