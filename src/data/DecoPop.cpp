#include "src/data/DecoPop.h"

#include <algorithm>

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/cZupPlistManager.h"

int DecoPop::getPopPointMax() {
  const auto rows = cZupPlistManager::GetInstance()->rows("popBase.plist");
  for (const Row& row : *rows)
    if (ZupUtility::valueForKeyInt("level", row) == player().getM_level())
      return std::max(ZupUtility::valueForKeyInt("max", row), 0);
  return 0;
}

int DecoPop::getLevelFor(int points) {
  int lowest = 0;
  for (const Row& row : *cZupPlistManager::GetInstance()->rows("popBase.plist")) {
    const int level = ZupUtility::valueForKeyInt("level", row);
    if (ZupUtility::valueForKeyInt("max", row) >= points && (!lowest || level < lowest)) lowest = level;
  }
  return lowest;
}

int DecoPop::getMaxPopularPoint(int extra) {
  const int64_t all = points().furniture + points().clothes + extra;
  return static_cast<int>(std::clamp<int64_t>(all, 0, getPopPointMax()));
}

int DecoPop::getPopPointPercent() {
  const int64_t most = getPopPointMax();
  return most ? static_cast<int>(int64_t{100} * getCurrentPopPoint() / most) : 0;
}

DecoPop::Points& DecoPop::points() {
  static Points points;
  return points;
}
