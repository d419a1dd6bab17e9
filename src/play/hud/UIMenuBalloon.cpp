#include "src/play/hud/UIMenuBalloon.h"

#include <map>

#include "src/app/Text.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Notices.h"
#include "src/ui/uiutil.h"

void UIMenuBalloon::createControl(const SpriteResource& element) {
  using Levels = SubMenuCapData;
  // The balloons in the layout script, and the levels that they show
  static const std::map<std::string, int Levels::*> balloonLevels{
      {"bl0", &Levels::shop},     {"bl1", &Levels::employee}, {"bl2", &Levels::license},
      {"bl3", &Levels::mtrlshop}, {"bl4", &Levels::cash},     {"bl5", &Levels::training}};
  const auto entry = balloonLevels.find(element.id);
  if (entry == balloonLevels.end()) return;
  const int level = Levels::getInstance()->*entry->second;
  if (level <= player().getM_level()) return;
  if (Node* balloon = createSprite(element.id))
    uiutil::addText(*balloon, MakeStr("LV.%d 이상", level), 9, textColors::brown, {balloon->size().width / 2, 25});
}
