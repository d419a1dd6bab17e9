#pragma once

#include <algorithm>

#include "engine/Node.h"

/// Whether a point of the window lies on the node or on one of its descendants. Hidden nodes don't count.
inline bool isUnderFinger(const Node& node, Point windowPoint) {
  if (!node.isVisibleWithParents()) return false;
  return node.containsWindowPoint(windowPoint) ||
         std::ranges::any_of(node.children(), [&](const auto& child) { return isUnderFinger(*child, windowPoint); });
}
