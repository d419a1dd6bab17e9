#pragma once

#include "src/data/quests/QuestBook.h"

/// Buttons of the furnishing that the tutorial can hold, by its numbers.
namespace decoButton {

enum { relocate = 2, goElsewhere = 3, cancel = 4 };

inline bool isHeld(int button) {
  constexpr int furnishing = 5;
  return QuestBook::getInstance()->HoldMenuInBtnForQuest(furnishing, button);
}

}  // namespace decoButton
