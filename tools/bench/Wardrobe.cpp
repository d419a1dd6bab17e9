#include <algorithm>
#include <filesystem>

#include "src/data/Shop.h"
#include "src/features/staff/UIClerkDressShop.h"
#include "src/ui/cUICustomScroll.h"
#include "tests/game/Tables.h"
#include "tools/bench/Comparison.h"
#include "tools/bench/FullShop.h"

namespace {

constexpr int many = 500;

/// The pictures of everything that anybody can wear.
std::vector<std::string> pictures() {
  std::vector<std::string> names;
  for (const auto& file : std::filesystem::directory_iterator(SAMPLE_RESOURCES "/patch_new/UI_Resources/CharacItem"))
    names.push_back(file.path().stem());
  std::ranges::sort(names);
  return names;
}

/// The dressing shop, with so many faces for sale.
class Wardrobe {
 public:
  Wardrobe(int garments, bool isOnePicture) {
    shop_.open(0);
    const auto names = pictures();
    Rows rows;
    for (int i = 0; i < garments; ++i)
      rows.push_back({{"ItemName", names[isOnePicture ? 0 : static_cast<size_t>(i) % names.size()]},
                      {"Kind", "0"},
                      {"Type", std::to_string(i)},
                      {"SEX", std::to_string(Shop::shown().clerks.front().gender)},
                      {"price", "100"},
                      {"Popularity_Point", "5"},
                      {"Block", "1"}});
    loadTable("CharacItems.plist", rows);
  }

  double open() {
    shop_.play->setNetworkLock(false);
    return secondsFor([this] {
      onStartClerkDressShop(0);
      shop_.stage.frame();
    });
  }
  /// From its first column to its last, one a frame, which is faster than any finger.
  template <class Each>
  void scroll(Each each) {
    shop_.stage.run(1);
    auto* list = shop_.stage.find<cUICustomScroll>();
    for (int column = 0; column < many / 2; ++column)
      each(workFor([&] {
        list->setMoveCurrentIndex(column);
        shop_.stage.frame();
      }));
  }

 private:
  FullShop shop_;
};

double scrollThrough(bool isOnePicture) {
  Wardrobe wardrobe(many, isOnePicture);
  wardrobe.open();
  double all = 0;
  wardrobe.scroll([&](double seconds) { all += seconds; });
  return all;
}

}  // namespace

double measure::wardrobeOpening() {
  return (Wardrobe(many, false).open() - Wardrobe(0, false).open()) * framesPerSecond;
}

double measure::wardrobeAtWorst() {
  Wardrobe wardrobe(many, false);
  wardrobe.open();
  double longest = 0;
  wardrobe.scroll([&](double seconds) { longest = std::max(longest, seconds); });
  return longest * 1000;
}

double measure::wardrobe() { return scrollThrough(false) / scrollThrough(true); }
