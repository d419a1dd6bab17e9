#include <algorithm>
#include <cmath>

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"

/// Action points grow in periods: each period adds several points at its end.
void ZupGameData::addAP() {
  if (actionPoints < maxActionPoints && actionPointsGrewAt) {
    const int64_t secondsPerPeriod = getAddAPWaitTime(level) / 1000;
    const int64_t pointsPerPeriod = getAddAPWaitTime(level) / getAddAPinterval(level);
    const int64_t now = ZupUtility::getCurrentTimeSecond();
    const int64_t secondsPassed = now - actionPointsGrewAt;
    if (secondsPassed > secondsPerPeriod) {
      const int64_t newPoints = actionPoints + secondsPassed / secondsPerPeriod * pointsPerPeriod;
      actionPoints = static_cast<int>(std::min<int64_t>(newPoints, maxActionPoints));
      actionPointsGrewAt = actionPoints < maxActionPoints ? now - secondsPassed % secondsPerPeriod : 0;
      ZupSendData::saveAP();
    }
  }
  // The limit is 1 until the real limit is known.
  if (actionPoints >= maxActionPoints && maxActionPoints > 1) {
    actionPoints = maxActionPoints;
    actionPointsGrewAt = 0;
  }
}

void ZupGameData::APCharge(int kind) {
  switch (kind) {
    case add30Percent: actionPoints += static_cast<int>(std::ceil(0.3 * maxActionPoints)); break;
    case add50Percent: actionPoints += static_cast<int>(std::ceil(0.5 * maxActionPoints)); break;
    case add100Percent:
    case fillUp: actionPoints += maxActionPoints; break;
  }
  if (actionPoints > maxActionPoints || kind == fillUp) {
    actionPoints = maxActionPoints;
    actionPointsGrewAt = 0;
  }
  ZupSendData::saveAP();
}

void ZupGameData::LevelUp() {
  ZupSendData::callConfirmLevelUp();
  actionPoints = maxActionPoints;
}
