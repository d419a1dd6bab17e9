#pragma once

#include "src/data/quests/QuestScreens.h"

/// Opens the windows of quests, either at the player's request or when a quest has reached that point.
class QuestWindows final : public QuestScreens {
 public:
  static QuestWindows* getInstance();

  /// Call this when the player has tapped a quest's button. If a menu is open, this only closes the menu.
  void OpenQuestIconMenu(int slot);
  /// Opens the window of a quest. The first time, the quest's story is told before that.
  void OpenQuestMenu(int slot) override;
  /// Opens the window of a quest without its story.
  void OpenStoryQuestMenu(int slot);
  void OpenTutorial(int slot) override;
  void OpenReward(int slot) override;

  void updateArrow(bool isNeeded) override;
};
