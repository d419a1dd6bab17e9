#include "src/data/tables/Boxes.h"

#include "src/data/ZupGameData.h"

BoxListDataManager::BoxListDataManager() {
  initList("BoxList.plist", {{"BoxType", &BoxListData::BoxType},
                             {"BoxID", &BoxListData::BoxID},
                             {"Price1", &BoxListData::Price1},
                             {"Price2", &BoxListData::Price2},
                             {"Price3", &BoxListData::Price3},
                             {"GoldView", &BoxListData::GoldView, TrueIf::isNotNegative},
                             {"New", &BoxListData::New},
                             {"ShortCut", &BoxListData::ShortCut},
                             {"BoxName", &BoxListData::BoxName},
                             {"Simg", &BoxListData::Simg},
                             {"Bimg", &BoxListData::Bimg}});
}

// The functions below count the shops from 0, but the column BoxType counts them from 1.

BoxListDataManager::List BoxListDataManager::getBoxList(int shop) const {
  List boxes = where([&](const BoxListData& box) { return box.BoxType == shop + 1; });
  std::ranges::stable_sort(boxes, std::greater(), &BoxListData::BoxID);
  return boxes;
}

int BoxListDataManager::getBoxListTypeCnt(int shop) const { return static_cast<int>(getBoxList(shop).size()); }

bool BoxListDataManager::getBoxListTypeFindNew(int shop) const {
  return first([&](const BoxListData& box) { return box.BoxType == shop + 1 && box.New == 1; });
}

BoxItemsDataManager::BoxItemsDataManager() {
  initList("BoxItems.plist", {{"BoxType", &BoxItemsData::BoxType},
                              {"BoxID", &BoxItemsData::BoxID},
                              {"ItemType", &BoxItemsData::ItemType},
                              {"ItemID", &BoxItemsData::ItemID},
                              {"ItemLevel", &BoxItemsData::ItemLevel},
                              {"Type1", &BoxItemsData::Type1},
                              {"Type2", &BoxItemsData::Type2},
                              {"Reward1", &BoxItemsData::Reward1},
                              {"Mark", &BoxItemsData::Mark},
                              {"ItemName", &BoxItemsData::ItemName},
                              {"Image", &BoxItemsData::Image}});
}

BoxItemsDataManager::List BoxItemsDataManager::getBoxList(int shop, int box) const {
  List items;
  for (const BoxItemsData* item : list_) {
    if (item->BoxType != shop + 1 || item->BoxID != box) continue;
    if (item->ItemLevel > player().getM_level()) continue;
    // An item may have several rows for different levels. Only the last one that the player has reached is used.
    const auto rowForLowerLevel = std::ranges::find_if(items, [&](const BoxItemsData* other) {
      return other->ItemID == item->ItemID && other->ItemLevel <= item->ItemLevel;
    });
    if (rowForLowerLevel != items.end()) *rowForLowerLevel = item;
    else items.push_back(item);
  }
  std::ranges::stable_sort(items, {}, [](const BoxItemsData* item) { return std::pair(-item->Mark, item->ItemID); });
  return items;
}

int BoxItemsDataManager::firstLevelWithContent(const BoxListData& box) const {
  const List items =
      where([&](const BoxItemsData& item) { return item.BoxType == box.BoxType && item.BoxID == box.BoxID; });
  return items.empty() ? 0 : std::max(std::ranges::min(items, {}, &BoxItemsData::ItemLevel)->ItemLevel, 1);
}

const BoxItemsData* BoxItemsDataManager::getItemByKindAndType(int shop, int type1, int type2) const {
  return first([&](const BoxItemsData& i) { return i.BoxType == shop + 1 && i.Type1 == type1 && i.Type2 == type2; });
}

const BoxItemsData* BoxItemsDataManager::getItemByImageNameAndType(int shop, const std::string& picture) const {
  return first([&](const BoxItemsData& i) { return i.BoxType == shop + 1 && i.Image + ".png" == picture; });
}
