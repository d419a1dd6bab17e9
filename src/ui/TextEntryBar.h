#pragma once

#include "engine/Label.h"

/// Shows what the player is typing, or what he can choose, at the foot of the window and over everything.
class TextEntryBar : public Sprite {
 public:
  TextEntryBar();

  void visit(Canvas& canvas, const Transform& parentToWindow) override;
  bool touchBegan(const Touch& touch) override;

 private:
  void showText();
  void showChoices();

  int shownEntry_ = 0;
  Ptr<Label> title_;
  Ptr<Label> text_;
  Ptr<Sprite> caret_;
  Ptr<Node> choices_;  // one child for each
};
