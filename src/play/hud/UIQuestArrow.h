#pragma once

#include "engine/Node.h"

class OutlinedLabel;
class cUIButtonAction;

/// The arrows above and below the column of the quests' buttons, which show its other pages. Beside the upper arrow
/// is the number of the page.
class UIQuestArrow : public Node {
 public:
  static constexpr int screenState = 438;  // the tag by which callIfOpen() finds this node

  UIQuestArrow();
  void onEnter() override;

  void ShowQuestArrow() { shouldShow_ = true; }
  void HideQuestArrow() { shouldShow_ = false; }

 private:
  void update();
  void onBtnArrowTop();
  void onBtnArrowDown();
  void SetPageNum(int page);

  bool shouldShow_ = true;
  Ptr<cUIButtonAction> previousPageButton_;
  Ptr<cUIButtonAction> nextPageButton_;
  Ptr<OutlinedLabel> pageNumber_;
  int shownPage_ = -1;  // from 0; -1 before the first frame
};
