#pragma once

#include "src/data/quests/QuestBook.h"

/// Buttons that the tutorial can lock while the player is furnishing. The numbers are those of the tutorial.
namespace decoButton {

enum { relocate = 2, switchMode = 3, cancel = 4 };

inline bool isLockedByTutorial(int button) {
  constexpr int furnishing = 5;
  return QuestBook::getInstance()->HoldMenuInBtnForQuest(furnishing, button);
}

}  // namespace decoButton
