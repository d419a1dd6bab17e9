#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>

#include "engine/Files.h"
#include "src/app/paths.h"
#include "src/data/cZupPlistManager.h"
#include "src/world/map/CIsometricMap.h"
#include "tests/SampleShop.h"

namespace {

bool hasBlackPixels(const Pixels& picture) {
  for (size_t i = 0; i < picture.rgba.size(); i += 4)
    if (std::max({picture.rgba[i], picture.rgba[i + 1], picture.rgba[i + 2]}) == 0) return true;
  return false;
}

/// Shops with all pictures on the device.
class Street : public testing::Test {
 protected:
  static Stage& withPictures(Stage& stage) {
    const std::string resources = files::toDiskPath(PATH_ANDROID_RESOURCE_NOS);
    std::filesystem::create_directories(resources);
    std::filesystem::copy(SAMPLE_RESOURCES "/patch_new", resources, std::filesystem::copy_options::recursive);
    cZupPlistManager::GetInstance()->loadAllPlistFiles();
    return stage;
  }

  Stage stage;
  SampleShop shop{withPictures(stage)};
  CIsometricMap& map = *CIsometricMap::sharedMap();
};

// The picture of the town has many parts, each on its own tile. The window would be black where one is missing.
TEST_F(Street, HasNoBlackGapsAnywhereOnTheMap) {
  for (const int size : {6, 14}) {
    shop.furnish(size, std::vector<SampleShop::Piece>{});
    for (const IntPoint corner : {IntPoint{0, 10}, {20, 10}, {0, 67}, {20, 67}}) {
      map.lookAt(corner, 0.7f);
      stage.frame();
      EXPECT_FALSE(hasBlackPixels(director::renderPicture()))
          << "size " << size << ", corner " << corner.x << ", " << corner.y;
    }
  }
}

TEST_F(Street, ShowsEverybodyInsideTheWindow) {
  shop.furnish(6, std::vector<SampleShop::Piece>{});
  GCharacter& person = *shop.characters.addChar(people::customer, people::woman, 100, people::noJob);
  PlayStage::objectLayer()->addChild(person.m_zupCharacter);
  const Size window = director::windowSize();
  const auto isInWindow = [&](Point place) {
    return place.x > 0 && place.y > 0 && place.x < window.width && place.y < window.height;
  };
  for (int row = 20; row < 60; ++row) {
    map.lookAt({row % 3 * 10, row}, 1);
    grid::forEachTile([&](IntPoint tile) {
      person.teleportTo(tile);
      const Point middle = person.m_zupCharacter->toWindow().apply({25, 31});
      EXPECT_TRUE(map.isSpriteInVisibleAreaCharac(person.m_zupCharacter) || !isInWindow(middle));
    });
  }
}

}  // namespace
