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
#include "tools/screens/Gallery.h"

namespace {

constexpr Point openWithKeys{52, 22}, openWithCash{152, 22};

const BoxListData& box(int number) {
  for (const int shop : {boxShops::licences, boxShops::furniture, boxShops::costumes})
    for (const BoxListData* box : BoxListDataManager::getInstance()->getBoxList(shop))
      if (box->BoxID == number) return *box;
  std::abort();
}

void prepareShop(Gallery& gallery, int level, int keys) {
  gallery.prepareShop(level);
  player().goldKeys = keys;
  player().maxGoldKeys = 99;
}

void showBox(Gallery& gallery, const std::string& name, int number) {
  openMysteryBoxScreen(box(number));
  gallery.savePicture(name);
  gallery.closeScreens();
}

const GallerySection mysteryShop("mystery-shop", [](Gallery& gallery) {
  for (const int level : {5, 40}) {
    prepareShop(gallery, level, level - 2);
    const std::string namePrefix = twoDigits(level) + "-";
    Screen::open(inFront::mysteryShop);
    gallery.savePicture(namePrefix + "entrance");
    gallery.closeScreens();
    for (const int shop : {boxShops::licences, boxShops::furniture, boxShops::costumes}) {
      openMysteryBoxMenu(shop);
      gallery.savePicture(namePrefix + "boxes" + std::to_string(shop));
      gallery.closeScreens();
    }
    for (const int number : {1, 3, 6}) showBox(gallery, namePrefix + "box" + std::to_string(number), number);
  }
  for (const int number : {7, 9, 10}) showBox(gallery, "40-box" + std::to_string(number), number);

  player().setGold(1'234'567'890);
  player().setCash(1'234'567);
  openMysteryBoxScreen(box(4));
  gallery.stage.run(0.6);
  gallery.stage.tap({281, 212});
  gallery.savePicture("bonus", 0.3);
  gallery.stage.tap(openWithKeys);
  for (const char* moment : {"1", "2", "3", "4", "5"}) gallery.savePicture(std::string("opening") + moment, 0.39);
  callIfOpen(&GameSceneMysteryBoxItem::setCallBackValues, BoxPrize{BoxPrize::furniture, 6021});
  gallery.savePicture("won-unique", 2);
  gallery.closePopup();
  gallery.closeScreens();
  const std::pair<int, BoxPrize> prizes[] = {{boxShops::licences, {BoxPrize::licence, 58}},
                                             {boxShops::costumes, {BoxPrize::costume, 9, 222}},
                                             {boxShops::furniture, {BoxPrize::gold, 1000}},
                                             {boxShops::licences, {BoxPrize::experience, 80}},
                                             {boxShops::costumes, {BoxPrize::material, 3}}};
  for (const auto& [shop, prize] : prizes) {
    mysteryMessages::showPrize(shop, prize);
    gallery.savePicture("won" + std::to_string(prize.type), 2);
    gallery.closePopup();
  }
  player().goldKeys = 0;
  player().setCash(1);
  openMysteryBoxScreen(box(9));
  gallery.stage.run(0.6);
  gallery.stage.tap(openWithKeys);
  gallery.savePicture("no-key");
  gallery.closePopup();
  gallery.closeScreens();
  openMysteryBoxScreen(box(9));
  gallery.stage.run(0.6);
  gallery.stage.tap(openWithCash);
  gallery.savePicture("no-cash");
  gallery.closePopup();
  gallery.closeScreens();
  openMysteryBoxScreen(box(9));
  callIfOpen(&GameSceneMysteryBoxItem::onOpenErr);
  gallery.savePicture("owns-all");
});

}  // namespace
