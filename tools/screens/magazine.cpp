#include "src/data/NGameData.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/ui/Screen.h"
#include "tools/screens/Gallery.h"

namespace {

constexpr Point sorting{192, 302}, legendsOnly{192, 260}, reward{203, 29}, question{347, 226};

/// Opens the magazine for a player who has just learnt these licences.
void openMagazine(Gallery& gallery, const std::vector<int>& licences, int set) {
  gallery.closeScreens();
  LicenseInven::getInstance()->clearListLicense();
  LicenseSetInven::getInstance()->init();
  for (const int number : licences) {
    LicenseInven::getInstance()->add(number);
    LicenseSetInven::getInstance()->addLicense(LicenseInven::getInstance()->get(number)->row[0]);
  }
  Screen::open(inFront::beautyMagazine, {0, set});
}

const GallerySection magazine("magazine", [](Gallery& gallery) {
  gallery.prepareShop(40);
  NGameData::getInstance()->setsWithTakenReward = {2};
  std::vector<int> manyLicences;
  for (int number = 1; number < 51; number += number % 15 == 12 ? 3 : 1) manyLicences.push_back(number);
  manyLicences.insert(manyLicences.end(), {58, 61, 64, 65});

  openMagazine(gallery, {}, 0);
  gallery.savePicture("none");
  openMagazine(gallery, {1}, 1);
  gallery.savePicture("one");
  openMagazine(gallery, manyLicences, 1);
  gallery.savePicture("complete");
  gallery.stage.tap(reward);
  gallery.savePicture("complete-reward");
  for (const auto& [set, name] : {std::pair{2, "rewarded"}, {3, "begun"}, {9, "body-care"}, {12, "legends"}}) {
    openMagazine(gallery, manyLicences, set);
    gallery.savePicture(name);
  }
  gallery.stage.tap(reward);
  gallery.savePicture("legends-reward");
  openMagazine(gallery, {1, 51, 52}, 11);
  gallery.savePicture("higher-grades");
  openMagazine(gallery, manyLicences, 13);
  gallery.savePicture("groups");
  gallery.stage.tap(reward);
  gallery.savePicture("licence-reward");
  gallery.stage.tap(question);
  gallery.savePicture("licence-reward-origins");

  openMagazine(gallery, manyLicences, 5);
  gallery.stage.run(0.6);
  gallery.stage.drag({400, 150}, {250, 150});
  for (const char* moment : {"1", "2", "3"}) gallery.savePicture(std::string("turning") + moment, 0.08);
  gallery.stage.tap(sorting);
  gallery.savePicture("sorting");
  gallery.stage.tap(legendsOnly);
  gallery.savePicture("legends-only");
  openMagazine(gallery, {1}, 1);
  gallery.stage.run(0.6);
  gallery.stage.tap(sorting);
  gallery.stage.run(0.1);
  gallery.stage.tap(legendsOnly);
  gallery.savePicture("no-legends");
});

}  // namespace
