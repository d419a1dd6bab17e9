#include "src/data/DecoPop.h"

#include <algorithm>

#include "src/data/ZupGameData.h"
#include "src/data/tables/Levels.h"

int DecoPop::getPopPointMax() {
  const PopularityData* row = PopularityManager::getInstance()->getItemByLevel(player().getM_level());
  return row ? std::max(row->maxPoints, 0) : 0;
}

int DecoPop::getLowestLevelFor(int points) {
  int lowestLevel = 0;
  for (const PopularityData* row : PopularityManager::getInstance()->getList())
    if (row->maxPoints >= points && (!lowestLevel || row->level < lowestLevel)) lowestLevel = row->level;
  return lowestLevel;
}

int DecoPop::getMaxPopularPoint(int extraPoints) {
  const int64_t total = points().furniture + points().clothes + extraPoints;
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
