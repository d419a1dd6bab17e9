#pragma once

#include "engine/Label.h"

/// Shows what the player is typing, or what he can choose, over everything: at the foot of the window, or on the
/// paper of a popup that has one.
class TextEntryBar : public Sprite {
 public:
  TextEntryBar();

  /// For as long as `popup` is shown its middle is there, and it is so large.
  /// What lies over it covers what he types.
  static void standOn(Node& popup, Point middle, float scale = 0.88f);

  void visit(Canvas& canvas, const Transform& parentToWindow) override;
  bool touchBegan(const Touch& touch) override;

 private:
  void findPlace();
  void showText();
  void showChoices();

  int shownEntry_ = 0;
  Ptr<Label> title_;
  Ptr<Label> text_;
  Ptr<Label> question_;  // what the choices answer
  Ptr<Sprite> caret_;
  Ptr<Node> choices_;  // one child for each
};
