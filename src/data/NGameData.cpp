#include "src/data/NGameData.h"

#include <algorithm>
#include <map>
#include <tuple>

#include "src/app/ClearAtSignOut.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"

namespace {

using Licences = LicenseManager::List;

constexpr size_t licencesPerSet = 5;
// A complete set is special or secret if at least this many of its licences have that grade.
constexpr int licencesOfGradeNeeded = 3;
enum Grade { specialGrade = 1, secretGrade = 2 };  // an ordinary licence has the grade 0

int countLicencesOfGrade(const Licences& licences, int grade) {
  return static_cast<int>(std::ranges::count(licences, grade, &LicenseData::IcType));
}

int highestLevel(const Licences& licences) {
  return (*std::ranges::max_element(licences, {}, &LicenseData::Level))->Level;
}

/// The set with the highest key becomes the shop's style.
auto sortKeyOf(int setNumber, const Licences& licences) {
  return std::tuple(licences.size(), NGameData::getShopStyleState(licences), highestLevel(licences), setNumber);
}

const ClearAtSignOut atSignOut([] {
  NGameData::getInstance()->materialsOnSaleToday.clear();
  NGameData::getInstance()->setsWithTakenReward.clear();
});

}  // namespace

NGameData* NGameData::getInstance() {
  static NGameData data;
  return &data;
}

/// The licences that the clerks are working with now, either for body care or for everything else.
LicenseManager::List NGameData::getServiceStyleList(int clerkJob) const {
  constexpr int bodyCare = 5;
  Licences licences;
  if (!PlayState::current().isPlaySceneRunning) return licences;
  for (const Clerk& clerk : Shop::shown().clerks) {
    if (clerk.license == 0 || (clerk.job == bodyCare) != (clerkJob == bodyCare)) continue;
    if (const LicenseData* licence = LicenseManager::getInstance()->getItemByID(clerk.license))
      licences.push_back(licence);
  }
  return licences;
}

ShopStyle NGameData::getShopStyleSet(int clerkJob) const {
  std::map<int, Licences> sets;
  for (const LicenseData* licence : getServiceStyleList(clerkJob)) {
    Licences& inUse = sets[licence->SetNum];
    if (std::ranges::count(inUse, licence) == 0) inUse.push_back(licence);
  }
  if (sets.empty()) return {};
  const auto& [number, licences] =
      *std::ranges::max_element(sets, {}, [](const auto& set) { return sortKeyOf(set.first, set.second); });
  return {LicenseSetManager::getInstance()->getItemByID(number), getShopStyleState(licences)};
}

int NGameData::getShopStyleState(const LicenseManager::List& licences) {
  enum { plain = 5, special = 6, secret = 7 };  // the states of a complete set
  if (licences.size() != licencesPerSet)
    return licences.size() < licencesPerSet ? static_cast<int>(licences.size()) : 0;
  if (countLicencesOfGrade(licences, secretGrade) >= licencesOfGradeNeeded) return secret;
  return countLicencesOfGrade(licences, specialGrade) >= licencesOfGradeNeeded ? special : plain;
}
