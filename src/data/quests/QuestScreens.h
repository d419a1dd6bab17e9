#pragma once

#include "src/app/UpperLayerInterface.h"

/// The windows that the quest book opens. Everything else on the screen reads the quest book by itself.
class QuestScreens : public UpperLayerInterface<QuestScreens> {
 public:
  // These functions do nothing if the shop isn't in front. Otherwise they also change the state of the slot.
  /// Lets the guide explain a quest of the tutorial, or praise the player who has finished it.
  virtual void OpenTutorial(int slot) = 0;
  /// Opens the window that describes a quest.
  virtual void OpenQuestMenu(int slot) = 0;
  /// Shows the reward of a finished quest.
  virtual void OpenReward(int slot) = 0;

  /// Called when the tutorial has progressed. Shows the arrow to the next step, or hides it if it isn't needed.
  virtual void updateArrow(bool isNeeded) = 0;

 protected:
  ~QuestScreens() = default;
};
