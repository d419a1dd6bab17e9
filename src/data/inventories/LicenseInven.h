#pragma once

#include "src/data/inventories/Inventory.h"
#include "src/data/tables/Licences.h"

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

  /// By number, or by group. Null when there is none.
  InvenLicenseInfo* get(int value, bool byGroup = false) const;
  /// The player's own one of a licence, or of its group.
  InvenLicenseInfo* own(const LicenseData& licence) const { return get(licence.key(), licence.Group >= 1); }
  /// The five of a set, as far as they are known. Of a group it is the player's own one.
  List licencesOf(const LicenseSetData& set) const;
  /// Null beyond the last.
  InvenLicenseInfo* getIndex(int index) const;
  bool IsLicense(int number) const { return get(number) != nullptr; }
  /// Whether it was levelled up.
  bool IsLicenseUpgrade(int number) const;
  bool hasGroupLicense(int group) const { return get(group, true) != nullptr; }
  /// Whether there is one for customers of that gender.
  bool HaveLicenseGender(int gender) const;

  // Changes that the server has granted
  void set(int number, int level);
  /// A licence that is there already keeps its level.
  void add(int number) { entryOf(number); }
  /// To that level, or by one when it is 0; never beyond the licence's highest. Null when there is no such licence.
  InvenLicenseInfo* upgrade(int number, int level);
  void clearListLicense() { clear(); }

  // What the player can do with a licence of the table
  bool isOwn(const LicenseData& licence) const { return IsLicense(licence.LicenseNum); }
  /// The two highest grades are as good as they get.
  bool isLevelupable(const LicenseData& licence) const;
  bool isLearnable(const LicenseData& licence) const;
  enum State { none = 0, notLearnt = 1, notFound = 2, owned = 3, legendNotFound = 4 };
  State getLicenseState(const LicenseData* licence) const;

  /// What a customer of that gender asks for. Null when nothing suits.
  const LicenseData* getOwnListByRandomOne(int gender) const;

  // Lists for the screens. -1 stands for any kind, and for any grade.
  enum class Category { all = 0, beauty = 1, bodyCare = 2 };
  static Category categoryOf(int kind) {
    if (LicenseManager::isBeautyLicense(kind)) return Category::beauty;
    return LicenseManager::isBodyCareLicense(kind) ? Category::bodyCare : Category::all;
  }
  enum Sort { byLevel = 0, ownedFirst = 1, notOwnedFirst = 2, levelUpFirst = 3 };
  /// What the licence shop shows.
  List getListByCategoryKindGrade(Category category, int sort, int kind, int grade) const;
  List getListByKindGrade(int kind, int grade) const;
  /// The highest first.
  List getLevelupListByKindGrade(int kind, int grade) const;
  // What is owned, by the experience it brings
  List getOwnListByKindGradeLevel(int kind, int grade) const;
  List getOwnListByKindGradeAllHair(int kind, int grade) const;
  List getOwnListByKindGradeAllBody(int kind, int grade) const;
};
