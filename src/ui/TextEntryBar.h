#pragma once

#include "engine/Label.h"

/// Shows the text that the player is typing, or the answers that he can choose from. It is drawn over everything
/// else: at the bottom of the window, or on a pop-up that has a place for it (see attachToPopup()).
class TextEntryBar : public Sprite {
 public:
  TextEntryBar();

  /// Shows the bar on this pop-up for as long as the pop-up is visible. `barPosition` is the position of the bar's
  /// middle, in the pop-up's coordinates. While another pop-up covers this one, the bar is hidden.
  static void attachToPopup(Node& popup, Point barPosition, float scale = 0.88f);

  void drawWithChildren(Canvas& canvas, const Transform& parentToWindow) override;
  bool touchBegan(const Touch& touch) override;

 private:
  void updatePosition();
  void showText();
  void showChoices();

  int shownQuestionNumber_ = 0;  // number of the question whose choices are shown; 0 while the bar ignores taps
  Ptr<Label> title_;             // says what the player is asked to type
  Ptr<Label> text_;              // what the player has typed so far
  Ptr<Label> question_;          // the question to the left of the choices
  Ptr<Sprite> caret_;
  Ptr<Node> choices_;
};
