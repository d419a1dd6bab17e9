#pragma once

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Furnitures.h"

using InvenFurnitureInfo = Pieces<FurnituresManager>;

/// The furniture in store: what the player owns and has not put up.
class FurnitureInven : public Stock<FurnituresManager, FurnitureInven> {
 public:
  InvenFurnitureInfo* getFurniture(int number) const { return get(number); }
  void addAmount(int number) { add(number, 1); }
  /// One is put up, or sold. False when there is none.
  bool take(int number);

  std::vector<InvenFurnitureInfo*> getListByKind(int kind) const;
  /// For a tab of the decoration shop.
  std::vector<InvenFurnitureInfo*> getListByKindbySpecial(int tab, bool onlySpecial) const;
};
