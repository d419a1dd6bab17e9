#pragma once

#include "src/app/UpperLayerInterface.h"

/// The windows that the quest book opens. Everything else on the screen reads the quest book by itself.
class QuestScreens : public UpperLayerInterface<QuestScreens> {
 public:
  // Each opens a window if the shop is in front, and then changes the state of the slot: the guide's talk, which
  // explains a quest of the tutorial or praises the player, the window of a quest, and its reward
  virtual void OpenTutorial(int slot) = 0;
  virtual void OpenQuestMenu(int slot) = 0;
  virtual void OpenReward(int slot) = 0;

  /// Called when the tutorial has progressed. Shows the arrow to the next step, or hides it if it isn't needed.
  virtual void updateArrow(bool isNeeded) = 0;

 protected:
  ~QuestScreens() = default;
};
