#pragma once

#include "src/data/quests/QuestScreens.h"

/// Opens the windows of quests: those that the player asks for, and those that quests open by themselves.
class QuestWindows final : public QuestScreens {
 public:
  static QuestWindows* getInstance();

  /// The player has tapped a quest's button. With a menu open that closes the menu.
  void OpenQuestIconMenu(int slot);
  /// A quest's story is told before its window opens for the first time.
  void OpenQuestMenu(int slot) override;
  void OpenStoryQuestMenu(int slot);
  void OpenTutorial(int slot) override;
  void OpenReward(int slot) override;

  void guide(bool isNeeded) override;
};
