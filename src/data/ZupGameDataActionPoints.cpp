#include <algorithm>
#include <cmath>

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"

void ZupGameData::addAP() {
  if (actionPoints < actionPointLimit && actionPointsGrewAt) {
    const int64_t secondsPerPeriod = getAddAPWaitTime(level) / 1000;
    const int64_t pointsPerPeriod = getAddAPWaitTime(level) / getAddAPinterval(level);
    const int64_t now = ZupUtility::getCurrentTimeSecond();
    const int64_t secondsPassed = now - actionPointsGrewAt;
    if (secondsPassed > secondsPerPeriod) {
      const int64_t newPoints = actionPoints + secondsPassed / secondsPerPeriod * pointsPerPeriod;
      actionPoints = static_cast<int>(std::min<int64_t>(newPoints, actionPointLimit));
      actionPointsGrewAt = actionPoints < actionPointLimit ? now - secondsPassed % secondsPerPeriod : 0;
      ZupSendData::saveAP();
    }
  }
  // A limit of 1 is only the initial value.
  if (actionPoints >= actionPointLimit && actionPointLimit > 1) {
    actionPoints = actionPointLimit;
    actionPointsGrewAt = 0;
  }
}

void ZupGameData::APCharge(int kind) {
  switch (kind) {
    case add30Percent: actionPoints += static_cast<int>(std::ceil(0.3 * actionPointLimit)); break;
    case add50Percent: actionPoints += static_cast<int>(std::ceil(0.5 * actionPointLimit)); break;
    case add100Percent:
    case fillUp: actionPoints += actionPointLimit; break;
  }
  if (actionPoints > actionPointLimit || kind == fillUp) {
    actionPoints = actionPointLimit;
    actionPointsGrewAt = 0;
  }
  ZupSendData::saveAP();
}

/// Called after the level has risen.
void ZupGameData::LevelUp() {
  ZupSendData::callConfirmLevelUp();
  actionPoints = actionPointLimit;
}
