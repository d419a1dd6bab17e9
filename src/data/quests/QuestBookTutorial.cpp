#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"

void QuestBook::CodiArrowInfo(int slot, bool hasArrived) {
  const QuestData* quest = get_cur_quest(slot);
  arrowStep_ = quest && quest->number == lastTutorialQuest && !quest->isComplete() && !hasArrived ? 1 : 0;
}

bool QuestBook::IsOnTutorial() const {
  const auto& quest = mainSlot().quest;
  return quest && quest->number >= 1 && quest->number <= lastTutorialQuest;
}

bool QuestBook::IsTutorialQuest() const { return !mainSlot().quest || isTutorialRunning(); }

bool QuestBook::IsQuestActive(int number, int readNumber) const {
  const auto& quest = mainSlot().quest;
  if (!quest) return mainSlot().state == ended;
  return quest->number > number || (quest->number == readNumber && quest->isRead);
}

bool QuestBook::locksMenus() const {
  constexpr int experienced = 10;
  return isTutorialRunning() && player().getM_level() < experienced;
}

bool QuestBook::HoldSubMenuForTutorial(int type, int index) const {
  enum Menu { decoration = 1, clerks = 2, licenceMenu = 3 };
  if (!locksMenus()) return false;
  const QuestData& quest = *mainSlot().quest;
  if (!quest.isRead) return true;
  switch (type) {
    case decoration: return quest.number != 5;
    case clerks: return quest.number != 4;
    case licenceMenu: return quest.number != 3 || index != 0;
    default: return true;
  }
}

bool QuestBook::HoldScrollForQuest(int step, int) const {
  if (!locksMenus()) return false;
  return mainSlot().quest->number == step && !mainSlot().quest->isComplete();
}

bool QuestBook::HoldMenuInBtnForQuest(int type, int index) const {
  enum Screen { staffScreen = 4, decorationMode = 5 };
  enum Button { hire = 4, place = 1, goElsewhere = 3, cancel = 4 };
  if (!locksMenus()) return false;
  const QuestData& quest = *mainSlot().quest;
  if (type == staffScreen) return quest.number == 4 && !quest.isComplete() && index != hire;
  if (type != decorationMode || quest.number != 5) return false;
  // When the furniture is placed, the player can't cancel or go elsewhere until the quest is over.
  return quest.isComplete() ? index == goElsewhere || index == cancel : index != place;
}
