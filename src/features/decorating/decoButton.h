#pragma once

#include "src/data/quests/QuestBook.h"

/// The buttons for furnishing the shop that the tutorial can lock.
namespace decoButton {

/// The tutorial's numbers for the buttons.
enum {
  relocate = 2,    // starts the mode for moving furniture
  switchMode = 3,  // switches between that mode and the furniture shop
  cancel = 4       // cancels the placing of a piece
};

inline bool isLockedByTutorial(int button) {
  constexpr int furnishingMenu = 5;  // the tutorial's number for the menu with these buttons
  return QuestBook::getInstance()->HoldMenuInBtnForQuest(furnishingMenu, button);
}

}  // namespace decoButton
