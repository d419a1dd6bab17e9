#include "src/features/commerce/GameSceneMysteryBoxMenuDP.h"

#include "src/app/Text.h"
#include "src/features/commerce/boxShops.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255};

}  // namespace

GameSceneMysteryBoxMenuDP::GameSceneMysteryBoxMenuDP(int shop, const BoxListData& box) : shop_(shop), box_(box) {
  setScale(1);  // it grows with its screen
  setSize({106, 228});
}

void GameSceneMysteryBoxMenuDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == boxShops::elements[shop_]) createSprite(id);
  else if (id == "sp_new" && box_.New == 1) createSprite(id, 2);
}

void GameSceneMysteryBoxMenuDP::loadSprite() {
  load("UI_Resources/mysterybox_menu_list.xml");
  addChild(new CDownloadObjIcon({.folder = "/Mysterybox", .file = box_.Bimg + ".png", .position = {53, 128}}), 1);
  uiutil::fitText(addText(box_.BoxName, 11, white, {53, 214}), 94);
  constexpr float inTheBand = 22;
  addText(IntToStr(box_.Price1), 11, white, {32, inTheBand}, {0, 0.5f});
  addText(IntToStr(box_.Price2), 11, white, {76, inTheBand}, {0, 0.5f});
}

bool GameSceneMysteryBoxMenuDP::touchEndedWithLocation(Point point) {
  if (!isAt(point)) return false;
  onCallFn();
  return true;
}
