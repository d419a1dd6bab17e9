#pragma once

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Clothes.h"

/// How many of one piece of clothing the player has.
struct InvenCharacItemsInfo {
  /// How many nobody is wearing.
  int qty_inven() const { return amount - wornCount; }

  const CharacItemsData* row;
  int amount = 0;
  int wornCount = 0;  // how many of them clerks are wearing
};

/// The clothes that the player has for the clerks. A piece is identified by its kind and type. The server has its own
/// numbers for the kinds.
class CharacItemsInven : public Inventory<InvenCharacItemsInfo, CharacItemsInven> {
 public:
  // Null when the player has none
  InvenCharacItemsInfo* getCharacItems(int kind, int type) const;
  InvenCharacItemsInfo* getCharacItemsConvert(int serverKind, int type) const;

  /// Adds clothes that the player has bought or won.
  void add(int kind, int type, int amount);
  /// Sets the amount that the server reports. Until updateWornCounts(), none of them counts as worn.
  void set(int serverKind, int type, int amount);

  /// Works out how many pieces the clerks of the shown shop are wearing.
  void updateWornCounts();

  /// The clothes of this kind and gender of which at least one piece isn't being worn.
  std::vector<InvenCharacItemsInfo*> getListByKind(int kind, int gender) const;

  void clear();

 private:
  void append(const CharacItemsData& row, int amount);

  ClothesIndex<InvenCharacItemsInfo> index_;
};
