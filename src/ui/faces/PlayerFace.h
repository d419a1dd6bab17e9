#pragma once

#include "engine/Node.h"
#include "src/app/UpperLayerInterface.h"

/// The face of the player's character. It is shown in place of the player's photo if there is none.
class PlayerFace : public UpperLayerInterface<PlayerFace> {
 public:
  /// Returns a node that fills a square of this width. Returns null if it isn't known yet what the character looks
  /// like.
  virtual Node* createFace(float width) = 0;
  /// Call this before the player leaves his shop. It stores what the character looks like until the player is back.
  virtual void storeAppearance() = 0;

 protected:
  ~PlayerFace() = default;
};
