#include "src/data/inventories/FurnitureInven.h"

bool FurnitureInven::removeOne(int number) {
  InvenFurnitureInfo* stored = get(number);
  if (!stored || stored->amount < 1) return false;
  if (--stored->amount == 0) removeWhere([=](const InvenFurnitureInfo& own) { return own.number == number; });
  return true;
}

std::vector<InvenFurnitureInfo*> FurnitureInven::getListByKind(int kind) const {
  return where([=](const InvenFurnitureInfo& own) { return own.row->kind == kind; });
}

std::vector<InvenFurnitureInfo*> FurnitureInven::getListByKindbySpecial(int tab, bool onlySpecial) const {
  return where([=](const InvenFurnitureInfo& own) {
    return (own.row->isSpecial || !onlySpecial) && FurnituresManager::isInTab(*own.row, tab);
  });
}
