#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "engine/Geometry.h"

/// One element of a layout script: a picture with a place, and an id when a screen wants to do something with it.
struct SpriteResource {
  std::string id;
  Point position;
  std::string image;
};

/// A layout script as read: how large the screen is, and its elements in drawing order.
struct UIContiner {
  Size size;
  std::vector<SpriteResource> elements;
  std::unordered_map<std::string, size_t> named;  // places in `elements`; of equal ids the first

  /// Null when the script names no such element.
  const SpriteResource* find(const std::string& id) const;
};

/// Reads each layout script once. What a patched one lacks comes from the application's own, and all of it when the
/// patched one can't be read: screens rely on their elements.
class UIScriptMgr {
 public:
  /// Null, and a log line, when it cannot be read; asked again it is tried again.
  static const UIContiner* get(const std::string& name);
};
