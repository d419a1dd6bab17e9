#include "src/data/tables/ShopSizes.h"

ShopSizeManager::ShopSizeManager() {
  initList("ShopExtendTable.plist", {{"ShopLevel", &ShopSizeData::ShopLevel},
                                     {"X", &ShopSizeData::X},
                                     {"Level", &ShopSizeData::Level},
                                     {"price", &ShopSizeData::price},
                                     {"free", &ShopSizeData::free},
                                     {"gold", &ShopSizeData::gold},
                                     {"cash", &ShopSizeData::cash},
                                     {"heart", &ShopSizeData::heart},
                                     {"deco", &ShopSizeData::deco}});
}
