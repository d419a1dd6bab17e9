#pragma once

#include "engine/Ref.h"

class DirtyThing;
class Node;
class Sprite;

/// What is to be seen of cleaning besides the rubbish: a broom or a cloth at work, and beside the HUD how much of a
/// clean-up is left.
class CleaningView : public Ref {
 public:
  ~CleaningView() override;

  void sweep(const DirtyThing& thing);
  /// One thing is swept up after the other.
  bool isSweeping() const;

  void showCounter(int total);
  void setNumLeft(int left);
  void hideCounter();
  /// For a while: something lies over the shop.
  void setCounterVisible(bool isVisible);

 private:
  Ptr<Sprite> sweep_;
  Ptr<Node> counter_;
  Ptr<Sprite> left_;
};
