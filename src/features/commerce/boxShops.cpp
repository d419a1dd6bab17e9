#include "src/features/commerce/boxShops.h"

#include <vector>

BoxListDataManager::List boxShops::boxes(int shop) {
  auto boxes = BoxListDataManager::getInstance()->getBoxList(shop);
  std::erase_if(boxes, [&](const BoxListData* box) {
    return BoxItemsDataManager::getInstance()->getBoxList(shop, box->BoxID).empty();
  });
  return boxes;
}
