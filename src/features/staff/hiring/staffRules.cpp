#include "src/features/staff/hiring/staffRules.h"

#include <algorithm>

#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Levels.h"

bool staffButton::isLockedByTutorial(int button) {
  constexpr int staffScreen = 4;  // the tutorial's number for it
  return QuestBook::getInstance()->HoldMenuInBtnForQuest(staffScreen, button);
}

int ClerkJob::requiredLevel() const { return LevelDataManager::getInstance()->getJobLevel(levelTableIndex); }
bool ClerkJob::isOpen() const { return player().getM_level() >= requiredLevel(); }

/// The shop master isn't counted.
StaffCount StaffCount::current() {
  const LevelCapData* level = LevelCapManager::getInstance()->getItemByLevel(player().getM_level());
  const auto clerks = static_cast<int>(Shop::shown().clerks.size());
  const auto specialIdle = std::ranges::count_if(Shop::shown().idleClerks, &Clerk::isTemporary);
  return {clerks > 0 ? clerks - 1 : 0, static_cast<int>(specialIdle), level ? level->Npc : 0};
}
