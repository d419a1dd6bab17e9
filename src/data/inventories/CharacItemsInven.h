#pragma once

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Clothes.h"

struct InvenCharacItemsInfo {
  int qty_inven() const { return amount - onDisplay; }

  const CharacItemsData* row;
  int amount = 0;
  int onDisplay = 0;  // clerks are wearing them
};

/// The clerks' clothes. A piece is named by its kind and type; where the server names it, by the server's code for
/// the kind.
class CharacItemsInven : public Inventory<InvenCharacItemsInfo, CharacItemsInven> {
 public:
  // Null when the player has none
  InvenCharacItemsInfo* getCharacItems(int kind, int type) const;
  InvenCharacItemsInfo* getCharacItemsConvert(int serverKind, int type) const;

  void add(int kind, int type, int amount);
  /// What the server says there is; nobody wears it yet.
  void set(int serverKind, int type, int amount);

  /// What everybody in the shop that is shown wears now.
  void countWorn();

  /// What is free of a kind.
  std::vector<InvenCharacItemsInfo*> getListByKind(int kind, int gender) const;

  void clear();

 private:
  void append(const CharacItemsData& row, int amount);

  ClothesIndex<InvenCharacItemsInfo> index_;
};
