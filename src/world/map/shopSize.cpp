#include "src/world/map/shopSize.h"

#include <algorithm>

#include "src/app/ZupUtility.h"
#include "src/data/cZupPlistManager.h"
#include "src/world/grid/Grid.h"

namespace {

struct Step {
  int level;
  int size;
};

std::vector<Step> steps() {
  std::vector<Step> steps;
  for (const Row& row : *cZupPlistManager::GetInstance()->rows("ShopExtendTable.plist"))
    steps.push_back({ZupUtility::valueForKeyInt("ShopLevel", row), ZupUtility::valueForKeyInt("X", row)});
  return steps;
}

}  // namespace

int getShopSizeWithShopLevel(int shopLevel) {
  const auto all = steps();
  const auto last = std::ranges::max_element(all, {}, &Step::level);
  if (last != all.end() && shopLevel > last->level) return last->size + 1;
  const auto step = std::ranges::find(all, shopLevel, &Step::level);
  return step == all.end() ? 0 : step->size;
}

int getShopLevelWithShopSize(int size) {
  const auto all = steps();
  const auto step = std::ranges::find(all, size, &Step::size);
  return step == all.end() ? 0 : step->level;
}

std::vector<IntPoint> getListExtendAreaTilePoint(int size) {
  std::vector<IntPoint> tiles;
  for (int i = 0; i < size; ++i) tiles.push_back(grid::shopTile(i, size - 1));
  for (int i = size - 2; i >= 0; --i) tiles.push_back(grid::shopTile(size - 1, i));
  return tiles;
}
