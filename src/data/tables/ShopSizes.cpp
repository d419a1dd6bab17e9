#include "src/data/tables/ShopSizes.h"

ShopSizeManager::ShopSizeManager() {
  initList("ShopExtendTable.plist", {{"ShopLevel", &ShopSizeData::extensionStep},
                                     {"X", &ShopSizeData::tilesPerSide},
                                     {"Level", &ShopSizeData::requiredLevel},
                                     {"price", &ShopSizeData::currency},
                                     {"free", &ShopSizeData::freePrice},
                                     {"gold", &ShopSizeData::goldPrice},
                                     {"cash", &ShopSizeData::cashPrice},
                                     {"heart", &ShopSizeData::heartPrice},
                                     {"deco", &ShopSizeData::requiredPopularity}});
}
