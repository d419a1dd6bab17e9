#pragma once

#include "engine/Node.h"

class EdgedLabel;
class cUIButtonAction;

/// The arrows above and below the quests' buttons, which change the page, and the number of the page.
class UIQuestArrow : public Node {
 public:
  static constexpr int sceneTag = 438;

  UIQuestArrow();
  void onEnter() override;

  void ShowQuestArrow() { isWanted_ = true; }
  void HideQuestArrow() { isWanted_ = false; }

 private:
  void update();
  void onBtnArrowTop();
  void onBtnArrowDown();
  void SetPageNum(int page);

  bool isWanted_ = true;
  Ptr<cUIButtonAction> up_;
  Ptr<cUIButtonAction> down_;
  Ptr<EdgedLabel> mark_;
  int shownPage_ = -1;
};
