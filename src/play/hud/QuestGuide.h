#pragma once

#include "engine/Geometry.h"
#include "engine/Ref.h"

class UIArrowAni;
class UIMenuBalloon;

/// Shows a new player the way through the tutorial: an arrow at what he is to touch next, and a balloon with the
/// levels at which the other menus open. Screens that he walks through place the arrow anew:
///
///   QuestBook::getInstance()->setArrowStep(1);
///   QuestGuide::getInstance()->SetArrowPosition();
class QuestGuide {
 public:
  static QuestGuide* getInstance();

  /// Where nothing is to be shown, the arrow stays as it is.
  void SetArrowPosition();
  void HideArrowPositon();
  /// In front of the shop it is there again after whatever hid it, and clerks who need work come and go.
  void follow();
  bool isArrowShown() const { return isArrowShown_; }
  void ShowLimitBalloon();
  void HideLimitBalloon();
  void clear();

 private:
  QuestGuide() = default;

  Ptr<UIArrowAni> arrow_;
  bool isArrowShown_ = false;
  Point shownAt_;
  Ptr<UIMenuBalloon> limitBalloon_;
};
