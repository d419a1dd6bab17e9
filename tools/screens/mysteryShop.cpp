#include <cstdlib>

#include "src/data/ZupGameData.h"
#include "src/data/tables/Boxes.h"
#include "src/features/commerce/mysteryBoxes/BoxPrize.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxItem.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxMenu.h"
#include "src/features/commerce/mysteryBoxes/boxShops.h"
#include "src/features/commerce/mysteryBoxes/mysteryMessages.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "tools/screens/Show.h"

namespace {

constexpr Point withKeys{52, 22}, withCash{152, 22};

const BoxListData& box(int number) {
  for (const int shop : {boxShops::licences, boxShops::furniture, boxShops::costumes})
    for (const BoxListData* box : BoxListDataManager::getInstance()->getBoxList(shop))
      if (box->BoxID == number) return *box;
  std::abort();
}

void be(ShowRoom& room, int level, int keys) {
  room.be(level);
  player().goldKeys = keys;
  player().goldKeyMaximum = 99;
}

void closePopup(ShowRoom& room) { popups::close(room.shop.play->childByTag(PlayState::current().popupState)); }

void showBox(ShowRoom& room, const std::string& name, int number) {
  onStartMysteryBox(box(number));
  room.picture(name);
  room.clear();
}

const Show mysteryShop("mystery-shop", [](ShowRoom& room) {
  for (const int level : {5, 40}) {
    be(room, level, level - 2);
    const std::string who = (level < 10 ? "0" : "") + std::to_string(level) + "-";
    Screen::open(inFront::mysteryShop);
    room.picture(who + "entrance");
    room.clear();
    for (const int shop : {boxShops::licences, boxShops::furniture, boxShops::costumes}) {
      onStartMysteryBoxMenu(shop);
      room.picture(who + "boxes" + std::to_string(shop));
      room.clear();
    }
    for (const int number : {1, 3, 6}) showBox(room, who + "box" + std::to_string(number), number);
  }
  for (const int number : {7, 9, 10}) showBox(room, "40-box" + std::to_string(number), number);

  player().setGold(1'234'567'890);
  player().setCash(1'234'567);
  onStartMysteryBox(box(4));
  room.stage.run(0.6);
  room.stage.tap({281, 212});
  room.picture("bonus", 0.3);
  room.stage.tap(withKeys);
  for (const char* moment : {"1", "2", "3", "4", "5"}) room.picture(std::string("opening") + moment, 0.39);
  callIfOpen(&GameSceneMysteryBoxItem::setCallBackValues, BoxPrize{BoxPrize::furniture, 6021});
  room.picture("won-unique", 2);
  closePopup(room);
  room.clear();
  const std::pair<int, BoxPrize> prizes[] = {{boxShops::licences, {BoxPrize::licence, 58}},
                                             {boxShops::costumes, {BoxPrize::costume, 9, 222}},
                                             {boxShops::furniture, {BoxPrize::gold, 1000}},
                                             {boxShops::licences, {BoxPrize::experience, 80}},
                                             {boxShops::costumes, {BoxPrize::material, 3}}};
  for (const auto& [shop, prize] : prizes) {
    mysteryMessages::showPrize(shop, prize);
    room.picture("won" + std::to_string(prize.type), 2);
    closePopup(room);
  }
  player().goldKeys = 0;
  player().setCash(1);
  onStartMysteryBox(box(9));
  room.stage.run(0.6);
  room.stage.tap(withKeys);
  room.picture("no-key");
  closePopup(room);
  room.clear();
  onStartMysteryBox(box(9));
  room.stage.run(0.6);
  room.stage.tap(withCash);
  room.picture("no-cash");
  closePopup(room);
  room.clear();
  onStartMysteryBox(box(9));
  callIfOpen(&GameSceneMysteryBoxItem::onOpenErr);
  room.picture("owns-all");
});

}  // namespace
