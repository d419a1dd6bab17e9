#pragma once

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Materials.h"

struct LicenseData;

using InvenLmtrlInfo = CountedItem<LicenseMtrlManager>;

/// The materials that licences are levelled up with.
class LicenseMtrlInven : public CountedInventory<LicenseMtrlManager, LicenseMtrlInven> {
 public:
  /// Takes `amount` of a material from the player, or nothing if the player has less.
  void consume(int number, int amount);
  /// Removes the material, no matter how much the player has.
  void remove(int number);
  /// The materials that the licence's next level needs and the player doesn't have.
  LicenseMtrlManager::List missingFor(const LicenseData& licence) const;
  /// The player's materials of this kind, or all of them if `kind` is -1.
  std::vector<InvenLmtrlInfo*> getListByKind(int kind) const;
};
