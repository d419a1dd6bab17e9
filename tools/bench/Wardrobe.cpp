#include <algorithm>
#include <filesystem>

#include "src/data/inventories/CharacItemsInven.h"
#include "src/features/staff/dressing/UIClerkDressShop.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "tests/game/Tables.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"

namespace {

constexpr int garmentCount = 500;

/// The names of the pictures of all clothes, hairstyles and faces.
std::vector<std::string> pictures() {
  std::vector<std::string> names;
  for (const auto& file : std::filesystem::directory_iterator(SAMPLE_RESOURCES "/patch_new/UI_Resources/CharacItem"))
    names.push_back(file.path().stem());
  std::ranges::sort(names);
  return names;
}

/// The dressing shop with `garmentCount` faces for sale, and as many hairstyles that all have the same picture.
class Wardrobe {
 public:
  Wardrobe() {
    const auto names = pictures();
    Rows rows;
    for (const int sex : {0, 1})
      for (int i = 0; i < garmentCount; ++i)
        for (const auto& [kind, name] :
             {std::pair("0", names[static_cast<size_t>(i) % names.size()]), {"6", names[0]}})
          rows.push_back({{"ItemName", name},
                          {"Kind", kind},
                          {"Type", std::to_string(10000 + i)},
                          {"SEX", std::to_string(sex)},
                          {"price", "100"},
                          {"Popularity_Point", "5"},
                          {"Block", "1"}});
    loadTable("CharacItems.plist", rows);
    shop_.open(0);
  }

  /// Opens the shop for a clerk and returns how long it takes, in seconds. Only the first clerk can get another face.
  /// For the others the list is empty.
  double open(int clerk) {
    shop_.gameScene->setNetworkLock(false);
    const double seconds = cpuSecondsFor([&] {
      Screen::open(inFront::clerkDress, {clerk});
      shop_.stage.frame();
    });
    shop_.stage.run(1);
    return seconds;
  }
  void close() {
    shop_.stage.find<UIClerkDressShop>()->BackToGamePlay();
    shop_.stage.run(1);
  }
  /// Returns whether the list has changed.
  bool showHair() {
    const Ptr<Node> firstFace = shop_.stage.find<cUICustomScroll>()->getItemIdx(0);
    constexpr Point secondKind{71, 234};
    shop_.gameScene->setNetworkLock(false);
    shop_.stage.run(0.2);
    shop_.stage.tap(secondKind);
    shop_.stage.run(0.2);
    return !firstFace->isOnStage();
  }
  /// Scrolls from the first column to the last, as fast as a finger can: one column every four frames. Calls
  /// `onFrame` with the time of each frame.
  template <class OnFrame>
  void scroll(OnFrame onFrame) {
    constexpr int framesPerColumn = 4;
    auto* list = shop_.stage.find<cUICustomScroll>();
    director::draw();
    for (int frame = 0; frame < framesPerColumn * garmentCount / 2; ++frame)
      onFrame(cpuSecondsFor([&] {
        if (frame % framesPerColumn == 0) list->setMoveCurrentIndex(frame / framesPerColumn);
        shop_.stage.frame();
        director::draw();
      }));
  }
  bool isFull() const { return shop_.stage.find<cUICustomScroll>()->itemCount() == garmentCount; }

 private:
  FullShop shop_;
};

}  // namespace

double measure::wardrobeOpening() {
  Wardrobe wardrobe;
  wardrobe.open(1);  // its pictures stay loaded from now on
  wardrobe.close();
  const double empty = wardrobe.open(1);
  wardrobe.close();
  const double full = wardrobe.open(0);
  return wardrobe.isFull() ? (full - empty) * framesPerSecond : failedMeasurement;
}

double measure::longestWardrobeFrame() {
  Wardrobe wardrobe;
  wardrobe.open(0);
  double longest = 0;
  wardrobe.scroll([&](double seconds) { longest = std::max(longest, seconds); });
  return wardrobe.isFull() ? longest * 1000 : failedMeasurement;
}

double measure::wardrobeScrolling() {
  Wardrobe wardrobe;
  wardrobe.open(0);
  double withManyPictures = 0, withOnePicture = 0;
  wardrobe.scroll([&](double seconds) { withManyPictures += seconds; });
  if (!wardrobe.showHair()) return ::failedMeasurement;
  wardrobe.scroll([&](double seconds) { withOnePicture += seconds; });
  return wardrobe.isFull() ? withManyPictures / withOnePicture : ::failedMeasurement;
}

double measure::garmentsFromServer() {
  constexpr int garments = 5000;
  Stage stage;
  Rows rows;
  for (int i = 0; i < garments; ++i) rows.push_back({{"Kind", "6"}, {"Type", std::to_string(i)}});
  loadTable("CharacItems.plist", rows);
  const int hair = ZupUtility::convertNumWithInput(CharacItemsData::hair);
  CharacItemsInven& own = *CharacItemsInven::getInstance();
  CharacItemsManager::getInstance();
  const double seconds = cpuSecondsFor([&] {
    for (int i = 0; i < garments; ++i) own.set(hair, i, 1);
  });
  return own.getList().size() == garments ? seconds * 1000 : failedMeasurement;
}
