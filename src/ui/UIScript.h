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
  std::unordered_map<std::string, size_t> indexById;  // indexes in `elements`; if several have the same id, the first

  /// Returns null if the script has no element with this id.
  const SpriteResource* find(const std::string& id) const;
};

/// Reads each layout script once. Screens rely on the elements of their scripts, so everything that a downloaded
/// script lacks comes from the version that is part of the application. If the downloaded script can't be read, only
/// that version is used.
class UIScriptMgr {
 public:
  /// Returns null and writes a log line if the script can't be read. The next call tries again.
  static const UIContiner* get(const std::string& name);
};
