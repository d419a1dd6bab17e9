#pragma once

#include "src/ui/faces/Portrait.h"

class Label;

/// The guide, a character who gives the player advice. She appears at the bottom of a page that shows little or
/// nothing yet, and says how the player can fill it:
///
///   addChild(adviser_ = new Adviser({96, 0}));
///   adviser_->say(list.empty() ? "라이선스를 배워 보세요!" : "");
class Adviser : public Node {
 public:
  static constexpr float width = 300;

  explicit Adviser(Point lowerLeftCorner);
  /// Hides the guide if `text` is empty.
  void say(const std::string& text);

 private:
  Ptr<Label> text_;
};
