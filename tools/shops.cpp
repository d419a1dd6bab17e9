#include <filesystem>
#include <string>

#include "engine/Director.h"
#include "engine/Files.h"
#include "src/app/Places.h"
#include "src/data/ZupGameData.h"
#include "src/data/cZupPlistManager.h"
#include "src/world/map/CIsometricMap.h"
#include "tests/SampleShop.h"

namespace {

using namespace people;

struct Staff {
  int licence, job;
};
constexpr Staff staff[] = {{cut, hairStylist}, {perm, hairStylist},  {dye, hairStylist},   {nail, nailArtist},
                           {makeup, makeupArtist}, {massage, therapist}, {tanning, therapist}, {footcare, therapist},
                           {spa, therapist},     {henna, therapist}};

}  // namespace

/// Shows shops of all sizes with their people, from near and far: shops DIR [size]
int main(int argc, char** argv) {
  const std::string folder = argc > 1 ? argv[1] : "shops";
  const int only = argc > 2 ? std::atoi(argv[2]) : 0;
  std::filesystem::create_directories(folder);
  Stage stage;
  const std::string resources = files::onDisk(PATH_ANDROID_RESOURCE_NOS);
  std::filesystem::create_directories(resources);
  std::filesystem::copy(SAMPLE_RESOURCES "/patch_new", resources, std::filesystem::copy_options::recursive);
  cZupPlistManager::GetInstance()->loadAllPlistFiles();

  SampleShop shop(stage);
  const auto picture = [&](const std::string& name) {
    stage.frame();
    director::picture().savePng(folder + "/" + name + ".png");
  };
  for (const auto& [size, level] : {std::pair{6, 1}, {9, 16}, {12, 30}, {14, 40}, {18, 50}}) {
    if (only && only != size) continue;
    player().setM_level(level);
    shop.furnish(size, level);
    shop.employ(shopClerk, nullptr);
    for (const auto& [licence, job] : staff)
      for (int i = 0; i < 2; ++i) shop.employ(job, shop.licenceOf(licence));
    shop.open();
    player().setM_createClientTime(5);
    for (int i = 0; i < 90 * shop.stepsASecond; ++i) {
      if (i % (10 * shop.stepsASecond) == 0) shop.guests.AddPasserByMove();
      shop.step();
    }
    shop.guests.reorderObjectInShop();
    const std::string name = "shop-" + std::to_string(size);
    const IntPoint middle = grid::shopTile(size / 2, size / 2);
    shop.look(middle, 0.6f);
    picture(name + "-far");
    shop.look(middle, 1.2f);
    picture(name);
    shop.look(grid::shopTile(size / 4, size / 4), 2.4f);
    picture(name + "-near");
  }
}
