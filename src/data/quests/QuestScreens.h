#pragma once

#include "src/app/UpperLayerInterface.h"

/// The windows that the quest book opens when a quest begins or ends. A higher layer implements them.
class QuestScreens : public UpperLayerInterface<QuestScreens> {
 public:
  // `slot` is the slot of the quest (QuestSlots.h). While a screen or pop-up covers the shop, the first three
  // functions do nothing, and the quest book calls them again later.
  /// Lets the guide explain a quest of the tutorial, or praise the player who has finished it.
  virtual void OpenTutorial(int slot) = 0;
  /// Opens the window that describes a quest.
  virtual void OpenQuestMenu(int slot) = 0;
  /// Shows the reward of a finished quest.
  virtual void OpenReward(int slot) = 0;

  /// Called when the tutorial has progressed. Shows the arrow that points to what the player has to tap next, or
  /// hides it if `isNeeded` is false.
  virtual void updateArrow(bool isNeeded) = 0;

 protected:
  ~QuestScreens() = default;
};
