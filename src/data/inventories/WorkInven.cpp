#include "src/data/inventories/WorkInven.h"

#include <algorithm>
#include <utility>

#include "src/app/FurnitureKind.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/WorkMarks.h"
#include "src/data/inventories/servedCustomers.h"
#include "src/data/inventories/workNotes.h"
#include "src/data/inventories/workRequests.h"
#include "src/data/tables/Licences.h"

namespace {

constexpr int collectSound = 185;
constexpr int doneByCashSound = 188;

auto hasWorkId(int id) {
  return [=](const WorkData& work) { return work.nWorkID == id; };
}

/// Whether there are still customers to serve. Once the experience was offered, the work is over, even if fewer
/// customers were counted.
bool isRunning(const WorkData& work) {
  return work.collectStates[WorkData::experienceAtClerk] == WorkData::notOffered && !work.isDone();
}

bool isExperienceUncollected(const WorkData& work) {
  return work.collectStates[WorkData::experienceAtClerk] != WorkData::collected;
}

constexpr char unitTimesName[] = "TIMES";

int64_t loadUnitTime(int work) {
  const auto times = workNotes::read(unitTimesName);
  const auto time = times.find(work);
  return time == times.end() ? WorkData::unknownUnitTime : time->second;
}

/// Works out how many customers were served since the work began. Clerks need some time to begin, so the first
/// customer is served a minute late.
void calculateProgress(WorkData& work) {
  constexpr int64_t startDelay = 60;
  const int64_t start = ZupUtility::calcTotalSec(work.strStartTime), unitTime = work.unitTime;
  const int64_t secondsPassed = player().serverSeconds - start;
  const int64_t servedCount = secondsPassed < unitTime + startDelay ? 0 : secondsPassed / unitTime;
  work.nDoneCount = static_cast<int>(std::min<int64_t>(servedCount, work.nWorkCount));
  work.customerEndTime = start + (servedCount + 1) * unitTime + (servedCount ? 0 : startDelay);
}

/// Counts the customers who were served since the last update.
void countServedCustomers(WorkData& work) {
  const int64_t secondsSinceEnd = player().serverSeconds - work.customerEndTime;
  if (secondsSinceEnd < 0) return;
  const int64_t newlyServed = 1 + secondsSinceEnd / work.unitTime;
  work.customerEndTime += newlyServed * work.unitTime;
  work.nDoneCount += static_cast<int>(std::min<int64_t>(newlyServed, work.nWorkCount - work.nDoneCount));
}

/// The kind of furniture at which the gold for this licence appears. If the table no longer contains the licence,
/// that is the furniture for haircuts.
int furnitureKindFor(int license) {
  const LicenseData* row = LicenseManager::getInstance()->getItemByID(license);
  const bool isListed = row && row->Kind >= 0 && row->Kind < std::ssize(furniture::furnitureForService);
  return isListed ? furniture::furnitureForService[row->Kind] : furniture::cut;
}

bool showFurnitureMark(const WorkData& work) {
  return WorkMarks::current().showAtFurniture(furnitureKindFor(work.nLicenseID), work.nWorkID, work.nGold);
}

void hideMark(const WorkData& work, int kind) {
  if (kind == WorkData::experienceAtClerk) WorkMarks::current().hideAtClerk(work.nClerkID);
  if (kind == WorkData::goldAtFurniture)
    WorkMarks::current().hideAtFurniture(furnitureKindFor(work.nLicenseID), work.nWorkID);
}

void requestReward(WorkData& work, int kind) {
  work.collectStates[kind] = WorkData::requested;
  ZupSendDataStyleBook::callWorkCollect(work.nWorkID, {kind});
}

bool isValidKind(int kind) { return kind >= WorkData::goldAtFurniture && kind <= WorkData::experienceAtClerk; }

/// Marks a confirmed reward of this kind as collected. Returns false if no work that meets the condition has one.
template <class Condition>
bool markCollected(const OwnedList<WorkData>& works, int kind, const Condition& isWanted) {
  if (!isValidKind(kind)) return false;
  WorkData* work = works.first(
      [&](const WorkData& other) { return isWanted(other) && other.collectStates[kind] == WorkData::confirmed; });
  if (!work) return false;
  work->collectStates[kind] = WorkData::collected;
  hideMark(*work, kind);
  return true;
}

}  // namespace

WorkInven* WorkInven::getInstance() {
  static WorkInven works;
  return &works;
}

