#pragma once

#include "engine/Node.h"
#include "src/app/NotBuilt.h"

/// The button of a running collection.
class UICollectIcon : public Node {
 public:
  UICollectIcon(int /*collection*/, Point /*at*/) { notBuilt("UICollectIcon::UICollectIcon"); }
};
