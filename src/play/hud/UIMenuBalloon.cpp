#include "src/play/hud/UIMenuBalloon.h"

#include <map>

#include "src/app/Text.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Notices.h"
#include "src/ui/uiutil.h"

void UIMenuBalloon::createControl(const SpriteResource& element) {
  using Levels = SubMenuCapData;
  static const std::map<std::string, int Levels::*> menus{{"bl0", &Levels::shop},    {"bl1", &Levels::employee},
                                                          {"bl2", &Levels::license}, {"bl3", &Levels::mtrlshop},
                                                          {"bl4", &Levels::cash},    {"bl5", &Levels::training}};
  const auto menu = menus.find(element.id);
  if (menu == menus.end()) return;
  const int level = Levels::getInstance()->*menu->second;
  if (level <= player().getM_level()) return;
  if (Node* balloon = createSprite(element.id))
    uiutil::addText(*balloon, MakeStr("LV.%d 이상", level), 9, textColors::brown, {balloon->size().width / 2, 25});
}
