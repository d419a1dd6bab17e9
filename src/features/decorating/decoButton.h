#pragma once

#include "src/data/quests/QuestBook.h"

/// Buttons that the tutorial can lock while the player is furnishing. The numbers are those of the tutorial.
namespace decoButton {

enum { relocate = 2, switchMode = 3, cancel = 4 };

inline bool isLockedByTutorial(int button) {
  constexpr int furnishingMenu = 5;  // the tutorial's number for these buttons
  return QuestBook::getInstance()->HoldMenuInBtnForQuest(furnishingMenu, button);
}

}  // namespace decoButton
