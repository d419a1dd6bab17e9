#include "src/data/inventories/LicenseInven.h"

#include <algorithm>
#include <tuple>

#include "engine/Chance.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/LicenseMtrlInven.h"

namespace {

using List = LicenseInven::List;

constexpr int anyValue = -1;
constexpr int dye = 2, henna = 9;  // values of LicenseData::Kind; 0 to 2 are for hair: cut, perm and dye

bool matches(int wanted, int value) { return wanted == anyValue || wanted == value; }

bool isForGender(const LicenseData& licence, int gender) {
  constexpr int both = 2;
  return licence.customerGender == both || licence.customerGender == gender;
}

template <class Condition>
List selectLicences(const Condition& condition) {
  List list;
  std::ranges::copy_if(LicenseManager::getInstance()->getList(), std::back_inserter(list),
                       [&](const LicenseData* licence) { return condition(*licence); });
  return list;
}

auto levelSortKeys(const LicenseData* licence) { return std::tuple(licence->sortLevel, licence->Level); }

List lowLevelFirst(List list) {
  std::ranges::stable_sort(list, {}, levelSortKeys);
  return list;
}

/// Licences with a higher priority come first in a list. `sort` is a LicenseInven::Sort.
int sortPriority(const LicenseData& licence, int sort) {
  const LicenseInven& own = *LicenseInven::getInstance();
  const bool isOwn = own.isOwn(licence), isLevelupable = own.isLevelupable(licence);
  switch (sort) {
    // First the player's licences whose level can't be raised any more, then his other licences, then the rest
    case LicenseInven::ownedFirst: return isOwn + (isOwn && !isLevelupable);
    // First the licences that the player can learn now, then others that he doesn't have, then his own
    case LicenseInven::notOwnedFirst: return !isOwn + own.isLearnable(licence);
    // First the licences that the player can raise now, then those for which he lacks materials, then the rest
    case LicenseInven::levelUpFirst:
      return isLevelupable + (isLevelupable && LicenseMtrlInven::getInstance()->missingFor(licence).empty());
    default: return 0;
  }
}

List mostExperienceFirst(List list) {
  std::ranges::stable_sort(list, std::greater(), &LicenseData::EXP);
  return list;
}

}  // namespace

InvenLicenseInfo* LicenseInven::get(int numberOrGroup, bool byGroup) const {
  return first([&](const InvenLicenseInfo& own) { return (byGroup ? own.row->Group : own.number) == numberOrGroup; });
}

List LicenseInven::licencesOf(const LicenseSetData& set) const {
  List list;
  for (const int number : set.License) {
    // A special set lists the numbers of groups, all others those of licences.
    const InvenLicenseInfo* own = get(number, set.Special);
    const LicenseData* licence = own ? own->row : LicenseManager::getInstance()->getItemByID(number, set.Special);
    if (licence) list.push_back(licence);
  }
  return list;
}

InvenLicenseInfo* LicenseInven::getIndex(int index) const {
  const auto list = getList();
  return index >= 0 && index < std::ssize(list) ? list[index] : nullptr;
}

bool LicenseInven::IsLicenseUpgrade(int number) const {
  const InvenLicenseInfo* own = get(number);
  return own && own->level > 1;
}

bool LicenseInven::HaveLicenseGender(int gender) const {
  return first([&](const InvenLicenseInfo& own) { return isForGender(*own.row, gender); });
}

void LicenseInven::set(int number, int level) {
  if (InvenLicenseInfo* own = getOrAdd(number)) own->level = level;
}

InvenLicenseInfo* LicenseInven::upgrade(int number, int level) {
  InvenLicenseInfo* own = get(number);
  if (!own) return nullptr;
  const int next = level > 0 ? level : own->level + 1;
  if (next <= own->row->IcMaxLicenseNum) own->level = next;
  return own;
}

bool LicenseInven::isLevelupable(const LicenseData& licence) const {
  // Only licences of the two lowest grades (IcType) have several levels.
  const InvenLicenseInfo* own = get(licence.LicenseNum);
  return own && own->level < licence.IcMaxLicenseNum && (licence.IcType == 0 || licence.IcType == 1);
}

