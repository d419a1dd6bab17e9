#pragma once

#include <vector>

#include "src/data/tables/Licences.h"

/// The style of the shop: the set that most of the licences its clerks work with belong to. Customers pay for it.
struct ShopStyle {
  const LicenseSetData* set = nullptr;
  /// Below 5 how many of its licences there are; 5 to 7 for all of them, by their grades.
  int state = 0;
};

/// What belongs to the shop as a whole.
class NGameData {
 public:
  static NGameData* getInstance();

  /// Kind 5 asks for body care, any other for beauty.
  ShopStyle getShopStyleSet(int kind) const;
  /// What the clerks are working with.
  LicenseManager::List getServiceStyleList(int kind) const;
  /// For the licences of one set.
  static int getShopStyleState(const LicenseManager::List& licences);

  std::vector<int> todayMaterials;  // on sale today, by number
  std::vector<int> rewardedSets;    // licence sets whose present was taken

 private:
  NGameData() = default;
};
