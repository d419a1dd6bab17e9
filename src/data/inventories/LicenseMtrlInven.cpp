#include "src/data/inventories/LicenseMtrlInven.h"

void LicenseMtrlInven::consume(int number, int amount) {
  InvenLmtrlInfo* own = get(number);
  if (!own) return;
  if (own->amount >= amount) own->amount -= amount;
  if (own->amount < 1) remove(number);
}

void LicenseMtrlInven::remove(int number) {
  removeWhere([=](const InvenLmtrlInfo& own) { return own.number == number; });
}

std::vector<InvenLmtrlInfo*> LicenseMtrlInven::getListByKind(int kind) const {
  return where([=](const InvenLmtrlInfo& own) { return kind == -1 || own.row->kind == kind; });
}
