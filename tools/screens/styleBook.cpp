#include <algorithm>

#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/features/licence/work/PopupStylebook.h"
#include "src/ui/Screen.h"
#include "tools/screens/Gallery.h"

namespace {

using namespace people;

constexpr Point firstCard{156, 130}, firstChoice{134, 190}, permTab{335, 268};

/// Gives the player all licences up to that level.
void giveLicences(int level) {
  LicenseInven& inventory = *LicenseInven::getInstance();
  inventory.clearListLicense();
  for (const LicenseData* licence : LicenseManager::getInstance()->getList())
    if (licence->Level <= level) inventory.set(licence->LicenseNum, 1);
}

/// Lets `licences` clerks work with different licences of one set. The others have no licence.
void workWithSet(int number, size_t licences) {
  const LicenseSetData& set = *LicenseSetManager::getInstance()->getItemByID(number);
  auto& clerks = Shop::shown().clerks;
  for (size_t i = 1; i < clerks.size(); ++i) clerks[i].license = i <= licences ? set.License[i - 1] : 0;
}

void giveWork(int clerk, const LicenseData& licence) {
  WorkData work;
  work.nWorkID = work.nClerkID = clerk;
  work.nLicenseID = licence.LicenseNum;
  work.nWorkCount = 3 * clerk;
  work.strStartTime = "261223120000";
  WorkInven::getInstance()->work_add(work);
}

const GallerySection styleBook("style-book", [](Gallery& gallery) {
  gallery.prepareShop(60);
  giveLicences(60);
  for (const int job : {hairStylist, makeupArtist, nailArtist, shopMasterJob, therapist}) {
    Screen::open(inFront::styleBook, {1, job});
    gallery.savePicture("much-job" + std::to_string(job));
    gallery.stage.tap(firstCard);
    gallery.savePicture("choices-job" + std::to_string(job));
    gallery.closeScreens();
  }
  for (const size_t licences : {size_t{0}, size_t{1}, size_t{3}, size_t{5}}) {
    workWithSet(1, licences);
    Screen::open(inFront::styleBook, {1, hairStylist});
    gallery.savePicture("set" + std::to_string(licences));
    gallery.stage.tap({40, 220});
    gallery.savePicture("set" + std::to_string(licences) + "-bubble", 0.3);
    gallery.closeScreens();
  }

  const auto& licences = LicenseManager::getInstance()->getList();
  constexpr int moreThanMachines = 20;
  for (int clerk = 1; clerk <= moreThanMachines; ++clerk)
    giveWork(clerk, **std::ranges::find(licences, int{perm}, &LicenseData::Kind));
  Screen::open(inFront::styleBook, {1, hairStylist});
  gallery.stage.run(1);
  gallery.stage.tap(permTab);
  gallery.savePicture("machines-taken");
  gallery.closeScreens();
  WorkInven::getInstance()->clearListWork();

  LicenseInven::getInstance()->clearListLicense();
  for (const LicenseData* licence : LicenseManager::getInstance()->getList())
    if (licence->Group > 0) LicenseInven::getInstance()->set(licence->LicenseNum, 1);
  Screen::open(inFront::styleBook, {1, hairStylist});
  gallery.savePicture("limited");
  gallery.closeScreens();

  gallery.prepareShop(3);
  player().beautyProducts = 1234567890;
  player().setGold(1234567890);
  LicenseInven::getInstance()->clearListLicense();
  LicenseInven::getInstance()->set(1, 1);
  workWithSet(1, 1);
  Screen::open(inFront::styleBook, {1, hairStylist});
  gallery.savePicture("one-licence");
  player().beautyProducts = 5;
  gallery.stage.tap(firstCard);
  gallery.savePicture("poor");
  gallery.closeScreens();
  Screen::open(inFront::styleBook, {1, therapist});
  gallery.savePicture("nothing");
});

/// The player has just given a clerk work, and the licence flies to its set.
const GallerySection workGiven("work-given", [](Gallery& gallery) {
  gallery.prepareShop(60);
  giveLicences(4);
  WorkInven::getInstance()->clearListWork();
  workWithSet(1, 2);
  Screen::open(inFront::styleBook, {1, hairStylist});
  gallery.savePicture("0-before");
  gallery.stage.tap(firstCard);
  gallery.savePicture("1-choices");
  gallery.stage.tap(firstChoice);
  for (int moment = 2; moment < 12; ++moment) gallery.savePicture(std::to_string(moment), 0.15);
});

const GallerySection clerkWork("clerk-work", [](Gallery& gallery) {
  gallery.prepareShop(60);
  WorkInven::getInstance()->clearListWork();
  for (const auto& person : GCharacterManager::sharedManager()->getM_charInstance()) {
    if (!person->isClerk() || person->isShopMaster() || person->m_clerkId % 2) continue;
    giveWork(person->m_clerkId, *person->make_License());
    Screen::open(inFront::clerkWork, {person->m_chaIndex});
    gallery.savePicture(std::to_string(person->m_clerkId));
    gallery.closeScreens();
  }
});

}  // namespace
