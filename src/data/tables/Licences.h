#pragma once

#include <array>
#include <string>
#include <vector>

#include "src/data/Table.h"

/// A licence: a service, such as a certain hairstyle, that clerks can offer to customers when the player has learnt
/// it.
struct LicenseData {
  int index = -1;  // number of the row in the table, from 0
  int LicenseNum = -1;
  int Kind = -1;  // cut, perm, dye, nail art, makeup; from 5 massage, tanning, foot care, spa, henna
  std::string ImageName;
  int LicenseCostType = 0;  // the currency in which learning it is paid: 1 for gold, 2 for cash
  int LicenseCostGold = 0;
  int LicenseCostCash = 0;
  std::string Name;
  int Level = -1;                          // the player's level from which it can be learnt
  int customerGender = 2;                  // gender of its customers; 2 for both
  int fExp = -1;                           // the experience that the player gets for learning it
  std::array<int, 3> mtrl = {-1, -1, -1};  // the materials that each level-up uses up
  int nextGradeLicence = -1;               // the licence that the player gets at this one's highest level
  int OriLicense = -1;                     // the licence that this one is upgraded from
  static constexpr int maxLicenceLevel = 10;
  int IcMaxLicenseNum = 0;  // its highest level
  int IcType = 0;           // the grade: 0 can be learnt, 1 and 2 grow from another licence, 3 is a legend
  int Price = 0;            // the gold for each customer
  int EXP = 0;              // the experience for each customer
  int SetNum = -1;          // the set that it belongs to
  int Service = 0;          // not used, like the next two
  int Service1 = 0;
  int Service2 = 0;
  int hair_num = 0;    // the hairstyle with which its customers leave
  int amount = 0;      // not used
  int supply = 0;      // not used
  int Group = -1;      // if above 0, the player can have only one licence of this group
  int max_level = -1;  // the player's level up to which a licence of a group can be learnt
  int view = 0;        // -1 hides the licence unless the player has it
  int sale = 0;        // 1 if its card shows a special offer
  static constexpr size_t maxWorkChoices = 6;
  // The player chooses how many customers a clerk serves with this licence. Both lists have an entry for each choice:
  // the beauty products that are used up, and the number of customers.
  std::vector<int> SupplyArray;
  std::vector<int> ServiceArray;
  int New = 0;         // 1 if its card says that it is new
  int hatSubtype = 0;  // if 3, the hat is pinned into the hair

  // Lists are sorted by this number. It is `Level`, except for new licences and those of groups: they have the
  // player's level, so that they stand beside the licences that the player could learn last.
  int sortLevel = -1;

  /// The number by which licence sets and rewards name this licence. If it belongs to a group, that is the number of
  /// the group, because the player can have only one licence of the group, no matter which.
  int groupOrNumber() const { return Group >= 1 ? Group : LicenseNum; }
  /// Licences of the highest grade, the legends, can't be learnt. They are the reward for completing a licence set,
  /// or a bonus.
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

  /// Everything except body care. A licence without a kind (-1) counts as a beauty licence.
  static bool isBeautyLicense(int kind) { return kind >= -1 && kind <= 4; }
  static bool isBodyCareLicense(int kind) { return kind >= 5 && kind <= 9; }
  /// Whether the player's level is high enough for services of this kind.
  static bool isKindOpen(int kind);
};

/// Answers questions about a licence whose number is known.
class ClicenseData {
 public:
  ClicenseData() = delete;
  static const LicenseManager::List& getLicensePtr() { return LicenseManager::getInstance()->getList(); }
  /// Returns 3 if the licence's hat is pinned into the hair.
  static int getSubtypeByLicense(int number);
};

/// Five licences that belong together, and the reward for having them all.
struct LicenseSetData {
  int index = -1;  // number of the row in the table, from 0
  int SetNum = -1;
  std::string SetName;
  std::string Setimg;
  std::array<int, 2> Traning{};  // part-time jobs that the player can offer when he has begun the set
  int Rwdlicense = 0;            // the licence that is the reward, or 0
  int RewardFurniture = -1;      // the furniture that is the reward, or 0
  std::array<int, 5> License = {-1, -1, -1, -1, -1};  // numbers of groups if `Special` is true
  int level = 0;                                      // not used
  bool Special = false;    // the set consists of five groups, and the player needs one licence of each group
  bool Legendary = false;  // the magazine marks it as legendary
};

class LicenseSetManager : public Table<LicenseSetData, LicenseSetManager> {
 public:
  LicenseSetManager();
  const LicenseSetData* getItemByID(int number) const { return first(&LicenseSetData::SetNum, number); }
  const LicenseSetData* getItemByRewardLcId(int licence) const { return first(&LicenseSetData::Rwdlicense, licence); }
};
