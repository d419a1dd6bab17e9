#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBox.h"

#include <algorithm>

#include "src/app/Text.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxMenu.h"
#include "src/features/commerce/mysteryBoxes/boxShops.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/Screen.h"
#include "src/ui/faces/Portrait.h"
#include "src/ui/uiutil.h"

namespace {

constexpr char folder[] = "UI_Resources/Image_UI_Mysterybox/";

const Screen mysteryShopScreen({.state = inFront::mysteryShop,
                                .opensFrom = Screen::ownShop,
                                .needsLoadedShop = true,
                                .coversShop = true,
                                .open = [](auto&) { Screen::show<GameSceneMysteryBox>(); }});

}  // namespace

GameSceneMysteryBox::GameSceneMysteryBox() {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/mysterybox_main.xml");
  addHeading("미스테리 샵");
  addChild(new MoneyDisplay({Money::gold, Money::cash, Money::goldKeys}));
  auto* keeper = new Portrait(Portrait::mysteryBoxKeeper);
  keeper->setPosition({321, -14});
  addChild(keeper);
}

void GameSceneMysteryBox::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "btn_close") addButton(id, {this, &GameSceneMysteryBox::BackToGamePlay});
  else if (id == "sp_license") addShopButton(id, boxShops::licences);
  else if (id == "sp_furniture") addShopButton(id, boxShops::furniture);
  else if (id == "sp_custume") addShopButton(id, boxShops::costumes);
  else if (Node* bubble = id == "sp_bubble" ? createSprite(id) : nullptr)
    uiutil::addText(*bubble, "이곳엔 이 몸이 준비한\n특별한 라이선스, 가구,\n점원복이 준비되있지.", 10, {94, 40, 0},
                    {78, 42});
}

void GameSceneMysteryBox::addShopButton(const std::string& id, int shop) {
  constexpr Color white{255, 255, 255};
  cUIButton* button = shopButtons_[shop] = addButton(id, {this, &GameSceneMysteryBox::onBtnIconBox});
  if (!button) return;
  const float middleX = button->size().width / 2, height = button->size().height;
  const auto boxes = boxShops::unlockedBoxes(shop);
  uiutil::addText(*button, boxShops::shopNames[shop], 13, white, {middleX, height - 12});
  uiutil::addText(*button, boxes.empty() ? "준비중" : MakeStr("박스 %d개", static_cast<int>(boxes.size())), 11, white,
                  {middleX, 13});
  const bool hasNewBox = std::ranges::find(boxes, 1, &BoxListData::New) != boxes.end();
  if (hasNewBox) uiutil::addPicture(*button, "mysterybox_mark_new-hd", folder, {22, height - 42});
}

/// Called when the player taps one of the shops.
void GameSceneMysteryBox::onBtnIconBox(ZupSpriteTouch* button) {
  const auto shop = static_cast<int>(std::ranges::find(shopButtons_, button) - shopButtons_.begin());
  if (boxShops::unlockedBoxes(shop).empty()) return;
  returnToShop();
  openMysteryBoxMenu(shop);
}
