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
  int Level = -1;                          // the player's level from which it can be learnt
  int Sex = 2;                             // gender of its customers; 2 for both
  int fExp = -1;                           // the experience for learning it
  std::array<int, 3> mtrl = {-1, -1, -1};  // materials for a level-up
  int NewLicense = -1;                     // the licence that the player gets at this one's highest level
  int OriLicense = -1;                     // the licence that this one is upgraded from
  static constexpr int maxLevels = 10;
  int IcMaxLicenseNum = 0;  // its highest level
  int IcType = 0;           // the grade: 0 can be learnt at a level, 1 to 3 are only shown if the player has them
  int Price = 0;            // the gold for each customer
  int EXP = 0;              // the experience for each customer
  int SetNum = -1;          // the set that it belongs to
  int Service = 0;          // not used, like the next two
  int Service1 = 0;
  int Service2 = 0;
  int hair_num = 0;    // the hairstyle that its customers get
  int amount = 0;      // not used
  int supply = 0;      // not used
  int Group = -1;      // if above 0, the player can have only one licence of this group
  int max_level = -1;  // the player's level up to which a licence of a group can be learnt
  int view = 0;        // -1 hides the licence unless the player has it
  int sale = 0;        // 1 if its card shows a special offer
  static constexpr size_t maxChoices = 6;
  std::vector<int> SupplyArray;   // the beauty products that each choice of work costs
  std::vector<int> ServiceArray;  // the number of customers for each choice of work
  int New = 0;                    // 1 if its card says that it is new
  int Subtype = 0;                // if 3, the hat is pinned into the hair

  int sortLevel = -1;  // the level by which it is sorted

  /// The number that sets and rewards use for this licence. For a licence of a group, that is the group, because the
  /// player can have any one of its licences.
  int groupOrNumber() const { return Group >= 1 ? Group : LicenseNum; }
  /// Legendary licences can't be learnt. They are the reward for a set, or a bonus.
  bool isLegend() const { return IcType == 3; }
  bool isHidden() const { return view == -1; }
};

/// All licences of the game. LicenseInven knows which of them the player has.
class LicenseManager : public Table<LicenseData, LicenseManager> {
 public:
  LicenseManager();
  /// Finds a licence by its number. If `byGroup` is true, `number` is a group: then this is its first licence whose
  /// `max_level` the player hasn't passed.
  const LicenseData* getItemByID(int number, bool byGroup = false) const;
  const LicenseData* getItemByHairNum(int number) const { return first(&LicenseData::hair_num, number); }
  /// The licences that can be learnt from exactly this level on, without those of groups.
  List getListByLevel(int level) const;

  static bool isBeautyLicense(int kind) { return kind >= -1 && kind <= 4; }
  static bool isBodyCareLicense(int kind) { return kind >= 5 && kind <= 9; }
  /// Whether the player's level is high enough for services of this kind.
  static bool isKindOpen(int kind);
};

/// For callers who only know the number of a licence.
class ClicenseData {
 public:
  ClicenseData() = delete;
  static const LicenseManager::List& getLicensePtr() { return LicenseManager::getInstance()->getList(); }
  /// Returns 3 if the licence's hat is pinned into the hair.
  static int getSubtypeByLicense(int number);
};

/// Five licences that belong together, and the reward for having them all.
struct LicenseSetData {
  int index = -1;
  int SetNum = -1;
  std::string SetName;
  std::string Setimg;
  std::array<int, 2> Traning{};  // part-time jobs that the set opens
  int Rwdlicense = 0;
  int RewardFurniture = -1;
  std::array<int, 5> License = {-1, -1, -1, -1, -1};  // numbers of groups if `Special` is true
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
