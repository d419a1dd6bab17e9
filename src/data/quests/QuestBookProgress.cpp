#include <algorithm>
#include <cstdint>
#include <iterator>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/Clock.h"
#include "engine/Settings.h"
#include "src/app/FurnitureKind.h"
#include "src/data/NGameData.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/quests/ZupSendDataQuest.h"

namespace {

/// The shops in which the player's actions count for a goal.
enum class CountingShop { any, own, friends };

/// Says which reports (Change_Quest_Value()) count for goals of the same kind. Kinds without a rule count in every
/// shop, if the goal has no target or the same as the report.
struct Rule {
  int kind;                      // a QuestKind
  int targetOffset = 0;          // added to each reported target, because some goals count their targets from 1
  int lowestTarget = INT32_MIN;  // if a goal has no target, it accepts all targets from this number on
  bool hasTarget = true;         // false if the target never matters
  CountingShop shop = CountingShop::any;
  int groupTarget = INT32_MAX;  // a goal with this target accepts all targets from this number on
};

constexpr int initialClerkCount = 2;  // a new shop has the clerks 1 and 2; the player has hired all others

constexpr Rule rules[] = {
    {.kind = QuestKind::licenceLearnt, .lowestTarget = 1},
    // This also accepts clerk 2, but countHiredUpTo() returns 0 then.
    {.kind = QuestKind::clerkHired, .lowestTarget = initialClerkCount},
    {.kind = QuestKind::furniturePlaced, .targetOffset = 1},
    {.kind = QuestKind::serviceFinished, .groupTarget = QuestKind::anyCompleteService},
    {.kind = QuestKind::furnitureEarningsCollected, .targetOffset = 1},
    {.kind = QuestKind::trashCleaned, .targetOffset = 1},
    {.kind = QuestKind::doneInFriendsShop, .shop = CountingShop::friends},
    {.kind = QuestKind::shopExtended, .shop = CountingShop::own},
    {.kind = QuestKind::profileSaved, .hasTarget = false},
    {.kind = QuestKind::friendCaredFor, .hasTarget = false},
    {.kind = QuestKind::deliverySaved, .hasTarget = false},
};

Rule ruleOf(int kind) {
  const auto* rule = std::ranges::find(rules, kind, &Rule::kind);
  return rule == std::end(rules) ? Rule{.kind = kind} : *rule;
}

/// How many clerks count as hired when the player has hired the clerk with this number. Players usually hire the
/// clerks in the order of their numbers, so those with lower numbers count as hired, too.
int countHiredUpTo(int clerkNumber) { return clerkNumber - initialClerkCount; }

bool matchesTarget(const QuestGoal& goal, const Rule& rule, int target) {
  if (goal.target <= 0 || !rule.hasTarget) return target >= rule.lowestTarget;
  if (goal.target == rule.groupTarget) return target >= rule.groupTarget;
  return target + rule.targetOffset == goal.target;
}

/// Counts a report for a goal. Returns true if that brings the goal nearer.
bool addProgress(QuestGoal& goal, const Rule& rule, int target, int amount) {
  if (goal.kind != rule.kind || goal.isReached() || !matchesTarget(goal, rule, target)) return false;
  const int before = goal.progress;
  // The same clerk is reported each time he is put into the shop, so counting the reports would be wrong.
  const bool usesClerkNumber = goal.target <= 0 && rule.kind == QuestKind::clerkHired;
  goal.progress =
      std::min(usesClerkNumber ? std::max(before, countHiredUpTo(target)) : before + amount, goal.requiredCount);
  return goal.progress != before;
}

/// Whether the player already has what the goal asks for.
bool ownsTarget(const QuestGoal& goal) {
  if (goal.target < 1) return false;
  const auto& clerks = Shop::shown().clerks;
  switch (goal.kind) {
    case QuestKind::clerkHired: return std::ranges::find(clerks, goal.target, &Clerk::npcId) != clerks.end();
    case QuestKind::licenceLearnt: return LicenseInven::getInstance()->IsLicense(goal.target);
    case QuestKind::licenceUpgraded: return LicenseInven::getInstance()->IsLicenseUpgrade(goal.target);
    case QuestKind::licenceSetRewardTaken:
      return std::ranges::count(NGameData::getInstance()->setsWithTakenReward, goal.target) > 0;
    case QuestKind::jobRegistered: return TrainingInven::getInstance()->get(goal.target);
    case QuestKind::shopExtended: return player().shopExtensionStep >= goal.target;
    default: return false;
  }
}

/// Whether the player has everything of this kind that he can get now. A goal that asks for more counts as reached
/// then, because the player couldn't reach it.
bool ownsEverythingOf(int kind) {
  const LicenseInven& licences = *LicenseInven::getInstance();
  if (licences.getList().empty()) return false;  // they haven't arrived yet
  switch (kind) {
    case QuestKind::licenceLearnt: {
      constexpr int any = -1;
      const auto listed =
          licences.getListByCategoryKindGrade(LicenseInven::Category::all, LicenseInven::byLevel, any, any);
      return std::ranges::none_of(listed, [&](const LicenseData* row) { return licences.isLearnable(*row); });
    }
    case QuestKind::licenceUpgraded:
      return !licences.first([&](const InvenLicenseInfo& own) { return licences.isLevelupable(*own.row); });
    case QuestKind::jobRegistered: {
      const auto& available = LicenseSetInven::getInstance()->getSetTrainList();
      const auto isOwn = [](const TrainingData* job) { return TrainingInven::getInstance()->get(job->TrainningNum); };
      return !available.empty() && std::ranges::all_of(available, isOwn);
    }
    default: return false;
  }
}

/// The progress that the player has made without any report, because he already has what the goal asks for.
int unreportedProgress(const QuestGoal& goal) {
  if (ownsTarget(goal) || (goal.target <= 0 && ownsEverythingOf(goal.kind))) return goal.requiredCount;
  if (goal.kind != QuestKind::clerkHired || goal.target > 0) return 0;
  int highest = 0;
  for (const Clerk& clerk : Shop::shown().clerks) highest = std::max(highest, countHiredUpTo(clerk.npcId));
  return std::min(highest, goal.requiredCount);
}

/// How much the player has of what a quest of the tutorial asks for, such as licences. Returns nullopt for other
/// kinds of goals, and until all of the player's data has arrived.
std::optional<int> countOwnedInTutorial(int kind) {
  const size_t licences = LicenseInven::getInstance()->getList().size();
  const WorkInven& works = *WorkInven::getInstance();
  if (!Shop::shown().areClerksLoaded || licences == 0 || works.isListRefused) return {};
  // Walls don't count: the player hasn't placed them, but the list contains them after the shop was saved.
  const auto isNotAWall = [](const FurnitureRecord& piece) { return piece.kind != furniture::wall; };
  switch (kind) {
    case QuestKind::clerkWorkBegun: return static_cast<int>(works.work_get_LicenseList().size());
    case QuestKind::licenceLearnt: return static_cast<int>(licences);
    case QuestKind::furniturePlaced:
      return static_cast<int>(std::ranges::count_if(Shop::shown().furniturePieces, isNotAWall));
    default: return {};
  }
}

/// How much the player has gained since a quest of the tutorial began. The device stores how much he had at that
/// time. Without this, the player could get stuck: the phone may end the game before it has reported what he did, and
/// he may not be able to do it again.
int progressInTutorial(int questNumber, const QuestGoal& goal) {
  const std::optional<int> now = goal.target > 0 ? std::nullopt : countOwnedInTutorial(goal.kind);
  if (!now) return 0;
  const std::string key =
      player().settingKey("LESSON_" + std::to_string(questNumber) + '_' + std::to_string(goal.kind));
  if (settings::getText(key).empty()) {
    settings::setInt(key, *now);
    settings::flush();
  }
  return std::min(*now - settings::getInt(key), goal.requiredCount);
}

}  // namespace

