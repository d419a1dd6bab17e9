#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxMenu.h"

#include <algorithm>
#include <iterator>

#include "src/data/ZupSoundManager.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxItem.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxMenuDP.h"
#include "src/features/commerce/mysteryBoxes/boxShops.h"
#include "src/ui/MoneyDisplay.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"

namespace {

const Screen mysteryBoxMenuScreen({.state = inFront::mysteryBoxMenu,
                                   .coversShop = true,
                                   .open = [](const Screen::Arguments& arguments) {
                                     constexpr int lastShop = static_cast<int>(boxShops::shopNames.size()) - 1;
                                     openMysteryBoxMenu(std::clamp(arguments[0], 0, lastShop));
                                   }});

}  // namespace

void openMysteryBoxMenu(int shop) { Screen::show<GameSceneMysteryBoxMenu>(shop); }

GameSceneMysteryBoxMenu::GameSceneMysteryBoxMenu(int shop) : shop_(shop) {
  load("UI_Resources/mysterybox_menu.xml");
  addHeading(boxShops::shopNames[shop] + std::string(" 박스"));
  addText("구매할 미스테리 박스를 선택해 주세요!", 11, {255, 242, 178}, {178, 268});
  addChild(new MoneyDisplay({Money::gold, Money::cash, Money::goldKeys}));
  setMysteryDPList();
}

void GameSceneMysteryBoxMenu::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "btn_close") addButton(id, {this, &GameSceneMysteryBoxMenu::BackToGamePlay});
  else if (id == "btn_back") addButton(id, {this, &GameSceneMysteryBoxMenu::onBtnBack}, "돌아가기");
  else if (id == boxShops::elementIds[shop_] || id == "sp_tabBg") createSprite(id);
}

void GameSceneMysteryBoxMenu::setMysteryDPList() {
  constexpr int cardsInView = 3;
  constexpr float cardDistance = 110;
  auto boxes = boxShops::unlockedBoxes(shop_);
  std::ranges::copy(boxShops::lockedBoxes(shop_), std::back_inserter(boxes));
  auto* list = new cUICustomScroll({375, 250});
  list->setPosition({4, 0});
  list->initScroll(cardsInView, static_cast<int>(boxes.size()));
  for (size_t i = 0; i < boxes.size(); ++i) {
    auto* card = new GameSceneMysteryBoxMenuDP(shop_, *boxes[i]);
    card->setPosition({cardDistance * static_cast<float>(i) + 5, 8});
    card->setCommand({this, &GameSceneMysteryBoxMenu::onSelectDP});
    list->addItem(card);
  }
  addChild(list, 1);
}

void GameSceneMysteryBoxMenu::onSelectDP(cUICmdTarget* card) {
  const BoxListData& box = static_cast<GameSceneMysteryBoxMenuDP*>(card)->box();
  BackToGamePlay();
  openMysteryBoxScreen(box);
}

void GameSceneMysteryBoxMenu::onBtnBack() {
  BackToGamePlay();
  Screen::open(inFront::mysteryShop);
}

void GameSceneMysteryBoxMenu::BackToGamePlay() {
  returnToShop();
  playEffect(ZupSoundManager::click);
}
