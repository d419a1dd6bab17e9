#pragma once

#include <algorithm>

#include "engine/Node.h"

/// Whether a point of the window lies on the node or on one of its descendants. Hidden nodes don't count.
inline bool isUnder(const Node& node, Point window) {
  if (!node.isShown()) return false;
  return node.containsWindowPoint(window) ||
         std::ranges::any_of(node.children(), [&](const auto& child) { return isUnder(*child, window); });
}