void QuestBook::Change_Quest_Value(int kind, int target, int amount) {
  const Rule rule = ruleOf(kind);
  if (rule.shop != CountingShop::any && isVisitingFriend() != (rule.shop == CountingShop::friends)) return;
  std::vector<const QuestData*> changed;
  for (Slot& slot : slots_) {
    if (!isShown(slot.number) || !slot.quest->isAccepted) continue;
    bool hasProgressed = false;
    for (QuestGoal& goal : slot.quest->goals) hasProgressed |= addProgress(goal, rule, target, amount);
    if (!hasProgressed) continue;
    markWaitingForReply(slot);
    slot.isSentWithOthers = true;
    changed.push_back(&*slot.quest);
  }
  if (!changed.empty()) ZupSendDataQuest::callGameQuestUpdateMulti(changed);
}

bool QuestBook::canReceiveReports() const {
  return isStarted_ && std::ranges::none_of(slots_, [](const Slot& slot) {
           const bool isLoading = slot.state == mustLoad || slot.state == waitingToAppear || slot.state == inDoubt;
           const bool isWaitingForFiles = gameClock::now() < slot.retryAt;  // the files may never arrive
           return isLoading && slot.quest->isAccepted && isLevelReached(slot) && !isWaitingForFiles;
         });
}

bool QuestBook::isProgressStored() const { return std::ranges::all_of(slots_, &Slot::isStoredByServer); }

bool QuestBook::ReComputeQuest(int slot) {
  Slot* found = findSlot(slot);
  if (!found || !found->quest || isVisitingFriend()) return false;
  bool hasProgressed = false;
  for (QuestGoal& goal : found->quest->goals) {
    const int tutorialProgress = isTutorialSlot(slot) ? progressInTutorial(found->quest->number, goal) : 0;
    const int earlierProgress = std::max(unreportedProgress(goal), tutorialProgress);
    if (goal.isReached() || earlierProgress <= goal.progress) continue;
    goal.progress = earlierProgress;
    hasProgressed = true;
  }
  if (hasProgressed) sendProgress(*found);
  return hasProgressed;
}

bool QuestBook::Update_Quest_Cash(int slot, int goal) {
  Slot* found = findSlot(slot);
  if (!found || !found->quest || found->state == inDoubt || goal < 1 || goal > 2) return false;
  QuestData& quest = *found->quest;
  quest.isAccepted = true;  // a player who wants to pay for a goal has accepted the quest
  QuestGoal& boughtGoal = quest.goals[goal - 1];
  if (boughtGoal.progress >= boughtGoal.requiredCount) return false;
  found->progressBeforePaying = std::exchange(boughtGoal.progress, boughtGoal.requiredCount);
  found->paidGoal = goal;
  found->paidCash = quest.cashUsed = std::max(boughtGoal.cashToFinish, 0);
  sendProgress(*found);
  quest.cashUsed = 0;  // later updates of this quest must not pay again
  return true;
}