bool LicenseInven::isLearnable(const LicenseData& licence) const {
  const int level = player().getM_level();
  if (level < licence.Level || isOwn(licence)) return false;
  return licence.Group <= 0 || (level <= licence.max_level && !hasGroupLicense(licence.Group));
}

LicenseInven::State LicenseInven::getLicenseState(const LicenseData* licence) const {
  // The index is the licence's grade (IcType).
  constexpr std::array stateIfNotOwned = {notLearnt, notUnlocked, notUnlocked, legendNotEarned};
  if (!licence || licence->IcType < 0 || licence->IcType >= std::ssize(stateIfNotOwned)) return none;
  return findOwned(*licence) ? owned : stateIfNotOwned[licence->IcType];
}

const LicenseData* LicenseInven::getOwnListByRandomOne(int gender) const {
  const auto fitting = where([&](const InvenLicenseInfo& own) { return isForGender(*own.row, gender); });
  return fitting.empty() ? nullptr : fitting[chance::randomNumber() % fitting.size()]->row;
}

List LicenseInven::getListByCategoryKindGrade(Category category, int sort, int kind, int grade) const {
  const int level = player().getM_level();
  List list = selectLicences([&](const LicenseData& licence) {
    if (!matches(kind, licence.Kind) || !matches(grade, licence.IcType)) return false;
    if (category == Category::beauty && !LicenseManager::isBeautyLicense(licence.Kind)) return false;
    if (category == Category::bodyCare && !LicenseManager::isBodyCareLicense(licence.Kind)) return false;
    // Among licences of all kinds, those for services that aren't open yet are left out.
    if (kind == anyValue && !LicenseManager::isKindOpen(licence.Kind)) return false;
    if (isOwn(licence)) return true;
    if (licence.IcType != 0 || licence.isHidden()) return false;  // only licences of the lowest grade can be learnt
    // The player can have only one licence of a group. Each of them is only offered at certain levels.
    return licence.Group <= 0 ||
           (!hasGroupLicense(licence.Group) && licence.Level <= level && level <= licence.max_level);
  });
  list = lowLevelFirst(std::move(list));
  std::ranges::stable_sort(list, std::greater(),
                           [&](const LicenseData* licence) { return sortPriority(*licence, sort); });
  return list;
}

List LicenseInven::getListByKindGrade(int kind, int grade) const {
  return lowLevelFirst(selectLicences([&](const LicenseData& licence) {
    if (!matches(kind, licence.Kind) || !matches(grade, licence.IcType)) return false;
    // Among licences of all kinds, those for services that aren't open yet are left out, except henna.
    if (kind == anyValue && licence.Kind != henna && !LicenseManager::isKindOpen(licence.Kind)) return false;
    return licence.IcType <= 0 || isOwn(licence);
  }));
}

List LicenseInven::getLevelupListByKindGrade(int kind, int grade) const {
  List list = selectLicences([&](const LicenseData& licence) {
    return matches(kind, licence.Kind) && matches(grade, licence.IcType) && isLevelupable(licence);
  });
  std::ranges::stable_sort(list, std::greater(), levelSortKeys);
  return list;
}

List LicenseInven::getOwnListByKindGradeLevel(int kind, int grade) const {
  return mostExperienceFirst(selectLicences([&](const LicenseData& licence) {
    return matches(kind, licence.Kind) && matches(grade, licence.IcType) && isOwn(licence);
  }));
}

List LicenseInven::getOwnListByKindGradeAllHair(int kind, int grade) const {
  List list = getOwnListByKindGradeLevel(anyValue, grade);
  if (kind != anyValue)
    std::erase_if(list, [](const LicenseData* licence) { return licence->Kind < 0 || licence->Kind > dye; });
  return list;
}

List LicenseInven::getOwnListByKindGradeAllBody(int kind, int grade) const {
  List list = getOwnListByKindGradeLevel(anyValue, grade);
  if (kind != anyValue)
    std::erase_if(list, [](const LicenseData* licence) { return !LicenseManager::isBodyCareLicense(licence->Kind); });
  return list;
}
