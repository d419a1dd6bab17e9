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

/// The licences of the shop that is shown: the player's own, or a friend's during a visit. During a visit, the
/// functions answer for the friend, although the comments below say "the player".
class LicenseInven : public Inventory<InvenLicenseInfo, LicenseInven> {
 public:
  using List = LicenseManager::List;

  /// Finds a licence by its number, or by its group if `byGroup` is true. Returns null if there is none.
  InvenLicenseInfo* get(int numberOrGroup, bool byGroup = false) const;
  /// Returns the player's entry for this licence, or for another licence of its group. Null if there is none.
  InvenLicenseInfo* findOwned(const LicenseData& licence) const {
    return get(licence.groupOrNumber(), licence.Group >= 1);
  }
  /// The licences of a set. Some sets consist of groups of licences. The list then contains one licence of each
  /// group: the one that the player has, or else the first one that he can still learn.
  List licencesOf(const LicenseSetData& set) const;
  /// Returns an entry by its place in the list, counted from 0. Null if the list has no such place.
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
  /// Whether the player has this licence and can raise its level.
  bool isLevelupable(const LicenseData& licence) const;
  /// Whether the player can learn this licence now: he has the level for it, and neither this licence nor another one
  /// of its group. Doesn't check the grade, although only the lowest one can be learnt.
  bool isLearnable(const LicenseData& licence) const;
  /// Whether the player has a licence or another one of its group, or else how he can get it.
  enum State {
    none = 0,         // the table doesn't contain the licence
    notLearnt = 1,    // by learning it
    notUnlocked = 2,  // by raising another licence to its highest level
    owned = 3,
    legendNotEarned = 4  // as a reward; legends are the licences of the highest grade
  };
  State getLicenseState(const LicenseData* licence) const;

  /// Chooses one of the player's licences at random for a customer of this gender. Returns null if none is suitable.
  const LicenseData* getOwnListByRandomOne(int gender) const;

  // Lists for the screens. `kind` is a LicenseData::Kind, `grade` a LicenseData::IcType. -1 means any kind or grade.
  enum class Category { all = 0, beauty = 1, bodyCare = 2 };
  static Category categoryOf(int kind) {
    if (LicenseManager::isBeautyLicense(kind)) return Category::beauty;
    return LicenseManager::isBodyCareLicense(kind) ? Category::bodyCare : Category::all;
  }
  enum Sort { byLevel = 0, ownedFirst = 1, notOwnedFirst = 2, levelUpFirst = 3 };
  /// The licences on the licence screen: those that the player owns, and those that he can learn now or (if they
  /// belong to no group) at a higher level. `sort` is a Sort.
  List getListByCategoryKindGrade(Category category, int sort, int kind, int grade) const;
  /// All licences that players can learn, and those that the player has got in another way.
  List getListByKindGrade(int kind, int grade) const;
  /// The licences that can be levelled up, those for high levels first.
  List getLevelupListByKindGrade(int kind, int grade) const;
  // These lists contain the player's licences. Those that bring the most experience come first.
  List getOwnListByKindGradeLevel(int kind, int grade) const;
  /// The player's licences for hair. If `kind` is -1, returns his licences for all services. Otherwise, `kind` makes
  /// no difference.
  List getOwnListByKindGradeAllHair(int kind, int grade) const;
  /// The player's licences for body care. If `kind` is -1, returns his licences for all services. Otherwise, `kind`
  /// makes no difference.
  List getOwnListByKindGradeAllBody(int kind, int grade) const;
};
