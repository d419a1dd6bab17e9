#pragma once

#include "src/data/quests/QuestScreens.h"

/// Opens the windows of quests, when the player taps a quest's button or when the quest book asks for it, such as
/// when a quest is complete. `slot` is the number of one of the player's quests (QuestSlots.h).
class QuestWindows final : public QuestScreens {
 public:
  static QuestWindows* getInstance();

  /// Call this when the player has tapped a quest's button on the HUD. Opens the episode of a friend's story, and the
  /// window of any other quest. If the main menu is open, this only closes the menu.
  void OpenQuestIconMenu(int slot);
  /// Opens the window of a quest. If the player hasn't accepted the quest yet, characters tell its story first.
  void OpenQuestMenu(int slot) override;
  /// Opens the window of a quest at once, without the talk of the characters.
  void OpenStoryQuestMenu(int slot);
  void OpenTutorial(int slot) override;
  void OpenReward(int slot) override;

  void updateArrow(bool isNeeded) override;
};
