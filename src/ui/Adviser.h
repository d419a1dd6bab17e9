#pragma once

#include "src/ui/faces/Portrait.h"

class Label;

/// Stands at the foot of a page that has little to show, and says what the player can do about it:
///
///   addChild(adviser_ = new Adviser({96, 0}));
///   adviser_->say(list.empty() ? "라이선스를 배워 보세요!" : "");
class Adviser : public Node {
 public:
  static constexpr float width = 300;

  explicit Adviser(Point corner);
  /// Without a word to say she isn't there.
  void say(const std::string& text);

 private:
  Ptr<Label> text_;
};
