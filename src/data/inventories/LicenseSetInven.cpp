#include "src/data/inventories/LicenseSetInven.h"

#include <algorithm>
#include <utility>

#include "src/data/NGameData.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/TrainingInven.h"

InvenLicenseSetInfo::InvenLicenseSetInfo(int number)
    : number(number), row(LicenseSetManager::getInstance()->getItemByID(number)) {
  if (!row) return;
  for (size_t i = 0; i < isOwned.size(); ++i)
    isOwned[i] = LicenseInven::getInstance()->get(row->License[i], row->Special);
}

bool InvenLicenseSetInfo::isCompleted() const { return std::ranges::count(isOwned, false) == 0; }
bool InvenLicenseSetInfo::hasAnyLicence() const { return std::ranges::count(isOwned, true) > 0; }
bool InvenLicenseSetInfo::isRewarded() const {
  return std::ranges::count(NGameData::getInstance()->setsWithTakenReward, number) > 0;
}

void LicenseSetInven::init() {
  clear();
  for (const LicenseSetData* set : LicenseSetManager::getInstance()->getList())
    addIfBegun(InvenLicenseSetInfo(set->SetNum));
}

void LicenseSetInven::addIfBegun(const InvenLicenseSetInfo& set) {
  if (!set.hasAnyLicence()) return;
  append(set);
  for (const int number : set.row->Traning)
    if (const TrainingData* job = TrainingManager::getInstance()->getItemByTrainingNum(number)) jobs_.push_back(job);
}

void LicenseSetInven::addLicense(const LicenseData& licence) {
  if (InvenLicenseSetInfo* ownSet = get(licence.SetNum)) {
    const auto& licences = ownSet->row->License;
    const auto found = std::ranges::find(licences, licence.groupOrNumber());
    if (found == licences.end() || std::exchange(ownSet->isOwned[found - licences.begin()], true)) return;
    // The part-time jobs of a set get a higher grade with each licence. The server only reports it with the next list
    // of jobs.
    for (const int job : ownSet->row->Traning) TrainingInven::getInstance()->raiseGrade(job);
    return;
  }
  InvenLicenseSetInfo set(licence.SetNum);
  set.isNew = set.wasJustBegun = true;
  addIfBegun(set);
}

void LicenseSetInven::clear() {
  Inventory::clear();
  jobs_.clear();
}

void LicenseSetInven::newCheckCompleted(int set) {
  if (InvenLicenseSetInfo* ownSet = get(set)) ownSet->isNew = false;
}

std::vector<InvenLicenseSetInfo*> LicenseSetInven::getSortedListMagazine(int order) const {
  using Set = InvenLicenseSetInfo;
  using Keys = std::array<int, 4>;  // sets with lower keys come first
  const auto keys = [=](const Set* set) -> Keys {
    const bool isNew = set->isNew, isRewarded = set->isRewarded(), isCompleted = set->isCompleted();
    switch (order) {
      case newFirst: return {!isNew, isRewarded, !isCompleted, -set->number};
      case rewardedFirst: return {!isRewarded, !isNew, !isCompleted, -set->number};
      case collectingFirst: return {isRewarded, !isNew, isCompleted, -set->number};
      case legendaryOnly: return {!isNew, isCompleted, -set->number};
      default: return {};
    }
  };
  auto list = where([=](const Set& set) { return order != legendaryOnly || set.row->Legendary; });
  std::ranges::stable_sort(list, {}, keys);
  return list;
}

InvenLicenseSetInfo* LicenseSetInven::getLicenseTraining(int job) const {
  return first([=](const InvenLicenseSetInfo& set) { return std::ranges::count(set.row->Traning, job) > 0; });
}

void LicenseSetInven::setTrainingSorting(int mark) {
  std::ranges::stable_sort(jobs_, {}, [=](const TrainingData* job) {
    return std::pair(mark != unmarked && job->sortMark != mark, job->SortNum);
  });
}
