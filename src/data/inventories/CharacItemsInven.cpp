#include "src/data/inventories/CharacItemsInven.h"

#include "src/app/ZupUtility.h"
#include "src/data/Shop.h"

namespace {

int putOn(InvenCharacItemsInfo* own, int amount) {
  if (!own) return 0;
  const int left = own->qty_inven() - amount;
  if (left >= 0) own->onDisplay += amount;
  return left;
}

}  // namespace

InvenCharacItemsInfo* CharacItemsInven::getCharacItems(int kind, int type) const {
  return first([=](const InvenCharacItemsInfo& own) { return own.row->Kind == kind && own.row->Type == type; });
}

InvenCharacItemsInfo* CharacItemsInven::getCharacItemsConvert(int serverKind, int type) const {
  return first([=](const InvenCharacItemsInfo& own) {
    return ZupUtility::convertNumWithInput(own.row->Kind) == serverKind && own.row->Type == type;
  });
}

void CharacItemsInven::add(int kind, int type, int amount) {
  if (InvenCharacItemsInfo* own = getCharacItems(kind, type)) own->amount += amount;
  else if (const auto* row = CharacItemsManager::getInstance()->getItemByKindAndType(kind, type))
    append({row, amount});
}

void CharacItemsInven::set(int serverKind, int type, int amount) {
  if (InvenCharacItemsInfo* own = getCharacItemsConvert(serverKind, type)) *own = {own->row, amount};
  else if (const auto* row = CharacItemsManager::getInstance()->getItemByID(serverKind, type)) append({row, amount});
}

int CharacItemsInven::onShopDP(int kind, int type, int amount) { return putOn(getCharacItems(kind, type), amount); }

int CharacItemsInven::onDP(int serverKind, int type, int amount) {
  return putOn(getCharacItemsConvert(serverKind, type), amount);
}

InvenCharacItemsInfo* CharacItemsInven::offShopDP(int kind, int type, int amount) {
  InvenCharacItemsInfo* own = getCharacItems(kind, type);
  if (own && own->onDisplay >= amount) own->onDisplay -= amount;
  return own;
}

void CharacItemsInven::resetAllDPInfo() {
  for (InvenCharacItemsInfo* own : getList()) own->onDisplay = 0;
}

void CharacItemsInven::countWorn() {
  resetAllDPInfo();
  for (const auto* clerks : {&Shop::shown().clerks, &Shop::shown().idleClerks})
    for (const Clerk& clerk : *clerks)
      for (const auto& [kind, type] : clerk.clothes) onDP(kind, type, 1);
}

std::vector<InvenCharacItemsInfo*> CharacItemsInven::getListByKind(int kind, int gender) const {
  if (kind == -1) return getList();
  return where([=](const InvenCharacItemsInfo& own) {
    return own.row->Kind == kind && own.row->SEX == gender && own.qty_inven() > 0;
  });
}
