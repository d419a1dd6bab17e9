#pragma once

#include <functional>
#include <string>

class Canvas;

/// A drawing of our own that replaces an emoji in all pictures. It fills 128 x 128 units. To add one, define an
/// Emblem outside of any function.
class Emblem {
 public:
  using Drawing = std::function<void(Canvas&)>;

  Emblem(const std::string& emoji, const Drawing& drawing);

  /// Returns null if the emoji isn't replaced.
  static const Drawing* find(const std::string& emoji);
};
