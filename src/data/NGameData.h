#pragma once

#include <vector>

#include "src/data/tables/Licences.h"

/// The style of the shop: the licence set that its clerks use most. Customers pay a bonus for it.
struct ShopStyle {
  const LicenseSetData* set = nullptr;
  /// Below 5: how many licences of the set are in use. 5 to 7: all five are in use; the number depends on their
  /// grades.
  int state = 0;
};

/// Works out the style of the shop, and holds some lists that replies fill in.
class NGameData {
 public:
  static NGameData* getInstance();

  /// `kind` is 5 for body care; any other number means beauty.
  ShopStyle getShopStyleSet(int kind) const;
  /// The licences that the clerks are working with now. For `kind`, see getShopStyleSet().
  LicenseManager::List getServiceStyleList(int kind) const;
  /// Returns ShopStyle::state for licences that all belong to one set.
  static int getShopStyleState(const LicenseManager::List& licences);

  std::vector<int> materialsOnSaleToday;  // numbers of the materials that are on sale today
  std::vector<int> setsWithTakenReward;   // numbers of the licence sets whose reward the player has taken

 private:
  NGameData() = default;
};
