#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>

#include "engine/Files.h"
#include "src/app/Places.h"
#include "src/data/cZupPlistManager.h"
#include "src/world/map/CIsometricMap.h"
#include "tests/SampleShop.h"

namespace {

bool isBare(const Pixels& picture) {
  for (size_t i = 0; i < picture.rgba.size(); i += 4)
    if (std::max({picture.rgba[i], picture.rgba[i + 1], picture.rgba[i + 2]}) == 0) return true;
  return false;
}

// The town is cut into some eighty frames, each of which hangs on a tile of its own.
TEST(Street, LeavesNothingBareAsFarAsOneCanDrag) {
  Stage stage;
  const std::string resources = files::onDisk(PATH_ANDROID_RESOURCE_NOS);
  std::filesystem::create_directories(resources);
  std::filesystem::copy(SAMPLE_RESOURCES "/patch_new", resources, std::filesystem::copy_options::recursive);
  cZupPlistManager::GetInstance()->loadAllPlistFiles();
  SampleShop shop(stage);
  for (const int size : {6, 14}) {
    shop.furnish(size, std::vector<SampleShop::Piece>{});
    for (const IntPoint corner : {IntPoint{0, 10}, {20, 10}, {0, 67}, {20, 67}}) {
      CIsometricMap::sharedMap()->lookAt(corner, 0.7f);
      stage.frame();
      EXPECT_FALSE(isBare(director::picture())) << "size " << size << ", corner " << corner.x << ", " << corner.y;
    }
  }
}

}  // namespace
