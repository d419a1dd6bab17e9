#include "src/features/commerce/mysteryBoxes/boxShops.h"

#include <algorithm>

#include "src/data/ZupGameData.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/features/commerce/mysteryBoxes/BoxPrize.h"

namespace {

/// Returns the level from which the box contains something for the player. For a box that is always empty this is 0,
/// and the box is in neither of the lists below.
int levelOf(const BoxListData* box) { return BoxItemsDataManager::getInstance()->firstLevelWithContent(*box); }

}  // namespace

BoxListDataManager::List boxShops::unlockedBoxes(int shop) {
  auto boxes = BoxListDataManager::getInstance()->getBoxList(shop);
  std::erase_if(boxes, [](const BoxListData* box) { return !levelOf(box) || levelOf(box) > player().getM_level(); });
  return boxes;
}

BoxListDataManager::List boxShops::lockedBoxes(int shop) {
  auto boxes = BoxListDataManager::getInstance()->getBoxList(shop);
  std::erase_if(boxes, [](const BoxListData* box) { return levelOf(box) <= player().getM_level(); });
  std::ranges::stable_sort(boxes, {}, levelOf);
  return boxes;
}

bool boxShops::isOwned(const BoxItemsData& item) {
  return item.ItemType == BoxPrize::licence && LicenseInven::getInstance()->get(item.Type1);
}

BoxItemsDataManager::List boxShops::prizes(int shop, int box) {
  auto prizes = BoxItemsDataManager::getInstance()->getBoxList(shop, box);
  std::ranges::stable_partition(prizes, [](const BoxItemsData* item) { return !isOwned(*item); });
  return prizes;
}
