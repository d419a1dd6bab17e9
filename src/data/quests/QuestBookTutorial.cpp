#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"

namespace {

/// The numbers of the tutorial's quests that lead through menus.
enum TutorialQuest { learnLicence = 3, hireClerk = 4, placeFurniture = 5 };

}  // namespace

void QuestBook::CodiArrowInfo(int slot, bool hasArrived) {
  constexpr int inFurnitureShop = 0, beforeFurnitureShop = 1;  // each screen counts its own steps from 0
  const QuestData* quest = get_cur_quest(slot);
  arrowStep_ = quest && quest->number == lastTutorialQuest && !quest->isComplete() && !hasArrived
                   ? beforeFurnitureShop
                   : inFurnitureShop;
}

bool QuestBook::IsOnTutorial() const {
  const auto& quest = mainSlot().quest;
  return quest && quest->number >= 1 && quest->number <= lastTutorialQuest;
}

bool QuestBook::IsTutorialQuest() const { return !mainSlot().quest || isTutorialRunning(); }

bool QuestBook::IsQuestActive(int number, int acceptedNumber) const {
  const auto& quest = mainSlot().quest;
  if (!quest) return mainSlot().state == ended;  // false until the quests have arrived
  return quest->number > number || (quest->number == acceptedNumber && quest->isAccepted);
}

bool QuestBook::areMenusLocked() const {
  // If the server has lost the quests of an experienced player, the tutorial begins again. It locks nothing then.
  constexpr int unlockedFromLevel = 10;
  return isTutorialRunning() && player().getM_level() < unlockedFromLevel;
}

bool QuestBook::HoldSubMenuForTutorial(int menu, int variant) const {
  enum Menu { decoration = 1, clerks = 2, licenceMenu = 3 };
  constexpr int beautyLicences = 0;
  if (!areMenusLocked()) return false;
  const QuestData& quest = *mainSlot().quest;
  if (!quest.isAccepted) return true;
  switch (menu) {
    case decoration: return quest.number != placeFurniture;
    case clerks: return quest.number != hireClerk;
    case licenceMenu: return quest.number != learnLicence || variant != beautyLicences;
    default: return true;
  }
}

bool QuestBook::HoldScrollForQuest(int questNumber, int) const {
  if (!areMenusLocked()) return false;
  return mainSlot().quest->number == questNumber && !mainSlot().quest->isComplete();
}

bool QuestBook::HoldMenuInBtnForQuest(int screen, int button) const {
  enum Screen { staffScreen = 4, decorationMode = 5 };
  enum StaffButton { hire = 4 };
  // `switchMode` changes between moving furniture and the furniture shop.
  enum DecorationButton { place = 1, switchMode = 3, cancel = 4 };
  if (!areMenusLocked()) return false;
  const QuestData& quest = *mainSlot().quest;
  if (screen == staffScreen) return quest.number == hireClerk && !quest.isComplete() && button != hire;
  if (screen != decorationMode || quest.number != placeFurniture) return false;
  // When the furniture is placed, the player can't cancel or switch the mode until the quest is over.
  return quest.isComplete() ? button == switchMode || button == cancel : button != place;
}
