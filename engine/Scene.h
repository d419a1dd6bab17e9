#pragma once

#include "engine/Node.h"

/// A node as large as the window. Its position is always that of its bottom-left corner; the anchor is only the
/// centre of scaling and rotation.
class Layer : public Node {
 public:
  Layer();
};

/// The root of all nodes on the stage. The director runs one scene at a time.
class Scene : public Layer {
 public:
  using Node::enterStage;
  using Node::leaveStage;
};
