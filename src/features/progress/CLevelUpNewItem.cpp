#include "src/features/progress/CLevelUpNewItem.h"

#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Licences.h"
#include "src/ui/Screen.h"
#include "src/ui/icons.h"
#include "src/ui/uiutil.h"

namespace {

/// Puts a picture into a frame, with its name below. The picture's own middle must be at (0, 0).
Node* createItem(Node* picture, const std::string& name) {
  auto* item = new Node;
  uiutil::addPicture(*item, "slot", "UI_Resources/Image_UI_LevelUp/", {});
  picture->setPosition({0, 9});
  item->addChild(picture);
  constexpr float nameWidth = 66;
  uiutil::fitText(uiutil::addText(*item, name, 9, textColors::brown, {0, -26}), nameWidth);
  return item;
}

auto newFurnitureAt(int level) { return FurnituresManager::getInstance()->getListAllByLevel(level); }
/// The new licences that the player can learn. Leaves out licences of a higher grade (`IcType`), which can't be
/// learnt: the player gets them by levelling up other licences, or as rewards.
auto newLicencesAt(int level) {
  auto licences = LicenseManager::getInstance()->getListByLevel(level);
  std::erase_if(licences, [](const LicenseData* licence) { return licence->IcType > 0; });
  return licences;
}

}  // namespace

bool CLevelUpNewItem::hasNewItems(int level) {
  return !newFurnitureAt(level).empty() || !newLicencesAt(level).empty();
}

void CLevelUpNewItem::open(int level, const OnClosed& onClosed) {
  const auto requestBonusAndContinue = [onClosed] {
    if (!QuestBook::getInstance()->IsOnTutorial()) player().checkDailyBonus();  // asks the server once a day
    if (onClosed) onClosed();
  };
  Screen::showPopup(new CLevelUpNewItem(level, requestBonusAndContinue), inFront::levelUp);
}

CLevelUpNewItem::CLevelUpNewItem(int level, const OnClosed& onClosed) : PrizePopup(onClosed) {
  playEffect(ZupSoundManager::reward);
  const auto furniture = newFurnitureAt(level);
  const auto licences = newLicencesAt(level);
  const bool hasFurnitureAndLicences = !furniture.empty() && !licences.empty();
  load(hasFurnitureAndLicences ? "UI_Resources/notice-big.xml" : "UI_Resources/notice-small.xml");
  addTitle("신규 아이템");
  celebrate();

  constexpr float firstRowFromTop = 100;
  nextRowY_ = size().height - firstRowFromTop;
  addRow("새로운 가구로 샵을 꾸며 보세요", furniture.size(), [furniture](int index) {
    return createItem(icons::furniture(*furniture[index], {}, 0.7f), furniture[index]->Name);
  });
  addRow("새로운 라이선스를 배울 수 있어요", licences.size(), [licences](int index) {
    return createItem(icons::licence(*licences[index], {}, 0.7f), licences[index]->Name);
  });
}

void CLevelUpNewItem::addRow(const std::string& text, size_t count, const FadingPages::NodeFactory& createNode) {
  if (count == 0) return;
  constexpr float textAboveRow = 50, itemSpacing = 82, rowHeight = 106;
  addText(text, 11, textColors::brown, {size().width / 2, nextRowY_ + textAboveRow});
  auto* items = new FadingPages(static_cast<int>(count), itemSpacing, createNode);
  items->setPosition({size().width / 2, nextRowY_});
  addChild(items, zAboveScript);
  nextRowY_ -= rowHeight;
}
