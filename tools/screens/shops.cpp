#include "sandbox/game/ShopProperties.h"
#include "sandbox/game/Tables.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Levels.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/Services.h"
#include "tools/screens/Gallery.h"

namespace {

using namespace people;

/// Employs as many clerks as the level allows, for services that are available at that level.
void employStaff(SampleShop& shop, int level) {
  constexpr std::pair<int, int> services[] = {{cut, hairStylist},   {makeup, makeupArtist}, {nail, nailArtist},
                                              {massage, therapist}, {perm, hairStylist},    {spa, therapist},
                                              {dye, hairStylist},   {tanning, therapist},   {henna, therapist}};
  const LevelCapData* cap = LevelCapManager::getInstance()->getItemByLevel(level);
  shop.employ(shopMasterJob, nullptr);
  for (int places = cap ? cap->Npc : 1; places > 0;)
    for (const auto& [service, job] : services)
      if (const LicenseData* licence = shop.licenceOf(service); places > 0 && licence && licence->Level <= level) {
        shop.employ(job, licence);
        --places;
      }
}

/// Shows the shops of players with different levels, from near and far. Numbers on the command line select other
/// levels.
const GallerySection shops("shops", [](Gallery& gallery) {
  const Tables tables(SAMPLE_RESOURCES "/patch_new/Plist");
  SampleShop& shop = gallery.shop;
  for (const int level : gallery.numbersOr({1, 8, 16, 30, 50})) {
    const int size = shopSizeForLevel(level, tables);
    player().setM_level(level);
    shop.furnish(size, level);
    employStaff(shop, level);
    shop.open();
    player().setM_createClientTime(12);
    for (int i = 0; i < 90 * shop.stepsASecond; ++i) {
      if (i % (10 * shop.stepsASecond) == 0) shop.shopPeople.AddPasserByMove();
      shop.step();
    }
    const auto look = [&](const char* from, IntPoint tile, float scale) {
      shop.shopPeople.reorderObjectInShop();
      CIsometricMap::sharedMap()->lookAt(tile, scale);
      gallery.letPeopleAppear();
      gallery.savePicture(twoDigits(level) + from, 1.3);
    };
    const IntPoint middle = grid::shopTile(size / 2, size / 2);
    look("-far", middle, 0.6f);
    look("", middle, 1.2f);
    look("-near", grid::shopTile(size / 4, size / 4), 2.4f);
  }
});

}  // namespace
