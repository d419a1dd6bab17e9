#pragma once

#include <functional>
#include <string>

class Canvas;

/// A drawing of ours that stands wherever a picture asks for an emoji. It fills 128 x 128 units. To define it,
/// outside any function, is enough.
class Emblem {
 public:
  using Drawing = std::function<void(Canvas&)>;

  Emblem(const std::string& emoji, const Drawing& drawing);

  /// Null where the font's own picture will do.
  static const Drawing* find(const std::string& emoji);
};
