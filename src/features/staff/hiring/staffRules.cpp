#include "src/features/staff/hiring/staffRules.h"

#include <algorithm>

#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Levels.h"

bool isOnlyHiringAllowed() {
  constexpr int staffScreen = 4, anyOtherButton = 1;  // the tutorial's numbers
  return QuestBook::getInstance()->HoldMenuInBtnForQuest(staffScreen, anyOtherButton);
}

int ClerkJob::requiredLevel() const { return LevelDataManager::getInstance()->getJobLevel(jobFamily); }
bool ClerkJob::isUnlocked() const { return player().getM_level() >= requiredLevel(); }

StaffCount StaffCount::current() {
  const LevelCapData* level = LevelCapManager::getInstance()->getItemByLevel(player().getM_level());
  const auto clerks = static_cast<int>(Shop::shown().clerks.size());
  const auto idleSpecialCount = std::ranges::count_if(Shop::shown().idleClerks, &Clerk::isTemporary);
  // `Npc` is how many clerks can be hired at this level.
  return {clerks > 0 ? clerks - 1 : 0, static_cast<int>(idleSpecialCount), level ? level->Npc : 0};
}
