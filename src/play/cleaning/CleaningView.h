#pragma once

#include "engine/Ref.h"

class DirtyThing;
class Node;
class Sprite;

/// Shows a broom or a cloth at work, and a counter with how much of a clean-up is left.
class CleaningView : public Ref {
 public:
  ~CleaningView() override;

  /// Shows how that piece of rubbish is swept up.
  void sweep(const DirtyThing& thing);
  /// Whether something is being swept up. The next piece has to wait until that is done.
  bool isSweeping() const;

  /// Shows the counter, with all `total` pieces of rubbish left.
  void showCounter(int total);
  void setPiecesLeft(int left);
  void hideCounter();
  /// Hides the counter while something covers the shop, or shows it again.
  void setCounterVisible(bool isVisible);

 private:
  Ptr<Sprite> sweepSprite_;
  Ptr<Node> counter_;
  Ptr<Sprite> remainingDigit_;
};
