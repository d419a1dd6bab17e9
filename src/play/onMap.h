#pragma once

#include <vector>

#include "src/ui/PlayStage.h"

/// What stands on a layer itself, not on its children, in the order in which it came. Kept while the caller acts on
/// it.
template <class Kind>
std::vector<Ptr<Kind>> standingOn(const Node* layer) {
  std::vector<Ptr<Kind>> found;
  if (layer)
    for (const auto& child : layer->children())
      if (auto* one = dynamic_cast<Kind*>(child.get())) found.push_back(one);
  return found;
}

/// The same for the shop's map.
template <class Kind>
std::vector<Ptr<Kind>> onMap() {
  return standingOn<Kind>(PlayStage::mapLayer());
}
