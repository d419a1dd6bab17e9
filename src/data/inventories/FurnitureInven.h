#pragma once

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Furnitures.h"

using InvenFurnitureInfo = CountedItem<FurnituresManager>;

/// The player's storage: furniture that he owns but hasn't placed in the shop.
class FurnitureInven : public CountedInventory<FurnituresManager, FurnitureInven> {
 public:
  InvenFurnitureInfo* getFurniture(int number) const { return get(number); }
  /// Adds one piece of the furniture with this number.
  void addAmount(int number) { add(number, 1); }
  /// Removes one piece, because it is placed in the shop or sold. Returns false if there is none.
  bool removeOne(int number);

  /// `kind` is a furniture::Kind.
  std::vector<InvenFurnitureInfo*> getListByKind(int kind) const;
  /// The stored furniture that belongs to this tab of the furniture shop. If `onlySpecial` is true, only special
  /// furniture (FurnitureData::isSpecial).
  std::vector<InvenFurnitureInfo*> getListByKindbySpecial(int tab, bool onlySpecial) const;
};
