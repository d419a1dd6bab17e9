#pragma once

#include <array>
#include <string>
#include <vector>

#include "src/data/Table.h"

/// A licence: a service, such as a certain hairstyle, that clerks can offer to customers when the player has it.
struct LicenseData {
  int index = -1;
  int LicenseNum = -1;
  int Kind = -1;  // 0 cut, 1 perm, 2 dye, 3 nail art, 4 make-up, 5 massage, 6 tanning, 7 foot care, 8 spa, 9 henna
  std::string ImageName;
  int LicenseCostType = 0;  // the currency in which learning it is paid: 1 for gold, 2 for cash
  int LicenseCostGold = 0;
  int LicenseCostCash = 0;
  std::string Name;
  int Level = -1;          // the player's level from which it can be learnt
  int customerGender = 2;  // 0 for women, 1 for men, 2 for both
  int fExp = -1;           // the experience that the player gets with each new level, or with the licence as a reward
  std::array<int, 3> mtrl = {-1, -1, -1};  // the materials that each level-up uses up
  int nextGradeLicence = -1;               // the licence that the player gets at this one's highest level
  int OriLicense = -1;                     // the licence of the grade below, from which the player gets this one
  static constexpr int maxLicenceLevel = 10;
  int IcMaxLicenseNum = 0;  // the highest level that it can reach
  int IcType = 0;           // the grade: 0 can be learnt, 1 and 2 grow from another licence, 3 is a legend
  int Price = 0;            // the gold that each customer pays
  int EXP = 0;              // the experience that each customer brings
  int SetNum = -1;          // the licence set that it belongs to (LicenseSetData)
  int Service = 0;          // not used, like the next two
  int Service1 = 0;
  int Service2 = 0;
  int hair_num = 0;    // the hairstyle with which its customers leave, or their towel or foot bath for body care
  int amount = 0;      // not used
  int supply = 0;      // not used
  int Group = -1;      // the player can have only one licence of each group; no group if below 1
  int max_level = -1;  // the player's highest level at which a licence of a group can be learnt
  int view = 0;        // -1 hides the licence unless the player has it
  int sale = 0;        // 1 if its card shows a special offer
  static constexpr size_t maxWorkChoices = 6;
  // When a clerk begins to work with this licence, the player chooses for how many customers. Both lists have an
  // entry for each choice. The first list has the beauty products that are used up, the second the number of
  // customers.
  std::vector<int> SupplyArray;
  std::vector<int> ServiceArray;
  int New = 0;         // 1 if its card says that it is new
  int hatSubtype = 0;  // if it is 3, convertNum() returns another slot for hats

  // Lists are sorted by this number. It is normally `Level`. For new licences and those of groups it is the player's
  // level when the table is read, so that they are listed beside the other licences for this level.
  int sortLevel = -1;

  /// The number that stands for this licence in licence sets and rewards. For a licence of a group, it is the number
  /// of the group, because any licence of the group will do.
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
  /// Finds a licence by its number. If `byGroup` is true, `number` is the number of a group. Then the result is the
  /// first licence of the group whose `max_level` isn't below the player's level.
  const LicenseData* getItemByID(int number, bool byGroup = false) const;
  const LicenseData* getItemByHairNum(int number) const { return first(&LicenseData::hair_num, number); }
  /// The licences with exactly this `Level`, even if they can't be learnt. Those of groups are left out.
  List getListByLevel(int level) const;

  // `kind` is a LicenseData::Kind. There are two sorts: beauty and body care. A licence without a kind (-1) counts as
  // a beauty licence.
  static bool isBeautyLicense(int kind) { return kind >= -1 && kind <= 4; }
  static bool isBodyCareLicense(int kind) { return kind >= 5 && kind <= 9; }
  /// Whether the player's level is high enough for services of this kind.
  static bool isKindOpen(int kind);
};

/// Short ways to ask the table of licences.
class ClicenseData {
 public:
  ClicenseData() = delete;
  static const LicenseManager::List& getLicensePtr() { return LicenseManager::getInstance()->getList(); }
  static int getSubtypeByLicense(int number);
};

/// Five licences that belong together, and the reward for having them all.
struct LicenseSetData {
  int index = -1;
  int SetNum = -1;
  std::string SetName;
  std::string Setimg;
  std::array<int, 2> Traning{};  // part-time jobs that the player can offer after learning one licence of the set
  int Rwdlicense = 0;            // the licence that is the reward, if above 0
  int RewardFurniture = -1;      // the furniture that is the reward, if above 0
  std::array<int, 5> License = {-1, -1, -1, -1, -1};  // the five licences, or five groups if `Special` is true
  int level = 0;                                      // not used
  bool Special = false;                               // the player needs one licence from each of five groups
  bool Legendary = false;                             // marked as legendary in the magazine
};

class LicenseSetManager : public Table<LicenseSetData, LicenseSetManager> {
 public:
  LicenseSetManager();
  const LicenseSetData* getItemByID(int number) const { return first(&LicenseSetData::SetNum, number); }
  const LicenseSetData* getItemByRewardLcId(int licence) const { return first(&LicenseSetData::Rwdlicense, licence); }
};
