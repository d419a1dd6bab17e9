#pragma once

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Materials.h"

struct LicenseData;

using InvenLmtrlInfo = Pieces<LicenseMtrlManager>;

/// The materials that licences are levelled up with.
class LicenseMtrlInven : public Stock<LicenseMtrlManager, LicenseMtrlInven> {
 public:
  /// Takes them only when there are enough. A material that is used up is gone.
  void consume(int number, int amount);
  void remove(int number);
  /// What the licence's next level needs and the player hasn't.
  LicenseMtrlManager::List missingFor(const LicenseData& licence) const;
  /// -1 for all.
  std::vector<InvenLmtrlInfo*> getListByKind(int kind) const;
};
