#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxMenuDP.h"

#include "src/app/Text.h"
#include "src/data/ZupGameData.h"
#include "src/features/commerce/mysteryBoxes/BoxPrize.h"
#include "src/features/commerce/mysteryBoxes/boxShops.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255};

}  // namespace

GameSceneMysteryBoxMenuDP::GameSceneMysteryBoxMenuDP(int shop, const BoxListData& box) : shop_(shop), box_(box) {
  setScale(1);  // the screen around it is already scaled
  setSize({106, 228});
}

int GameSceneMysteryBoxMenuDP::levelToReach() const {
  const int requiredLevel = BoxItemsDataManager::getInstance()->firstLevelWithContent(box_);
  return requiredLevel > player().getM_level() ? requiredLevel : 0;
}

void GameSceneMysteryBoxMenuDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  const bool isLocked = levelToReach();
  if (id == boxShops::elementIds[shop_]) createSprite(id);
  else if (id == "sp_new" && box_.New == 1 && !isLocked) createSprite(id, 2);
  else if (id.starts_with("price_") && !isLocked) createSprite(id, 1);
}

void GameSceneMysteryBoxMenuDP::loadSprite() {
  load("UI_Resources/mysterybox_menu_list.xml");
  constexpr Color lockedColor{140, 110, 185}, normalColor{255, 255, 255};
  const int requiredLevel = levelToReach();  // 0 if the player can open the box
  addChild(new CDownloadObjIcon({.folder = "/Mysterybox",
                                 .file = box_.Bimg + ".png",
                                 .position = {53, 142},
                                 .color = requiredLevel ? lockedColor : normalColor}),
           1);
  uiutil::fitText(addText(box_.BoxName, 11, white, {53, 216.5f}), 94);
  if (requiredLevel) addText(MakeStr("레벨 %d에 만나요!", requiredLevel), 11, white, {53, 22});
  else showOffer();
}

void GameSceneMysteryBoxMenuDP::showOffer() {
  constexpr Color rosy{201, 42, 114};
  addText(IntToStr(box_.Price1), 11, white, {34, 22}, {0, 0.5f});  // in gold keys
  addText(IntToStr(box_.Price2), 11, white, {79, 22}, {0, 0.5f});  // in cash
  const auto items = boxShops::prizes(shop_, box_.BoxID);
  if (items.empty()) return;
  // The server doesn't open a box of licences if the player has them all. prizes() returns new licences first, then
  // gold and experience, and then the licences that the player has. So the player has them all if the last prize is
  // such a licence, and the first one is gold or experience.
  const bool isWithoutNewLicence =
      boxShops::isOwnedLicence(*items.back()) && items.front()->ItemType != BoxPrize::licence;
  if (isWithoutNewLicence) return (void)addText("모두 배웠어요!", 12, rosy, {53, 62});
  addText("이런 것도 나와요!", 9, textColors::brown, {53, 72});
  uiutil::fitText(addText(items.front()->ItemName, 12, rosy, {53, 56}), 92);
}

bool GameSceneMysteryBoxMenuDP::touchEndedWithLocation(Point point) {
  if (!containsWindowPoint(point)) return false;
  if (!levelToReach()) onCallFn();
  return true;
}
