#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"

namespace {

/// The numbers of the tutorial's quests that lead through menus.
enum TutorialQuest { learnLicence = 3, hireClerk = 4, placeFurniture = 5 };

}  // namespace

/// Sets where the arrow points in the furniture shop.
void QuestBook::CodiArrowInfo(int slot, bool hasArrived) {
  constexpr int byDefault = 0, onTheWay = 1;
  const QuestData* quest = get_cur_quest(slot);
  arrowStep_ =
      quest && quest->number == lastTutorialQuest && !quest->isComplete() && !hasArrived ? onTheWay : byDefault;
}

bool QuestBook::IsOnTutorial() const {
  const auto& quest = mainSlot().quest;
  return quest && quest->number >= 1 && quest->number <= lastTutorialQuest;
}

bool QuestBook::IsTutorialQuest() const { return !mainSlot().quest || isTutorialRunning(); }

/// Whether the player has finished the quest `number` of the main slot, or has accepted the quest `readNumber`.
bool QuestBook::IsQuestActive(int number, int readNumber) const {
  const auto& quest = mainSlot().quest;
  if (!quest) return mainSlot().state == ended;
  return quest->number > number || (quest->number == readNumber && quest->isRead);
}

bool QuestBook::locksMenus() const {
  constexpr int unlockedFromLevel = 10;
  return isTutorialRunning() && player().getM_level() < unlockedFromLevel;
}

// The next functions return whether the tutorial locks something.

bool QuestBook::HoldSubMenuForTutorial(int menu, int variant) const {
  enum Menu { decoration = 1, clerks = 2, licenceMenu = 3 };
  constexpr int beautyLicences = 0;
  if (!locksMenus()) return false;
  const QuestData& quest = *mainSlot().quest;
  if (!quest.isRead) return true;
  switch (menu) {
    case decoration: return quest.number != placeFurniture;
    case clerks: return quest.number != hireClerk;
    case licenceMenu: return quest.number != learnLicence || variant != beautyLicences;
    default: return true;
  }
}

bool QuestBook::HoldScrollForQuest(int questNumber, int) const {
  if (!locksMenus()) return false;
  return mainSlot().quest->number == questNumber && !mainSlot().quest->isComplete();
}

bool QuestBook::HoldMenuInBtnForQuest(int screen, int button) const {
  enum Screen { staffScreen = 4, decorationMode = 5 };
  enum Button { hire = 4, place = 1, goElsewhere = 3, cancel = 4 };
  if (!locksMenus()) return false;
  const QuestData& quest = *mainSlot().quest;
  if (screen == staffScreen) return quest.number == hireClerk && !quest.isComplete() && button != hire;
  if (screen != decorationMode || quest.number != placeFurniture) return false;
  // When the furniture is placed, the player can't cancel or go elsewhere until the quest is over.
  return quest.isComplete() ? button == goElsewhere || button == cancel : button != place;
}
