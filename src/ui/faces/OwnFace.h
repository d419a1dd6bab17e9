#pragma once

#include "engine/Node.h"
#include "src/app/FromAbove.h"

/// The face of the character that the player has made, for wherever his photo would be.
class OwnFace : public FromAbove<OwnFace> {
 public:
  /// It fills a square of that width; null while nobody knows him.
  virtual Node* inSquare(float width) = 0;
  /// He leaves his shop: what he looks like now will do until he is back.
  virtual void remember() = 0;

 protected:
  ~OwnFace() = default;
};
