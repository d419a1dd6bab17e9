#pragma once

#include "src/data/QuestData.h"

/// Every quest the player has at once, one a slot: the tutorial and the main story in slot 1, two more stories in 2
/// and 3, extra chains in 4 to 18, an event in 19. The server keeps their state; the rest of the game reports what
/// the player does with Change_Quest_Value.
class QuestBook {
 public:
  static constexpr int slots = 21;
  static constexpr int mainSlot = 1;

  /// A slot's state, where others set or ask it.
  enum State {
    empty = 0,
    openWindow = 9,
    tutorialStep = 20,
    inProgress = 30,
    openReward = 50,
    waitingForServer = 100,
    ended = 200,
  };

  static QuestBook* getInstance();

  /// The player did something: `kind` is what, `target` with or to whom, `amount` how often.
  void Change_Quest_Value(int kind, int target, int amount);
  bool IsLiveQuestKind(int kind) const;

  // Progress through play
  void quest_update(float seconds);
  void Change_Quest_Now();
  void Change_Quest_Read(int slot);
  void Change_Quest_Complete(int slot);
  /// Whether every goal is reached.
  bool IsQuestOK(int slot) const;
  void setState(int slot, int state);
  /// Null for an empty slot.
  const QuestData* get_cur_quest(int slot) const;
  const QuestMentData* ment(int slot) const;

  // The server's side
  void request_quest_data();
  void Response_OK(int slot, int result);
  void StartQuest();
  void IntQuestMan();
  void ReActiveExtraQuest();

  // Guidance
  /// The player has left a quest's screen for a shop: the quest goes on.
  void leaveQuestScreen();
  void SetArrowPosition();
  void HideArrowPositon();
  void setArrowStep(int step);
  void OpenQuestIconMenu(int slot);
  void SetVisible_Icon_menu_quest(bool visible);
  bool IsTutorialQuest() const;
  bool IsOnTutorial() const;
  bool IsQuestActive(int number, int readNumber) const;
  bool HoldSubMenuForTutorial(int type, int index) const;
  bool HoldScrollForQuest(int step, int ignored = 0) const;
  bool HoldTabForQuest(int step) const;
  bool HoldMenuInBtnForQuest(int type, int index) const;
};
