#include "src/data/inventories/FurnitureInven.h"

std::vector<InvenFurnitureInfo*> FurnitureInven::getListByKind(int kind) const {
  return where([=](const InvenFurnitureInfo& own) { return own.row->kind == kind; });
}

std::vector<InvenFurnitureInfo*> FurnitureInven::getListByKindbySpecial(int tab, bool onlySpecial) const {
  return where([=](const InvenFurnitureInfo& own) {
    return (own.row->Special_F || !onlySpecial) && FurnituresManager::isOfTab(*own.row, tab);
  });
}
