#pragma once

#include <vector>

#include "src/data/tables/Licences.h"

/// The style of the shop: the licence set that its clerks use most. Customers pay a bonus for it.
struct ShopStyle {
  const LicenseSetData* set = nullptr;
  /// How many of the set's five licences are in use. If all five are, the grades of the licences decide: 7 if at
  /// least three have the third grade, 6 if at least three have the second grade, otherwise 5.
  int state = 0;
};

/// Works out the style of the shop, and holds two lists that come from the server.
class NGameData {
 public:
  static NGameData* getInstance();

  /// The shop has two styles: one for body care (`clerkJob` is 5), and one for beauty (any other number).
  ShopStyle getShopStyleSet(int clerkJob) const;
  /// The licences that the clerks are working with now, either for body care or for beauty, as in getShopStyleSet().
  LicenseManager::List getServiceStyleList(int clerkJob) const;
  /// Returns ShopStyle::state for licences that all belong to one set.
  static int getShopStyleState(const LicenseManager::List& licences);

  std::vector<int> materialsOnSaleToday;  // materials for licences, by their numbers
  std::vector<int> setsWithTakenReward;   // licence sets whose reward the player has taken, by their numbers

 private:
  NGameData() = default;
};
