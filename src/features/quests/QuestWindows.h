#pragma once

#include "src/data/quests/QuestScreens.h"

/// Opens the windows of quests. The player opens some of them with a tap. The quest book opens the others, for
/// example the reward when a quest is complete. `slot` is the number of one of the player's quests (QuestSlots.h).
class QuestWindows final : public QuestScreens {
 public:
  static QuestWindows* getInstance();

  /// Call this when the player has tapped a quest's button on the HUD. Opens the episode of a friend's story, and the
  /// window of any other quest. If the main menu is open, this only closes the menu.
  void OpenQuestIconMenu(int slot);
  /// Opens the window of a quest. The first time, the quest's story is told before that.
  void OpenQuestMenu(int slot) override;
  /// Opens the window of a quest without its story.
  void OpenStoryQuestMenu(int slot);
  /// Lets the guide explain a quest of the tutorial, or praise the player if it is complete.
  void OpenTutorial(int slot) override;
  void OpenReward(int slot) override;

  /// Shows the arrow that points to the next step of the tutorial, or hides it.
  void updateArrow(bool isNeeded) override;
};
