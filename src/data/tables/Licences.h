#pragma once

#include <array>
#include <string>
#include <vector>

#include "src/data/Table.h"

/// A beauty service that the shop can learn to offer.
struct LicenseData {
  int index = -1;
  int LicenseNum = -1;
  int Kind = -1;  // cut, perm, dye, nail art, makeup; from 5 massage, tanning, foot care, spa, henna
  std::string ImageName;
  int LicenseCostType = 0;
  int LicenseCostGold = 0;
  int LicenseCostCash = 0;
  std::string Name;
  int Level = -1;  // the player's, from which it can be learnt
  int Sex = 2;     // of the customers it is for; 2 is both
  int fExp = -1;
  std::array<int, 3> mtrl = {-1, -1, -1};  // the materials of a level-up
  int NewLicense = -1;
  int OriLicense = -1;
  static constexpr int mostLevels = 10;
  int IcMaxLicenseNum = 0;  // its highest level
  int IcType = 0;           // 0 is learnt by level; grades 1 to 3 are shown once they are owned
  int Price = 0;
  int EXP = 0;
  int SetNum = -1;
  int Service = 0;
  int Service1 = 0;
  int Service2 = 0;
  int hair_num = 0;
  int amount = 0;
  int supply = 0;
  int Group = -1;      // above 0: the player may own one licence of the group
  int max_level = -1;  // the player's, up to which one of a group can be learnt
  int view = 0;        // -1 hides it while it is not owned
  int sale = 0;
  static constexpr size_t mostChoices = 6;
  std::vector<int> SupplyArray;   // what each choice of work costs in beauty materials,
  std::vector<int> ServiceArray;  // and how many customers it serves
  int New = 0;
  int Subtype = 0;  // of 3 the hat is pinned into the hair

  int openLevel = -1;  // the level it is sorted by

  /// What sets and rewards know it by: of a group's licences the player has one, whichever it is.
  int key() const { return Group >= 1 ? Group : LicenseNum; }
  /// It can't be learnt: it is what a set is rewarded with, or a bonus.
  bool isLegend() const { return IcType == 3; }
  bool isHidden() const { return view == -1; }
};

/// Every licence there is. Which of them the player has is LicenseInven's.
class LicenseManager : public Table<LicenseData, LicenseManager> {
 public:
  LicenseManager();
  /// By number, or with `byGroup` the first of a group that the player's level still allows.
  const LicenseData* getItemByID(int number, bool byGroup = false) const;
  const LicenseData* getItemByHairNum(int number) const { return first(&LicenseData::hair_num, number); }
  /// What can be learnt from exactly that level on, without the groups.
  List getListByLevel(int level) const;

  static bool isBeautyLicense(int kind) { return kind >= -1 && kind <= 4; }
  static bool isBodyCareLicense(int kind) { return kind >= 5 && kind <= 9; }
  /// Whether the player's level offers services of that kind.
  static bool isKindOpen(int kind);
};

/// The licences for whoever knows no more of one than its number.
class ClicenseData {
 public:
  ClicenseData() = delete;
  static const LicenseManager::List& getLicensePtr() { return LicenseManager::getInstance()->getList(); }
  static int getSubtypeByLicense(int number);
};

/// Five licences that belong together, and what having them all is rewarded with.
struct LicenseSetData {
  int index = -1;
  int SetNum = -1;
  std::string SetName;
  std::string Setimg;
  std::array<int, 2> Traning{};  // part-time jobs that the set opens
  int Rwdlicense = 0;
  int RewardFurniture = -1;
  std::array<int, 5> License = {-1, -1, -1, -1, -1};  // groups of licences when it is special
  int level = 0;
  bool Special = false;
  bool Legendary = false;
};

class LicenseSetManager : public Table<LicenseSetData, LicenseSetManager> {
 public:
  LicenseSetManager();
  const LicenseSetData* getItemByID(int number) const { return first(&LicenseSetData::SetNum, number); }
  const LicenseSetData* getItemByRewardLcId(int licence) const { return first(&LicenseSetData::Rwdlicense, licence); }
};
