#include "src/data/ZupGameData.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/licence/learning/PopupLCBuyMtrl.h"
#include "src/features/licence/learning/PopupLicense.h"
#include "src/features/licence/learning/PopupLicenseSet.h"
#include "src/features/licence/learning/PopupLicenseUp.h"
#include "src/features/licence/learning/UILicense.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "tools/screens/Gallery.h"

namespace {

enum { beautyCare = 1, bodyCare = 2 };

const LicenseData& licence(int number) { return *LicenseManager::getInstance()->getItemByID(number); }
const LicenseSetData& set(int number) { return *LicenseSetManager::getInstance()->getItemByID(number); }

void setLicences(std::initializer_list<std::pair<int, int>> licences) {
  LicenseInven::getInstance()->clearListLicense();
  for (const auto& [number, level] : licences) LicenseInven::getInstance()->set(number, level);
}

void showTabs(Gallery& gallery, const std::string& namePrefix, int category) {
  const std::string name = namePrefix + (category == bodyCare ? "-body" : "-beauty");
  Screen::open(inFront::licences, {category});
  gallery.savePicture(name);
  for (int tab = 1; tab < 6; ++tab) {
    gallery.stage.tap({40 + 80.f * static_cast<float>(tab), 268});
    gallery.savePicture(name + std::to_string(tab), 0.3);
  }
  gallery.closeScreens();
}

const GallerySection licences("licences", [](Gallery& gallery) {
  gallery.prepareShop(1);
  setLicences({{1, 1}});
  showTabs(gallery, "01", beautyCare);

  gallery.prepareShop(20);
  setLicences({{1, 5}, {2, 2}, {3, 3}, {51, 2}, {54, 1}, {57, 1}, {16, 4}});
  for (const int material : licence(16).mtrl) LicenseMtrlInven::getInstance()->set(material, 3);
  showTabs(gallery, "20", beautyCare);
  showTabs(gallery, "20", bodyCare);
  Screen::open(inFront::licences, {beautyCare, 54});
  gallery.savePicture("20-led-to");
  for (const float x : {27.f, 187.f, 348.f}) {
    Stage::find<cUICustomScroll>(&gallery.stage.scene())->touchBegan({.point = {x, 94}});
    gallery.savePicture("20-material" + std::to_string(static_cast<int>(x)), 0.1);
  }
  gallery.stage.tap({185, 302});
  gallery.savePicture("20-sorting", 0.3);
  gallery.stage.tap({185, 281});
  gallery.savePicture("20-owned", 0.3);
  gallery.stage.tap({185, 302});
  gallery.stage.run(0.3);
  gallery.stage.tap({185, 239});
  gallery.savePicture("20-raisable", 0.3);
  gallery.closeScreens();

  gallery.prepareShop(60);
  player().setGold(1'234'567'890);
  player().setCash(1'234'567);
  showTabs(gallery, "60", bodyCare);
});

const GallerySection licenceNews("licence-news", [](Gallery& gallery) {
  gallery.prepareShop(30);
  setLicences({{1, 3}, {51, 1}, {54, 1}, {57, 1}});
  Screen::open(inFront::licences, {beautyCare});
  const auto show = [&](const std::string& name, const auto& open) {
    open();
    gallery.savePicture(name + "-opens", 0.55);
    gallery.savePicture(name, 0.8);
    gallery.closePopup();
  };
  const std::pair<PopupLicense::Kind, int> news[] = {{PopupLicense::learnt, 18},    {PopupLicense::middleGrade, 51},
                                                     {PopupLicense::highGrade, 54}, {PopupLicense::legend, 59},
                                                     {PopupLicense::levelledUp, 1}, {PopupLicense::bonus, 57},
                                                     {PopupLicense::noBonus, 0}};
  for (const auto& [kind, number] : news)
    show("licence" + std::to_string(kind),
         [&] { PopupLicense::open(kind, number ? &licence(number) : nullptr, {}); });
  show("set-opened", [] { PopupLicenseSet::open(PopupLicenseSet::pageAdded, set(1), {}); });
  show("set-rewarded", [] { PopupLicenseSet::open(PopupLicenseSet::rewardReceived, set(1), {}); });
  show("set-completed", [] { PopupLicenseSet::open(PopupLicenseSet::completed, set(1), {}); });
  show("set-completed-licence", [] { PopupLicenseSet::open(PopupLicenseSet::completed, set(11), {}); });
  show("set-furniture", [] {
    PopupLicenseSet::showReceivedFurniture(*FurnituresManager::getInstance()->getItemByID(set(1).RewardFurniture),
                                           {});
  });
  show("materials", [] { PopupLCBuyMtrl::open(LicenseMtrlInven::getInstance()->missingFor(licence(2)), {}); });
  show("one-material", [] { PopupLCBuyMtrl::open({LicenseMtrlManager::getInstance()->getItemByID(49)}, {}); });
  gallery.closeScreens();
  PopupLicenseUp::open(licence(1));
  gallery.savePicture("notice");
});

}  // namespace
