#include <algorithm>
#include <climits>

#include "src/app/maxPlayerLevel.h"
#include "src/data/LevelUpManager.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Levels.h"
#include "src/data/tables/Notices.h"

namespace {

int addWithinLimits(int64_t amount, int64_t change) {
  return static_cast<int>(std::clamp<int64_t>(amount + change, 0, INT_MAX));
}

}  // namespace

void ZupGameData::reduceGold(int64_t value) {
  const bool wouldOverflow = value < 0 && gold > INT64_MAX + value;
  gold = wouldOverflow ? INT64_MAX : std::max<int64_t>(gold - value, 0);
}

void ZupGameData::addCash(int value) { cash = addWithinLimits(cash, value); }

void ZupGameData::reduceCash(int value) { addCash(-value); }

void ZupGameData::addHearts(int64_t value) { hearts = addWithinLimits(hearts, value); }

void ZupGameData::addM_BMP(int value) { beautyProducts = addWithinLimits(beautyProducts, value); }

void ZupGameData::addGoldKey(int64_t value) { goldKeys = std::max<int64_t>(goldKeys + value, 0); }

void ZupGameData::setM_level(int value) { level = std::clamp(value, 1, maxPlayerLevel); }

void ZupGameData::setEXPinit(int value) {
  // During a visit, the server's replies are about the friend, not about the player.
  if (!isVisitingFriend()) experience = value;
}

void ZupGameData::setEXP(int value) {
  if (value == experience) return;
  setEXPinit(value);
  // Announces a new service if the player now has enough experience for it.
  NewServiceDataManager::getInstance()->IsPopUpNewService(level, experience);
}

void ZupGameData::addEXP(int delta) {
  experience = static_cast<int>(std::min<int64_t>(int64_t{experience} + delta, INT_MAX));
  const auto* row = LevelDataManager::getInstance()->getItemByLevel(level);
  if (row && row->expMAX > 0 && experience >= row->expMAX && level < maxPlayerLevel) {
    experience -= row->expMAX;
    setM_level(level + 1);
    actionPoints = maxActionPoints;
    LevelUpManager::getInstance()->setM_bLevelUp(true);  // announces the new level
  }
  NewServiceDataManager::getInstance()->IsPopUpNewService(level, experience);
}
