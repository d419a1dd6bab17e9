#pragma once

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Licences.h"

/// A licence that the player or the visited friend has.
struct InvenLicenseInfo {
  explicit InvenLicenseInfo(int number) : number(number), row(LicenseManager::getInstance()->getItemByID(number)) {}

  int number;
  int level = 1;
  const LicenseData* row;
};

/// The licences of the shop that is shown: the player's own, or a friend's during a visit.
class LicenseInven : public Inventory<InvenLicenseInfo, LicenseInven> {
 public:
  using List = LicenseManager::List;

  /// Finds a licence by its number, or by its group if `byGroup` is true. Returns null if there is none.
  InvenLicenseInfo* get(int value, bool byGroup = false) const;
  /// Returns the player's entry for this licence, or for another licence of its group. Null if there is none.
  InvenLicenseInfo* findOwned(const LicenseData& licence) const {
    return get(licence.groupOrNumber(), licence.Group >= 1);
  }
  /// The licences of a set. If it consists of groups, these are the player's licences of the groups. If there
  /// is none, another licence of the group takes its place.
  List licencesOf(const LicenseSetData& set) const;
  /// Returns null if `index` is too high.
  InvenLicenseInfo* getIndex(int index) const;
  /// Whether the player has this licence.
  bool IsLicense(int number) const { return get(number) != nullptr; }
  /// Whether the player has levelled up this licence.
  bool IsLicenseUpgrade(int number) const;
  bool hasGroupLicense(int group) const { return get(group, true) != nullptr; }
  /// Whether the player has a licence for customers of this gender.
  bool HaveLicenseGender(int gender) const;

  // Changes that the server has confirmed
  void set(int number, int level);
  /// Adds a licence. If the player has it already, it keeps its level.
  void add(int number) { getOrAdd(number); }
  /// Raises a licence to `level`, or by one level if `level` is 0, but never above its highest level. Returns null if
  /// the player doesn't have it.
  InvenLicenseInfo* upgrade(int number, int level);
  void clearListLicense() { clear(); }

  // What the player can do with a licence of the table
  bool isOwn(const LicenseData& licence) const { return IsLicense(licence.LicenseNum); }
  /// Licences of the two highest grades can't be levelled up.
  bool isLevelupable(const LicenseData& licence) const;
  bool isLearnable(const LicenseData& licence) const;
  /// What the player can know about a licence: `notLearnt` can be learnt at some level. The next levels of other
  /// licences are `notFound` until the player gets them, and the highest grade is `legendNotFound`.
  enum State { none = 0, notLearnt = 1, notFound = 2, owned = 3, legendNotFound = 4 };
  State getLicenseState(const LicenseData* licence) const;

  /// Chooses one of the player's licences at random for a customer of this gender. Returns null if none is suitable.
  const LicenseData* getOwnListByRandomOne(int gender) const;

  // Lists for the screens. For `kind` and `grade`, -1 means any
  enum class Category { all = 0, beauty = 1, bodyCare = 2 };
  static Category categoryOf(int kind) {
    if (LicenseManager::isBeautyLicense(kind)) return Category::beauty;
    return LicenseManager::isBodyCareLicense(kind) ? Category::bodyCare : Category::all;
  }
  enum Sort { byLevel = 0, ownedFirst = 1, notOwnedFirst = 2, levelUpFirst = 3 };
  /// The licences that the licence shop shows.
  List getListByCategoryKindGrade(Category category, int sort, int kind, int grade) const;
  List getListByKindGrade(int kind, int grade) const;
  /// The licences that can be levelled up, those for high levels first.
  List getLevelupListByKindGrade(int kind, int grade) const;
  // The player's licences, those that bring the most experience first
  List getOwnListByKindGradeLevel(int kind, int grade) const;
  /// Licences for hair, whatever `kind` is, unless it is -1.
  List getOwnListByKindGradeAllHair(int kind, int grade) const;
  /// Licences for body care, whatever `kind` is, unless it is -1.
  List getOwnListByKindGradeAllBody(int kind, int grade) const;
};
