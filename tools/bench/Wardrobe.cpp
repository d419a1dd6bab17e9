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

constexpr int many = 500;

/// The names of the pictures of all clothes, hairstyles and faces.
std::vector<std::string> pictures() {
  std::vector<std::string> names;
  for (const auto& file : std::filesystem::directory_iterator(SAMPLE_RESOURCES "/patch_new/UI_Resources/CharacItem"))
    names.push_back(file.path().stem());
  std::ranges::sort(names);
  return names;
}

/// The dressing shop with `many` faces for sale, and as many hairstyles that all have the same picture.
class Wardrobe {
 public:
  Wardrobe() {
    const auto names = pictures();
    Rows rows;
    for (const int sex : {0, 1})
      for (int i = 0; i < many; ++i)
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
    shop_.play->setNetworkLock(false);
    const double seconds = workFor([&] {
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
  void showHair() {
    constexpr Point secondKind{71, 234};
    shop_.play->setNetworkLock(false);
    shop_.stage.run(0.2);
    shop_.stage.tap(secondKind);
    shop_.stage.run(0.2);
  }
  /// Scrolls from the first column to the last, as fast as a finger can: one column every four frames. Calls `each`
  /// with the time of each frame.
  template <class Each>
  void scroll(Each each) {
    constexpr int framesEach = 4;
    auto* list = shop_.stage.find<cUICustomScroll>();
    director::draw();
    for (int frame = 0; frame < framesEach * many / 2; ++frame)
      each(workFor([&] {
        if (frame % framesEach == 0) list->setMoveCurrentIndex(frame / framesEach);
        shop_.stage.frame();
        director::draw();
      }));
  }
  bool isFull() const { return shop_.stage.find<cUICustomScroll>()->itemCount() == many; }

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
  return wardrobe.isFull() ? (full - empty) * framesPerSecond : different;
}

double measure::wardrobeAtWorst() {
  Wardrobe wardrobe;
  wardrobe.open(0);
  double longest = 0;
  wardrobe.scroll([&](double seconds) { longest = std::max(longest, seconds); });
  return wardrobe.isFull() ? longest * 1000 : different;
}

double measure::wardrobe() {
  Wardrobe wardrobe;
  wardrobe.open(0);
  double different = 0, alike = 0;
  wardrobe.scroll([&](double seconds) { different += seconds; });
  wardrobe.showHair();
  wardrobe.scroll([&](double seconds) { alike += seconds; });
  return wardrobe.isFull() ? different / alike : ::different;
}

double measure::garmentsTold() {
  constexpr int garments = 5000;
  Stage stage;
  Rows rows;
  for (int i = 0; i < garments; ++i) rows.push_back({{"Kind", "6"}, {"Type", std::to_string(i)}});
  loadTable("CharacItems.plist", rows);
  const int hair = ZupUtility::convertNumWithInput(CharacItemsData::hair);
  CharacItemsInven& own = *CharacItemsInven::getInstance();
  CharacItemsManager::getInstance();
  const double seconds = workFor([&] {
    for (int i = 0; i < garments; ++i) own.set(hair, i, 1);
  });
  return own.getList().size() == garments ? seconds * 1000 : different;
}
