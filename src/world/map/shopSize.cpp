#include "src/world/map/shopSize.h"

#include <algorithm>

#include "src/data/tables/ShopSizes.h"
#include "src/world/grid/Grid.h"

int getShopSizeWithShopLevel(int shopLevel) {
  const auto* sizes = ShopSizeManager::getInstance();
  const auto last = std::ranges::max_element(sizes->getList(), {}, &ShopSizeData::extensionStep);
  // Callers ask for the step after the shop's current one, even if the current one is the last.
  if (last != sizes->getList().end() && shopLevel > (*last)->extensionStep) return (*last)->tilesPerSide + 1;
  const ShopSizeData* size = sizes->getItemByStep(shopLevel);
  return size ? size->tilesPerSide : 0;
}

int getShopLevelWithShopSize(int size) {
  const ShopSizeData* found = ShopSizeManager::getInstance()->getItemByTiles(size);
  return found ? found->extensionStep : 0;
}

std::vector<IntPoint> getListExtendAreaTilePoint(int size) {
  std::vector<IntPoint> tiles;
  for (int i = 0; i < size; ++i) tiles.push_back(grid::shopTile(i, size - 1));
  for (int i = size - 2; i >= 0; --i) tiles.push_back(grid::shopTile(size - 1, i));
  return tiles;
}
