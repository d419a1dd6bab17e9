#pragma once

#include "src/ui/cUIButton.h"

/// A quest's button at the edge of the screen, three to a page.
class UIMenuQuest : public cUIButtonAction {
 public:
  explicit UIMenuQuest(int slot);

  void onEnter() override;

  /// Moves the button to its place in the column, from 1. It waits outside the screen while another page is shown.
  void SetPosArrage(int place, bool isOnPage);
  void setVisibleQuestBtn(bool visible);
  /// Lets the button slide in from the left edge of the screen.
  void slideIn();
  /// Makes the arrow beside the button react to taps too. The arrow moves within an area of the size `arrowArea`.
  void setArrowTouchArea(Size arrowArea);

  const int slot;  // the quest's slot (QuestSlots.h)

 private:
  void showQuestGiver();
  void poll();
  void onBtnQuest();
  void updateVisible();

  bool shouldShow_ = true;
  bool isOnPage_ = false;
};
