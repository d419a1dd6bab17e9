#pragma once

#include <algorithm>

#include "engine/Node.h"

/// Whether the point of the window lies on what can be seen of the node, or of anything in it.
inline bool isUnder(const Node& node, Point window) {
  if (!node.isShown()) return false;
  const Point inside = node.fromWindow(window);
  return Rect{0, 0, node.size().width, node.size().height}.contains(inside) ||
         std::ranges::any_of(node.children(), [&](const auto& child) { return isUnder(*child, window); });
}
