#include "src/features/quests/questWindowParts.h"

#include "engine/Label.h"
#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/app/paths.h"
#include "src/data/quests/QuestData.h"
#include "src/data/tables/Furnitures.h"
#include "src/ui/UIBase.h"
#include "src/ui/faces/Portrait.h"
#include "src/ui/uiutil.h"

void questWindowParts::addCharacter(Node& screen, int character, Side side, float height) {
  if (character <= 0) return;
  auto* portrait = new Portrait(character);
  portrait->setPosition({side == right ? screen.size().width : 0, height});
  if (side == right) portrait->setScale(-1, 1);  // mirrors it, so that it looks to the middle
  screen.addChild(portrait);
}

void questWindowParts::writeName(const std::string& name, Node* plate) {
  if (!plate) return;
  constexpr float margin = 9;
  const Size size = plate->size();
  uiutil::fitText(uiutil::addText(*plate, name, 13, {255, 255, 255}, {size.width / 2, size.height / 2 + 1}),
                  size.width - 2 * margin);
}

Label* questWindowParts::addWrappedText(Node& screen, const std::string& text, int fontSize, Color color, float width,
                                        Point position, Point anchor) {
  auto* lines = new Label(text, fontFile, static_cast<float>(fontSize), {width, 0}, fonts::Align::left, color);
  lines->setAnchor(anchor);
  lines->setPosition(position);
  screen.addChild(lines, UIBase::zAboveScript);
  return lines;
}

std::string questWindowParts::rewardIconId(int rewardType) {
  switch (rewardType) {
    case QuestData::gold: return "sp_re_gold";
    case QuestData::experience: return "sp_re_xp";
    case QuestData::hearts: return "sp_re_heart";
    default: return "";
  }
}

std::string questWindowParts::rewardText(int rewardType, int value) {
  switch (rewardType) {
    case QuestData::gold: return "골드 " + groupDigits(value);
    case QuestData::experience: return "경험치 " + groupDigits(value);
    case QuestData::cash: return MakeStr("캐시 %d", value);
    case QuestData::hearts: return MakeStr("하트 %d", value);
    case QuestData::furniture: {
      const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(value);
      return piece ? piece->Name : "";
    }
    default: return "";
  }
}
