#pragma once

#include "src/ui/cUIButton.h"

/// The button of a quest, in the column that QuestHud shows.
class UIMenuQuest : public cUIButtonAction {
 public:
  explicit UIMenuQuest(int slot);

  void onEnter() override;

  /// Moves the button to its place in the column, from 1. If `isOnCurrentPage` is false, another page is shown, and
  /// the button waits outside the screen.
  void SetPosArrage(int place, bool isOnCurrentPage);
  void setVisibleQuestBtn(bool visible);
  /// If the quest is new or complete, an arrow beside the button points at it (UIQuestState.h). After this call, a
  /// tap on the arrow counts as a tap on the button. `arrowArea` is the size of the area in which the arrow moves.
  void setArrowTouchArea(Size arrowArea);

  const int slot;  // the quest's slot (QuestSlots.h)

 private:
  void showRewardGiver();
  void poll();
  void onBtnQuest();
  void updateVisible();

  bool shouldShow_ = true;
  bool isOnCurrentPage_ = false;
};
