#include "src/data/DecoPop.h"

#include <algorithm>

#include "src/data/ZupGameData.h"
#include "src/data/tables/Levels.h"

int DecoPop::getPopPointMax() {
  const PopularityData* level = PopularityManager::getInstance()->getItemByLevel(player().getM_level());
  return level ? std::max(level->max, 0) : 0;
}

int DecoPop::getLevelFor(int points) {
  int lowest = 0;
  for (const PopularityData* row : PopularityManager::getInstance()->getList())
    if (row->max >= points && (!lowest || row->level < lowest)) lowest = row->level;
  return lowest;
}

int DecoPop::getMaxPopularPoint(int extra) {
  const int64_t total = points().furniture + points().clothes + extra;
  return static_cast<int>(std::clamp<int64_t>(total, 0, getPopPointMax()));
}

int DecoPop::getPopPointPercent() {
  const int64_t maximum = getPopPointMax();
  return maximum ? static_cast<int>(int64_t{100} * getCurrentPopPoint() / maximum) : 0;
}

DecoPop::Points& DecoPop::points() {
  static Points points;
  return points;
}
