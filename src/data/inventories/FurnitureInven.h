#pragma once

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Furnitures.h"

using InvenFurnitureInfo = Pieces<FurnituresManager>;

/// The furniture that the player owns but hasn't placed in the shop.
class FurnitureInven : public Stock<FurnituresManager, FurnitureInven> {
 public:
  InvenFurnitureInfo* getFurniture(int number) const { return get(number); }
  void addAmount(int number) { add(number, 1); }
  /// Removes one piece, because it is placed in the shop or sold. Returns false if there is none.
  bool take(int number);

  std::vector<InvenFurnitureInfo*> getListByKind(int kind) const;
  /// The furniture for a tab of the decoration shop.
  std::vector<InvenFurnitureInfo*> getListByKindbySpecial(int tab, bool onlySpecial) const;
};
