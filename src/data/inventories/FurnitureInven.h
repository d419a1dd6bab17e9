#pragma once

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Furnitures.h"

using InvenFurnitureInfo = CountedItem<FurnituresManager>;

/// The furniture that the player owns but hasn't placed in the shop.
class FurnitureInven : public CountedInventory<FurnituresManager, FurnitureInven> {
 public:
  InvenFurnitureInfo* getFurniture(int number) const { return get(number); }
  void addAmount(int number) { add(number, 1); }
  /// Removes one piece, because it is placed in the shop or sold. Returns false if there is none.
  bool removeOne(int number);

  std::vector<InvenFurnitureInfo*> getListByKind(int kind) const;
  /// The furniture for a tab of the decoration shop.
  std::vector<InvenFurnitureInfo*> getListByKindbySpecial(int tab, bool onlySpecial) const;
};
