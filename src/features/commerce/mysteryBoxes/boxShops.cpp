#include "src/features/commerce/mysteryBoxes/boxShops.h"

#include <algorithm>

#include "src/data/ZupGameData.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/features/commerce/mysteryBoxes/BoxPrize.h"

namespace {

/// Returns the player's level from which the box contains something. Returns 0 if the box is always empty. Such a box
/// is in neither of the lists below.
int unlockLevelOf(const BoxListData* box) { return BoxItemsDataManager::getInstance()->firstLevelWithContent(*box); }

}  // namespace

BoxListDataManager::List boxShops::unlockedBoxes(int shop) {
  auto boxes = BoxListDataManager::getInstance()->getBoxList(shop);
  std::erase_if(boxes, [](const BoxListData* box) {
    return !unlockLevelOf(box) || unlockLevelOf(box) > player().getM_level();
  });
  return boxes;
}

BoxListDataManager::List boxShops::lockedBoxes(int shop) {
  auto boxes = BoxListDataManager::getInstance()->getBoxList(shop);
  std::erase_if(boxes, [](const BoxListData* box) { return unlockLevelOf(box) <= player().getM_level(); });
  std::ranges::stable_sort(boxes, {}, unlockLevelOf);
  return boxes;
}

bool boxShops::isOwnedLicence(const BoxItemsData& item) {
  // `Type1` is the number of the licence.
  return item.ItemType == BoxPrize::licence && LicenseInven::getInstance()->get(item.Type1);
}

BoxItemsDataManager::List boxShops::prizes(int shop, int boxId) {
  auto prizes = BoxItemsDataManager::getInstance()->getBoxList(shop, boxId);
  std::ranges::stable_partition(prizes, [](const BoxItemsData* item) { return !isOwnedLicence(*item); });
  return prizes;
}
