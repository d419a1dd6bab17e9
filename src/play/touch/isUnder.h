#pragma once

#include <algorithm>

#include "engine/Node.h"

/// Whether the point of the window lies on what can be seen of the node, or of anything in it.
inline bool isUnder(const Node& node, Point window) {
  if (!node.isShown()) return false;
  return node.isAt(window) ||
         std::ranges::any_of(node.children(), [&](const auto& child) { return isUnder(*child, window); });
}
