#pragma once

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Clothes.h"

/// A piece of clothing, such as a certain hat, and how many of them the player has.
struct InvenCharacItemsInfo {
  /// How many of them no clerk is wearing.
  int qty_inven() const { return amount - wornCount; }

  const CharacItemsData* row;
  int amount = 0;
  int wornCount = 0;
};

/// The clothes that the player has for the clerks.
class CharacItemsInven : public Inventory<InvenCharacItemsInfo, CharacItemsInven> {
 public:
  // These functions return null if the player doesn't have this piece.
  InvenCharacItemsInfo* getCharacItems(int kind, int type) const;
  InvenCharacItemsInfo* getCharacItemsConvert(int serverKind, int type) const;

  /// Adds clothes that the player has bought or won.
  void add(int kind, int type, int amount);
  /// Sets the amount that the server reports. Call updateWornCounts() afterwards, because this sets `wornCount` to 0.
  void set(int serverKind, int type, int amount);

  /// Works out how many pieces the clerks of the shown shop are wearing.
  void updateWornCounts();

  /// The clothes of this kind, for this gender, that a clerk can still put on.
  std::vector<InvenCharacItemsInfo*> getListByKind(int kind, int gender) const;

  void clear();

 private:
  void append(const CharacItemsData& row, int amount);

  ClothesIndex<InvenCharacItemsInfo> index_;
};
