#pragma once

#include "engine/Label.h"

/// Shows what the player is typing, at the foot of the window and over everything.
class TextEntryBar : public Sprite {
 public:
  TextEntryBar();

  void visit(Canvas& canvas, const Transform& parentToWindow) override;

 private:
  void showText();

  Ptr<Label> title_;
  Ptr<Label> text_;
  Ptr<Sprite> caret_;
};
