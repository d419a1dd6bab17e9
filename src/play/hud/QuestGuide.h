#pragma once

#include "engine/Geometry.h"
#include "engine/Ref.h"

class UIArrowAni;
class UIMenuBalloon;

/// Guides a new player through the tutorial. An arrow shows what to tap next. Small balloons above the buttons of the
/// main menu show which level the player needs for each button. When the player has done a step inside a screen, the
/// screen moves the arrow to the next one:
///
///   QuestBook::getInstance()->setArrowStep(1);
///   QuestGuide::getInstance()->SetArrowPosition();
class QuestGuide {
 public:
  static QuestGuide* getInstance();

  /// Moves the arrow to what the player should tap in the current step. In steps without an arrow, does nothing.
  void SetArrowPosition();
  /// Removes the arrow.
  void HideArrowPositon();
  /// Called once a frame. While the shop is in front, shows the arrow again if something has hidden it. Also moves
  /// the arrow when it has to point at another clerk.
  void update();
  bool isArrowShown() const { return isArrowShown_; }
  // The balloons with the levels (UIMenuBalloon.h)
  void ShowLimitBalloon();
  void HideLimitBalloon();
  /// Removes the arrow and the balloons, because the play scene ends.
  void clear();

 private:
  QuestGuide() = default;

  Ptr<UIArrowAni> arrow_;
  bool isArrowShown_ = false;
  Point arrowPosition_;
  Ptr<UIMenuBalloon> levelBalloons_;
};
