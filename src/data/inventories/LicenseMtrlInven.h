#pragma once

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Materials.h"

struct LicenseData;

using InvenLmtrlInfo = CountedItem<LicenseMtrlManager>;

/// The materials that licences are levelled up with.
class LicenseMtrlInven : public CountedInventory<LicenseMtrlManager, LicenseMtrlInven> {
 public:
  /// Uses up materials, but only if there are enough. A material of which nothing is left is removed.
  void consume(int number, int amount);
  void remove(int number);
  /// The materials that the licence's next level needs and the player doesn't have.
  LicenseMtrlManager::List missingFor(const LicenseData& licence) const;
  /// `kind` -1 returns all materials.
  std::vector<InvenLmtrlInfo*> getListByKind(int kind) const;
};
