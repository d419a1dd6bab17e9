#include <algorithm>
#include <cmath>

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"

void ZupGameData::addAP() {
  if (actionPoints < actionPointLimit && lastAddAPtime) {
    const int64_t period = getAddAPWaitTime(level) / 1000;
    const int64_t pointsAPeriod = getAddAPWaitTime(level) / getAddAPinterval(level);
    const int64_t now = ZupUtility::getCurrentTimeSecond();
    const int64_t passed = now - lastAddAPtime;
    if (passed > period) {
      const int64_t grown = actionPoints + passed / period * pointsAPeriod;
      actionPoints = static_cast<int>(std::min<int64_t>(grown, actionPointLimit));
      lastAddAPtime = actionPoints < actionPointLimit ? now - passed % period : 0;
      ZupSendData::saveAP();
    }
  }
  if (actionPoints >= actionPointLimit && actionPointLimit > 1) {
    actionPoints = actionPointLimit;
    lastAddAPtime = 0;
  }
}

void ZupGameData::APCharge(int kind) {
  switch (kind) {
    case 1: actionPoints += static_cast<int>(std::ceil(0.3 * actionPointLimit)); break;
    case 2: actionPoints += static_cast<int>(std::ceil(0.5 * actionPointLimit)); break;
    case 3:
    case 4: actionPoints += actionPointLimit; break;
  }
  if (actionPoints > actionPointLimit || kind == 4) {
    actionPoints = actionPointLimit;
    lastAddAPtime = 0;
  }
  ZupSendData::saveAP();
}

void ZupGameData::LevelUp() {
  ZupSendData::callConfirmLevelUp();
  actionPoints = actionPointLimit;
}
