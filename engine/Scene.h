#pragma once

#include "engine/Node.h"

/// A sheet as large as the window. Its position places the bottom-left corner whatever the anchor, which is only
/// the pivot of scale.
class Layer : public Node {
 public:
  Layer();
};

/// What the director runs: one at a time.
class Scene : public Layer {
 public:
  using Node::enterStage;
  using Node::leaveStage;
};