void WorkInven::work_add(const WorkData& work) {
  WorkData& added = works_.append(work);
  if (added.unitTime == WorkData::unknownUnitTime && !isVisitingFriend())
    added.unitTime = loadUnitTime(added.nWorkID);
  added.unitTime = std::max<int64_t>(added.unitTime, 1);
  calculateProgress(added);
}

int64_t WorkInven::getUnitTime(int additionalWorkCount) const {
  const auto running = std::ranges::count_if(works_.getList(), [](const WorkData* work) { return isRunning(*work); });
  const auto secondsBetweenCustomers = static_cast<float>(player().getM_createClientTime());
  return static_cast<int64_t>(secondsBetweenCustomers * ZupRuleData::workTimeFactor *
                              static_cast<float>(running + additionalWorkCount));
}

void WorkInven::work_one_time_update(int64_t unitTime) {
  for (WorkData* work : works_.getList()) {
    if (work->isDone()) continue;  // only waits to be collected
    work->unitTime = std::max<int64_t>(unitTime, 1);
    calculateProgress(*work);
  }
}

void WorkInven::storeUnitTimes() const {
  std::map<int, int> times;
  for (const WorkData* work : works_.getList()) times[work->nWorkID] = static_cast<int>(work->unitTime);
  workNotes::write(unitTimesName, times);
}

void WorkInven::estimateUnitTimes() {
  if (!works_.first([](const WorkData& work) { return work.unitTime == WorkData::unknownUnitTime; })) return;
  work_one_time_update(getUnitTime());
  // The first call may have found out that some work is finished. Each customer takes less time if fewer clerks are
  // working, so the time has to be worked out again.
  work_one_time_update(getUnitTime());
}

bool WorkInven::work_SetDoneByCash(int id, int serverAnswer) {
  WorkData* work = works_.first(hasWorkId(id));
  if (!work || serverAnswer == 0) return false;
  work->isDoneByCash = true;
  playEffect(doneByCashSound);
  return true;
}

void WorkInven::work_update(float seconds) {
  secondsSinceUpdate_ += seconds;
  if (secondsSinceUpdate_ < 1) return;
  secondsSinceUpdate_ = 0;
  const PlayState& state = PlayState::current();
  const bool canFinish = state.isPlaySceneRunning && state.isShopInFront() && !state.isFurnishingShop;
  for (WorkData* work : works_.getList()) {
    if (!work->isDone()) countServedCustomers(*work);
    else if (canFinish) finishWork(*work);
    if (canFinish) servedCustomers::updateCount(*work);
  }
  // The report sends a request, and an open screen would ignore taps until the reply. So the report waits until no
  // screen is open.
  if (canFinish) servedCustomers::reportToQuests();
  works_.removeWhere([](const WorkData& work) {
    return work.isDone() && !isExperienceUncollected(work) &&
           work.collectStates[WorkData::goldAtFurniture] == WorkData::collected;
  });
}

void WorkInven::onCustomerLeft(int licence) {
  for (const WorkData* work : works_.getList())
    if (work->nLicenseID == licence && servedCustomers::countOneMore(*work)) return;
}

void WorkInven::finishWork(WorkData& work) {
  for (Clerk& clerk : Shop::shown().clerks)
    if (clerk.id == work.nClerkID && !std::exchange(work.isClerkFreed, true))
      clerk.license = work_get_License(clerk.id);  // the licence of the next work, if the clerk has some
  int& goldState = work.collectStates[WorkData::goldAtFurniture];
  if (goldState == WorkData::notOffered && showFurnitureMark(work)) goldState = WorkData::markShown;
  int& experienceState = work.collectStates[WorkData::experienceAtClerk];
  if (experienceState == WorkData::notOffered && WorkMarks::current().showAtClerk(work.nClerkID, work.nClerkExp))
    experienceState = WorkData::markShown;
}

const WorkData* WorkInven::work_get(int id) const { return works_.first(hasWorkId(id)); }

const WorkData* WorkInven::work_get_live(int clerk) const {
  return works_.first([=](const WorkData& work) {
    const int state = work.collectStates[WorkData::experienceAtClerk];
    return work.nClerkID == clerk && (state == WorkData::notOffered || state == WorkData::markShown);
  });
}

int WorkInven::work_get_License(int clerk) const {
  const WorkData* work = works_.first([=](const WorkData& w) { return w.nClerkID == clerk && isRunning(w); });
  return work ? work->nLicenseID : 0;
}

