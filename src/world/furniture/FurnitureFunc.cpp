#include "src/world/furniture/FurnitureFunc.h"

#include <algorithm>

#include "src/app/ZupUtility.h"
#include "src/app/deliveryTimeout.h"
#include "src/data/PlayState.h"
#include "src/world/furniture/CFurnitureData.h"
#include "src/world/furniture/CFurnitureMng.h"

bool CFurnitureMtrl::init() {
  // While the player furnishes the shop, this is a new cabinet. The server gives it a key when the shop is saved.
  if (PlayState::current().isFurnishingShop) return true;
  const auto* record = CFurnitureMng::sharedMng()->getInfoFurnitureFunc(tile(), getKind());
  if (!record) return false;
  // Every delivery waits at least this long for the player. After this time, play/hud/CabinetSigns.cpp decides
  // whether it has gone back to the seller.
  constexpr int minWaitingSeconds = deliveryTimeout(/*deliverySeconds=*/0);
  const int64_t secondsSinceArrival = ZupUtility::getCurrentTimeSecond() - record->endTime;
  // The server may report the state `idle` although an order has arrived.
  const bool isOrdered = record->state != idle || record->orderedAmount > 0;
  const bool hasArrived = isOrdered && secondsSinceArrival > 0 && secondsSinceArrival < minWaitingSeconds;
  setKeyForDB(record->key);
  deliveryTime_ = record->endTime;
  setOrder(hasArrived ? int{deliveryArrived} : record->state, record->orderedAmount);
  return true;
}

void CFurnitureMtrl::setOrder(int orderState, int amount) {
  state = static_cast<State>(orderState);
  orderedAmount_ = amount;
}

bool CFurnitureStand::init() {
  if (PlayState::current().isFurnishingShop) {
    setTimeForDB(CFurnitureData::getRewardTimeForStand(getType()));
    return true;
  }
  const auto* record = CFurnitureMng::sharedMng()->getInfoFurnitureFunc(tile(), getKind());
  if (!record) return false;
  setKeyForDB(record->key);
  salesEndTime_ = record->endTime;
  return true;
}

int64_t CFurnitureStand::getTimeForDB() const {
  return std::max<int64_t>(salesEndTime_ - ZupUtility::getCurrentTimeSecond(), 0);
}

void CFurnitureStand::setTimeForDB(int64_t secondsLeft) {
  salesEndTime_ = ZupUtility::getCurrentTimeSecond() + secondsLeft;
}

std::array<int, 3> CFurnitureStand::getFormattedLeftTime() const {
  constexpr int64_t maxSeconds = 99 * 3600 + 3599;  // 99:59:59
  const auto seconds = static_cast<int>(std::min(getTimeForDB(), maxSeconds));
  return {seconds / 3600, seconds / 60 % 60, seconds % 60};
}
