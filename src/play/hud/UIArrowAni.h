#pragma once

#include "engine/Node.h"
#include "src/app/NotBuilt.h"

/// The arrow that shows a new player where to go.
class UIArrowAni : public Node {
 public:
  enum Direction { left, right, up, down };

  void AddSprite() { notBuilt("UIArrowAni::AddSprite"); }
  void setMoveAni(Direction /*direction*/, Point /*at*/) { notBuilt("UIArrowAni::setMoveAni"); }
  void stopAni() { notBuilt("UIArrowAni::stopAni"); }
};
