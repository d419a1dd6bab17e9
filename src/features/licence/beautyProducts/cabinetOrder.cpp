#include "src/features/licence/beautyProducts/cabinetOrder.h"

#include <algorithm>

#include "src/data/tables/Materials.h"
#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"
#include "src/play/GameScene.h"
#include "src/play/touch/GameSceneTouch.h"

std::string cabinetOrder::durationText(int seconds) {
  constexpr int minute = 60, hour = 3600, day = 86400;
  if (seconds >= day) return std::to_string(seconds / day) + "일";
  if (seconds >= hour) return std::to_string(seconds / hour) + "시간";
  // Exactly one minute is written as 60 seconds.
  if (seconds > minute) return std::to_string(seconds / minute) + "분";
  return std::to_string(seconds) + "초";
}

int cabinetOrder::immediateDeliveryPrice(const BeautyMtrlData& products, int secondsLeft) {
  if (products.cashToDeliverNow <= 0 || secondsLeft <= 0) return 0;
  const int secondsPerCash = std::max(products.Time / products.cashToDeliverNow, 1);
  // The price is rounded up to whole cash, unless it has already reached the one in the table.
  const bool roundsUp = secondsLeft % secondsPerCash != 0 && secondsLeft < products.cashToDeliverNow * secondsPerCash;
  return secondsLeft / secondsPerCash + roundsUp;
}

GameSceneTouch* cabinetOrder::cabinetTouchHandler() {
  const GameScene* gameScene = ZupUtility::getGameScene();
  return gameScene ? gameScene->touchHandler() : nullptr;
}

void cabinetOrder::endOrder(Outcome outcome, int cash, int orderedAmount) {
  if (const GameSceneTouch* touchHandler = cabinetTouchHandler())
    ZupSendDataBeautyProducts::callDataBeautyProductsgather(/*cabinetKey=*/touchHandler->getBpKey(), outcome, cash,
                                                            orderedAmount);
}
