#pragma once

#include <vector>

#include "src/ui/PlayStage.h"

/// Returns the direct children of a layer that are of type `Kind`, in drawing order. The result keeps them alive, so
/// the caller may remove them from the layer.
template <class Kind>
std::vector<Ptr<Kind>> childrenOfType(const Node* layer) {
  std::vector<Ptr<Kind>> found;
  if (layer)
    for (const auto& child : layer->children())
      if (auto* match = dynamic_cast<Kind*>(child.get())) found.push_back(match);
  return found;
}

template <class Kind>
std::vector<Ptr<Kind>> objectsOnMap() {
  return childrenOfType<Kind>(PlayStage::mapLayer());
}
