#pragma once

#include "engine/Geometry.h"
#include "engine/Ref.h"

class UIArrowAni;
class UIMenuBalloon;

/// Guides a new player through the tutorial. An arrow shows what to tap next, and a balloon shows the levels at which
/// the other menus open. When the player gets further inside a screen, that screen moves the arrow:
///
///   QuestBook::getInstance()->setArrowStep(1);
///   QuestGuide::getInstance()->SetArrowPosition();
class QuestGuide {
 public:
  static QuestGuide* getInstance();

  /// Moves the arrow to its place in the current step. If the step has none, the arrow stays where it is.
  void SetArrowPosition();
  void HideArrowPositon();
  /// Called once a frame. While the shop is in front, brings the arrow back if something has hidden it, and moves it
  /// if another clerk needs work.
  void update();
  bool isArrowShown() const { return isArrowShown_; }
  // The balloon with the levels
  void ShowLimitBalloon();
  void HideLimitBalloon();
  /// Removes the arrow and the balloon, because the play scene ends.
  void clear();

 private:
  QuestGuide() = default;

  Ptr<UIArrowAni> arrow_;
  bool isArrowShown_ = false;
  Point arrowPosition_;
  Ptr<UIMenuBalloon> limitBalloon_;
};