int WorkInven::getWorkCount(int clerk) const {
  const WorkData* work = works_.first(
      [=](const WorkData& w) { return w.nClerkID == clerk && isExperienceUncollected(w) && !w.isDone(); });
  return work ? work->nWorkCount - work->nDoneCount : 0;
}

bool WorkInven::work_is_collect(int clerk) const {
  return works_.first(
      [=](const WorkData& w) { return w.nClerkID == clerk && isExperienceUncollected(w) && w.isDone(); });
}

int WorkInven::getCollectStateClerk(int clerk) const {
  const WorkData* work =
      works_.first([=](const WorkData& w) { return w.nClerkID == clerk && isExperienceUncollected(w); });
  return work ? work->collectStates[WorkData::experienceAtClerk] : -1;
}

bool WorkInven::IsCanWork(int licence) const {
  return works_.first([=](const WorkData& work) { return work.nLicenseID == licence && isRunning(work); });
}

bool WorkInven::hasGoldAtFurniture(int furnitureKind) const {
  return works_.first([=](const WorkData& work) {
    return work.isDone() && work.collectStates[WorkData::goldAtFurniture] != WorkData::collected &&
           furnitureKindFor(work.nLicenseID) == furnitureKind;
  });
}

int WorkInven::getNewLicenseId() {
  WorkData* work = works_.first([](const WorkData& w) { return w.isNew && isRunning(w); });
  if (!work) return -1;
  work->isNew = false;
  return work->nLicenseID;
}

std::vector<WorkData*> WorkInven::work_get_LicenseList() const { return works_.where(isRunning); }

void WorkInven::work_ClerkCollectRun(int clerk, int experience) {
  playEffect(collectSound);
  WorkMarks::current().collectAtClerk(clerk, experience);
}

bool WorkInven::work_ClerkCollectRequest(int clerk) {
  WorkData* work = works_.first([=](const WorkData& w) {
    return w.nClerkID == clerk && w.collectStates[WorkData::experienceAtClerk] == WorkData::markShown;
  });
  if (work) requestReward(*work, WorkData::experienceAtClerk);
  return work;
}

bool WorkInven::work_FurnitureCollectRun(int id) {
  WorkData* work = works_.first(hasWorkId(id));
  if (!work || work->collectStates[WorkData::goldAtFurniture] != WorkData::markShown) return false;
  requestReward(*work, WorkData::goldAtFurniture);
  playEffect(collectSound);
  return true;
}

void WorkInven::work_ClerkCollectEnd(int id, int kind, int gold, int experience) {
  WorkData* work = works_.first(hasWorkId(id));
  if (!work || !isValidKind(kind) || work->collectStates[kind] == WorkData::collected) return;
  work->collectStates[kind] = WorkData::confirmed;
  if (kind == WorkData::goldAtFurniture || kind == WorkData::otherGold) work->nGold = gold;
  else work->nClerkExp = experience;
}

void WorkInven::work_ClerkCollectRefused(int id, int kind) {
  WorkData* work = works_.first(hasWorkId(id));
  if (!work || !isValidKind(kind) || work->collectStates[kind] != WorkData::requested) return;
  // finishWork() will show a new mark.
  work->collectStates[kind] = WorkData::notOffered;
  hideMark(*work, kind);
}

bool WorkInven::work_ClerkCollectCheck(int clerk, int kind) {
  return markCollected(works_, kind, [=](const WorkData& work) { return work.nClerkID == clerk; });
}

bool WorkInven::work_FunitureCollectCheck(int id, int kind) { return markCollected(works_, kind, hasWorkId(id)); }

/// The list may also contain earlier work of the clerk. The work that was added first counts.
int WorkInven::GetSeverClerkExp(int clerk) const {
  const WorkData* work = works_.first([=](const WorkData& w) { return w.nClerkID == clerk; });
  return work ? work->nClerkExp : 0;
}

int WorkInven::GetSeverFurnitureGold(int id) const {
  const WorkData* work = works_.first(hasWorkId(id));
  return work ? work->nGold : 0;
}

void WorkInven::BackCollectingWork() {
  for (WorkData* work : works_.getList())
    for (const int kind : {WorkData::goldAtFurniture, WorkData::experienceAtClerk}) {
      if (work->collectStates[kind] != WorkData::markShown) continue;
      work->collectStates[kind] = WorkData::notOffered;
      hideMark(*work, kind);
    }
}
