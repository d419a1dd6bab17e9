#include <cstdlib>
#include <filesystem>
#include <string>
#include <thread>
#include <vector>

#include "engine/Director.h"
#include "sandbox/game/Room.h"
#include "sandbox/game/Tables.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Levels.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/Services.h"
#include "tests/SampleShop.h"

namespace {

using namespace people;

/// As many as the level allows, for all that may be offered by then.
void employStaff(SampleShop& shop, int level) {
  constexpr std::pair<int, int> trades[] = {{cut, hairStylist},   {makeup, makeupArtist}, {nail, nailArtist},
                                            {massage, therapist}, {perm, hairStylist},    {spa, therapist},
                                            {dye, hairStylist},   {tanning, therapist},   {henna, therapist}};
  const LevelCapData* cap = LevelCapManager::getInstance()->getItemByLevel(level);
  shop.employ(shopClerk, nullptr);
  for (int places = cap ? cap->Npc : 1; places > 0;)
    for (const auto& [service, job] : trades)
      if (const LicenseData* licence = shop.licenceOf(service); places > 0 && licence && licence->Level <= level) {
        shop.employ(job, licence);
        --places;
      }
}

/// Until all pictures have been read of what can be seen now.
void look(Stage& stage, SampleShop& shop, IntPoint tile, float scale) {
  shop.guests.reorderObjectInShop();
  CIsometricMap::sharedMap()->lookAt(tile, scale);
  for (int i = 0; i < 10; ++i) {
    shop.play->setNetworkLock(false);  // there is no server to wait for
    stage.run(0.15);
    shop.step();
    std::this_thread::sleep_for(std::chrono::milliseconds(20));
  }
}

Pixels photo(Stage& stage) {
  stage.run(0.2);
  return director::picture();
}

void showLevels(Stage& stage, SampleShop& shop, const std::string& folder, const std::vector<int>& levels) {
  const Tables tables(SAMPLE_RESOURCES "/patch_new/Plist");
  for (const int level : levels) {
    const int size = shopSizeAt(level, tables);
    player().setM_level(level);
    shop.furnish(size, level);
    employStaff(shop, level);
    shop.open();
    player().setM_createClientTime(12);
    for (int i = 0; i < 90 * shop.stepsASecond; ++i) {
      if (i % (10 * shop.stepsASecond) == 0) shop.guests.AddPasserByMove();
      shop.step();
    }
    const std::string name = folder + "/shop-" + (level < 10 ? "0" : "") + std::to_string(level);
    const IntPoint middle = grid::shopTile(size / 2, size / 2);
    look(stage, shop, middle, 0.6f);
    photo(stage).savePng(name + "-far.png");
    look(stage, shop, middle, 1.2f);
    photo(stage).savePng(name + ".png");
    look(stage, shop, grid::shopTile(size / 4, size / 4), 2.4f);
    photo(stage).savePng(name + "-near.png");
  }
}

}  // namespace

/// Shows the shops of players of these levels with their people, from near and far: shops DIR [LEVEL ...]
int main(int argc, char** argv) {
  const std::string folder = argc > 1 ? argv[1] : "shops";
  std::vector<int> levels;
  for (int i = 2; i < argc; ++i) levels.push_back(std::atoi(argv[i]));
  std::filesystem::create_directories(folder);
  Stage stage;
  unpackResources(stage);
  SampleShop shop(stage);
  showLevels(stage, shop, folder, levels.empty() ? std::vector{1, 8, 16, 30, 50} : levels);
}
