#include "src/world/furniture/FurnitureFunc.h"

#include <algorithm>

#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/world/furniture/CFurnitureData.h"
#include "src/world/furniture/CFurnitureMng.h"

bool CFurnitureMtrl::init() {
  // The server gives a key to a new cabinet when the shop is saved.
  if (PlayState::current().isInteriorMode) return true;
  const auto* record = CFurnitureMng::sharedMng()->getInfoFurnitureFunc(tile(), getKind());
  if (!record) return false;
  constexpr int secondsUntilReturned = 2 * 60 * 60;
  const int64_t secondsSinceArrival = ZupUtility::getCurrentTimeSecond() - record->end;
  // The server may report a finished order as `idle`.
  const bool isOrdered = record->state != idle || record->orderedAmount > 0;
  const bool hasArrived = isOrdered && secondsSinceArrival > 0 && secondsSinceArrival < secondsUntilReturned;
  setKeyForDB(record->key);
  end_ = record->end;
  setOrder(hasArrived ? int{orderFinished} : record->state, record->orderedAmount);
  return true;
}

void CFurnitureMtrl::setOrder(int newState, int amount) {
  state = static_cast<State>(newState);
  orderedAmount_ = amount;
}

bool CFurnitureStand::init() {
  if (PlayState::current().isInteriorMode) {
    setTimeForDB(CFurnitureData::getRewardTimeForStand(getType()));
    return true;
  }
  const auto* record = CFurnitureMng::sharedMng()->getInfoFurnitureFunc(tile(), getKind());
  if (!record) return false;
  setKeyForDB(record->key);
  end_ = record->end;
  return true;
}

int64_t CFurnitureStand::getTimeForDB() const {
  return std::max<int64_t>(end_ - ZupUtility::getCurrentTimeSecond(), 0);
}

void CFurnitureStand::setTimeForDB(int64_t secondsLeft) { end_ = ZupUtility::getCurrentTimeSecond() + secondsLeft; }

std::array<int, 3> CFurnitureStand::getFormattedLeftTime() const {
  const auto seconds = static_cast<int>(std::min<int64_t>(getTimeForDB(), 99 * 3600 + 3599));  // 99:59:59
  return {seconds / 3600, seconds / 60 % 60, seconds % 60};
}
