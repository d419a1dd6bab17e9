#pragma once

#include "src/app/FromAbove.h"

/// What quests need to be seen. Everything else that the screen shows of them reads the quest book.
class QuestScreens : public FromAbove<QuestScreens> {
 public:
  // Each opens a window if the shop is in front, and moves the slot on once it is open.
  virtual void OpenTutorial(int slot) = 0;
  virtual void OpenQuestMenu(int slot) = 0;
  virtual void OpenReward(int slot) = 0;

  /// The tutorial has come further: the arrow shows where to go next, or goes.
  virtual void guide(bool isNeeded) = 0;

 protected:
  ~QuestScreens() = default;
};
