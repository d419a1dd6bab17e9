#pragma once

#include "engine/Ref.h"

class DirtyThing;
class Node;
class Sprite;

/// Shows a moving broom, mop or duster where rubbish is swept up. During a clean-up, also shows how many pieces of
/// rubbish are left.
class CleaningView : public Ref {
 public:
  ~CleaningView() override;

  /// Shows a broom, mop or duster that sweeps up this piece of rubbish. The piece itself isn't removed.
  void showSweeping(const DirtyThing& thing);
  /// Whether a piece of rubbish is being swept up. Until that is done, no other piece can be swept up.
  bool isSweeping() const;

  /// Shows the counter at the beginning of a clean-up. `total` is the number of all pieces of rubbish.
  void showCounter(int total);
  void setPiecesLeft(int count);
  void hideCounter();
  void setCounterVisible(bool isVisible);

 private:
  Ptr<Sprite> toolSprite_;
  Ptr<Node> counter_;
  Ptr<Sprite> remainingDigit_;
};
