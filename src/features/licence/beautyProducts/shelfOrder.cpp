#include "src/features/licence/beautyProducts/shelfOrder.h"

#include <algorithm>

#include "src/data/tables/Materials.h"
#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"
#include "src/play/GameScene.h"
#include "src/play/touch/GameSceneTouch.h"

std::string shelfOrder::deliveryTime(int seconds) {
  constexpr int minute = 60, hour = 3600, day = 86400;
  if (seconds >= day) return std::to_string(seconds / day) + "일";
  if (seconds >= hour) return std::to_string(seconds / hour) + "시간";
  if (seconds > minute) return std::to_string(seconds / minute) + "분";
  return std::to_string(seconds) + "초";
}

int shelfOrder::immediateDeliveryPrice(const BeautyMtrlData& material, int secondsLeft) {
  if (material.cash <= 0 || secondsLeft <= 0) return 0;
  const int perPoint = std::max(material.Time / material.cash, 1);
  const bool isBegun = secondsLeft % perPoint != 0 && secondsLeft < material.cash * perPoint;
  return secondsLeft / perPoint + isBegun;
}

GameSceneTouch* shelfOrder::shelf() {
  const GameScene* play = ZupUtility::getGameScene();
  return play ? play->touch() : nullptr;
}

void shelfOrder::end(End how, int cash, int material) {
  if (const GameSceneTouch* chosen = shelf())
    ZupSendDataBeautyProducts::callDataBeautyProductsgather(chosen->getBpKey(), how, cash, material);
}
