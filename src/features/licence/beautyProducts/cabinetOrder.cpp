#include "src/features/licence/beautyProducts/cabinetOrder.h"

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

GameSceneTouch* cabinetOrder::cabinetTouchHandler() {
  const GameScene* gameScene = ZupUtility::getGameScene();
  return gameScene ? gameScene->touchHandler() : nullptr;
}

void cabinetOrder::endOrder(Outcome outcome, int cash, int orderedAmount) {
  if (const GameSceneTouch* touchHandler = cabinetTouchHandler())
    ZupSendDataBeautyProducts::callDataBeautyProductsgather(/*cabinetKey=*/touchHandler->getBpKey(), outcome, cash,
                                                            orderedAmount);
}
