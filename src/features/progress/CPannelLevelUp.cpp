#include "src/features/progress/CPannelLevelUp.h"

#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"

CPannelLevelUp* CPannelLevelUp::create(int contents) {
  using enum LevelTables::LevelUpContent;
  static constexpr std::pair<LevelTables::LevelUpContent, const char*> slots[] = {{clerkSlot, "employee"},
                                                                                  {mannequinSlot, "mannequin"},
                                                                                  {dressRoomSlot, "dressroom"},
                                                                                  {machineSlot, "sewing"},
                                                                                  {hangerSlot, "hanger"}};
  std::vector<std::string> pictures;
  for (const auto& [slot, name] : slots)
    if (contents & slot) pictures.push_back(std::string("Image_UI_popup/phone/levelup/icon_") + name);

  constexpr int fanfare = 44, toTheLimit = 4;
  auto* panel = new CPannelLevelUp({"추가 배치 가능 아이템 목록", pictures}, fanfare);
  panel->setPopupAnimation();
  player().APCharge(toTheLimit);
  ZupSendData::callOrderListR(0);
  return panel;
}
