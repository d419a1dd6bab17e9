#include "src/data/inventories/LicenseMtrlInven.h"

#include <algorithm>

#include "src/data/tables/Licences.h"

void LicenseMtrlInven::consume(int number, int amount) {
  InvenLmtrlInfo* own = get(number);
  if (!own) return;
  if (own->amount >= amount) own->amount -= amount;
  if (own->amount < 1) remove(number);
}

void LicenseMtrlInven::remove(int number) {
  removeWhere([=](const InvenLmtrlInfo& own) { return own.number == number; });
}

LicenseMtrlManager::List LicenseMtrlInven::missingFor(const LicenseData& licence) const {
  LicenseMtrlManager::List missing;
  for (auto needed = licence.mtrl.begin(); needed != licence.mtrl.end(); ++needed) {
    const LicenseMtrlData* material = LicenseMtrlManager::getInstance()->getItemByID(*needed);
    const InvenLmtrlInfo* own = get(*needed);
    // A material may be listed several times. Each time, the player needs one more of it.
    const auto neededCount = std::count(licence.mtrl.begin(), needed + 1, *needed);
    if (material && (!own || own->amount < neededCount)) missing.push_back(material);
  }
  return missing;
}

std::vector<InvenLmtrlInfo*> LicenseMtrlInven::getListByKind(int kind) const {
  return where([=](const InvenLmtrlInfo& own) { return kind == -1 || own.row->kind == kind; });
}
