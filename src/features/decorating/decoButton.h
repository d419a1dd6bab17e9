#pragma once

#include "src/data/quests/QuestBook.h"

/// The buttons for furnishing the shop that the tutorial can lock.
namespace decoButton {

/// The tutorial's numbers for the buttons.
enum {
  relocate = 2,    // in the shop: begins to furnish it, so that the player can move furniture
  switchMode = 3,  // while furnishing: switches between moving furniture and the furniture shop
  cancel = 4       // cancels the placing of a piece
};

inline bool isLockedByTutorial(int button) {
  constexpr int furnishingMenu = 5;  // the tutorial's number for the menu with these buttons
  return QuestBook::getInstance()->HoldMenuInBtnForQuest(furnishingMenu, button);
}

}  // namespace decoButton
