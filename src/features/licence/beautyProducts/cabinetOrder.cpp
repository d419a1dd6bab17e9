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
  if (seconds > minute) return std::to_string(seconds / minute) + "분";
  return std::to_string(seconds) + "초";
}

int cabinetOrder::immediateDeliveryPrice(const BeautyMtrlData& material, int secondsLeft) {
  if (material.cash <= 0 || secondsLeft <= 0) return 0;
  const int secondsPerCash = std::max(material.Time / material.cash, 1);
  // Part of a cash costs a whole one, but the price never rises above the one in the table.
  const bool roundsUp = secondsLeft % secondsPerCash != 0 && secondsLeft < material.cash * secondsPerCash;
  return secondsLeft / secondsPerCash + roundsUp;
}

GameSceneTouch* cabinetOrder::tappedCabinet() {
  const GameScene* play = ZupUtility::getGameScene();
  return play ? play->touchHandler() : nullptr;
}

void cabinetOrder::endOrder(Outcome outcome, int cash, int orderedAmount) {
  if (const GameSceneTouch* tapped = tappedCabinet())
    ZupSendDataBeautyProducts::callDataBeautyProductsgather(tapped->getBpKey(), outcome, cash, orderedAmount);
}
