#include "src/data/inventories/CharacItemsInven.h"

#include "src/data/Shop.h"

InvenCharacItemsInfo* CharacItemsInven::getCharacItems(int kind, int type) const { return index_.find(kind, type); }

InvenCharacItemsInfo* CharacItemsInven::getCharacItemsConvert(int serverKind, int type) const {
  return index_.findByServerKind(serverKind, type);
}

void CharacItemsInven::clear() {
  index_.clear();
  Inventory::clear();
}

void CharacItemsInven::append(const CharacItemsData& row, int amount) {
  index_.add(row, &Inventory::append({&row, amount}));
}

void CharacItemsInven::add(int kind, int type, int amount) {
  if (InvenCharacItemsInfo* own = getCharacItems(kind, type)) own->amount += amount;
  else if (const auto* row = CharacItemsManager::getInstance()->getItemByKindAndType(kind, type))
    append(*row, amount);
}

void CharacItemsInven::set(int serverKind, int type, int amount) {
  if (InvenCharacItemsInfo* own = getCharacItemsConvert(serverKind, type)) *own = {own->row, amount};
  else if (const auto* row = CharacItemsManager::getInstance()->getItemByID(serverKind, type)) append(*row, amount);
}

void CharacItemsInven::updateWornCounts() {
  for (InvenCharacItemsInfo* own : getList()) own->wornCount = 0;
  for (const auto* clerks : {&Shop::shown().clerks, &Shop::shown().idleClerks})
    for (const Clerk& clerk : *clerks) {
      if (clerk.isTemporary) continue;  // clerks who are hired for a limited time wear their own clothes
      for (const auto& [kind, type] : clerk.clothes)
        if (auto* own = getCharacItemsConvert(kind, type); own && own->qty_inven() > 0) ++own->wornCount;
    }
}

std::vector<InvenCharacItemsInfo*> CharacItemsInven::getListByKind(int kind, int gender) const {
  return where([=](const InvenCharacItemsInfo& own) {
    return own.row->Kind == kind && own.row->gender == gender && own.qty_inven() > 0;
  });
}
