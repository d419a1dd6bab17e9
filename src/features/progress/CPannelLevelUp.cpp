#include "src/features/progress/CPannelLevelUp.h"

#include "src/data/LevelUpManager.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/progress/CLevelUpNewItem.h"

namespace {

void showNewItems(int level) {
  if (CLevelUpNewItem::hasNewItems(level)) CLevelUpNewItem::open(level, nullptr);
}

}  // namespace

CPannelLevelUp* CPannelLevelUp::create() {
  constexpr int ordersOfAnyStatus = 0;
  const auto onClosed = [level = LevelUpManager::getInstance()->newLevel] { showNewItems(level); };
  auto* panel = new CPannelLevelUp("추가 배치 가능 아이템 목록", ZupSoundManager::newLevelOrAward, onClosed);
  panel->setPopupAnimation();
  player().APCharge(ZupGameData::fillUp);
  ZupSendData::callOrderListR(ordersOfAnyStatus);  // also updates the list of clothes that friends have ordered
  return panel;
}
