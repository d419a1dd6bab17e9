#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "engine/Geometry.h"

/// One element of a layout script: a picture with a position. It has an id if a screen needs to find it.
struct SpriteResource {
  std::string id;
  Point position;
  std::string image;
};

/// The content of a layout script: the size of the screen, and its elements in drawing order.
struct UIContiner {
  Size size;
  std::vector<SpriteResource> elements;
  /// Where the element with an id is in `elements`. If several have the same id, this is the first one.
  std::unordered_map<std::string, size_t> indexById;

  const SpriteResource* find(const std::string& id) const;
};

/// Reads each layout script once. A downloaded script may lack elements that its screen needs. They are taken from
/// the script that came with the application, which also replaces a downloaded script that can't be read.
class UIScriptMgr {
 public:
  /// Returns null if the script can't be read. The next call tries again.
  static const UIContiner* get(const std::string& name);
};
