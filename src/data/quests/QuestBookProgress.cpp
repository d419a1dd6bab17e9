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

/// The shops in which a report counts.
enum class Where { any, own, friends };

/// How reports of a kind are compared with its goals. Kinds that are not in the table count in every shop, and their
/// target must be the same as the goal's.
struct Rule {
  int kind;
  int first = 0;          // the number that goals use for the target that is reported as 0
  int least = INT32_MIN;  // the lowest target that counts for goals that accept any
  bool hasTarget = true;
  Where shop = Where::any;
  int group = INT32_MAX;  // a goal with this target accepts all targets from this number on
};

constexpr int firstClerks = 2;  // a new shop has this many clerks; those with higher numbers were hired

constexpr Rule rules[] = {
    {.kind = QuestKind::licenceLearnt, .least = 1},
    {.kind = QuestKind::clerkHired, .least = firstClerks},
    {.kind = QuestKind::furniturePlaced, .first = 1},
    {.kind = QuestKind::serviceFinished, .group = QuestKind::anyCustomer},
    {.kind = QuestKind::furnitureCollected, .first = 1},
    {.kind = QuestKind::trashCleaned, .first = 1},
    {.kind = QuestKind::doneAtFriends, .shop = Where::friends},
    {.kind = QuestKind::shopExtended, .shop = Where::own},
    {.kind = QuestKind::profileSaved, .hasTarget = false},
    {.kind = QuestKind::friendCaredFor, .hasTarget = false},
    {.kind = QuestKind::shelfRevived, .hasTarget = false},
};

Rule ruleOf(int kind) {
  const auto* rule = std::ranges::find(rules, kind, &Rule::kind);
  return rule == std::end(rules) ? Rule{.kind = kind} : *rule;
}

/// How many clerks count as hired when the player has this one. Quests go by its number, as if the player had hired
/// all clerks before it, too.
int hiredWith(int npc) { return npc - firstClerks; }

bool matchesTarget(const QuestGoal& goal, const Rule& rule, int target) {
  if (goal.target <= 0 || !rule.hasTarget) return target >= rule.least;
  if (goal.target == rule.group) return target >= rule.group;
  return target + rule.first == goal.target;
}

/// Counts a report for a goal. Returns true if that brings the goal nearer.
bool count(QuestGoal& goal, const Rule& rule, int target, int amount) {
  if (goal.kind != rule.kind || goal.isReached() || !matchesTarget(goal, rule, target)) return false;
  const int before = goal.progress;
  // Clerks are reported each time they are put into the shop, so counting the reports would be wrong.
  const bool tellsHowMany = goal.target <= 0 && rule.kind == QuestKind::clerkHired;
  goal.progress = std::min(tellsHowMany ? std::max(before, hiredWith(target)) : before + amount, goal.value);
  return goal.progress != before;
}

/// Whether the player already has what the goal asks for.
bool isTargetThere(const QuestGoal& goal) {
  if (goal.target < 1) return false;
  const auto& clerks = Shop::shown().clerks;
  switch (goal.kind) {
    case QuestKind::clerkHired: return std::ranges::find(clerks, goal.target, &Clerk::npc) != clerks.end();
    case QuestKind::licenceLearnt: return LicenseInven::getInstance()->IsLicense(goal.target);
    case QuestKind::licenceUpgraded: return LicenseInven::getInstance()->IsLicenseUpgrade(goal.target);
    case QuestKind::licenceRewardTaken:
      return std::ranges::count(NGameData::getInstance()->rewardedSets, goal.target) > 0;
    case QuestKind::jobBought: return TrainingInven::getInstance()->get(goal.target);
    case QuestKind::shopExtended: return player().shopExtensionStep >= goal.target;
    default: return false;
  }
}

/// Whether the player has everything of this kind that he can get. He could never reach a goal that asks for more.
bool hasAll(int kind) {
  const LicenseInven& licences = *LicenseInven::getInstance();
  if (licences.getList().empty()) return false;  // they haven't arrived yet
  switch (kind) {
    case QuestKind::licenceLearnt: {
      constexpr int any = -1;
      const auto sold =
          licences.getListByCategoryKindGrade(LicenseInven::Category::all, LicenseInven::byLevel, any, any);
      return std::ranges::none_of(sold, [&](const LicenseData* row) { return licences.isLearnable(*row); });
    }
    case QuestKind::licenceUpgraded:
      return !licences.first([&](const InvenLicenseInfo& own) { return licences.isLevelupable(*own.row); });
    case QuestKind::jobBought: {
      const auto& open = LicenseSetInven::getInstance()->getSetTrainList();
      const auto isOwn = [](const TrainingData* job) { return TrainingInven::getInstance()->get(job->TrainningNum); };
      return !open.empty() && std::ranges::all_of(open, isOwn);
    }
    default: return false;
  }
}

/// The progress that the player has without a report, because of what he already has.
int progressBefore(const QuestGoal& goal) {
  if (isTargetThere(goal) || (goal.target <= 0 && hasAll(goal.kind))) return goal.value;
  if (goal.kind != QuestKind::clerkHired || goal.target > 0) return 0;
  int most = 0;
  for (const Clerk& clerk : Shop::shown().clerks) most = std::max(most, hiredWith(clerk.npc));
  return std::min(most, goal.value);
}

/// How much the player has of the things that a quest of the tutorial asks for. Returns nullopt for other kinds of
/// goals, and as long as some of the player's data is missing.
std::optional<int> owned(int kind) {
  const size_t licences = LicenseInven::getInstance()->getList().size();
  const WorkInven& works = *WorkInven::getInstance();
  if (!Shop::shown().isStaffKnown || licences == 0 || works.isListRefused) return {};
  // Walls don't count, because a saved shop may list walls that it didn't list before.
  const auto isNoWall = [](const PieceRecord& piece) { return piece.kind != furniture::wall; };
  switch (kind) {
    case QuestKind::styleWorkGiven: return static_cast<int>(works.work_get_LicenseList().size());
    case QuestKind::licenceLearnt: return static_cast<int>(licences);
    case QuestKind::furniturePlaced: return static_cast<int>(std::ranges::count_if(Shop::shown().pieces, isNoWall));
    default: return {};
  }
}

/// What the player has gained since a quest of the tutorial began. The device stores what he had at that time.
/// Without this, the quest could get stuck: the phone may end the game before the player's action is reported, and he
/// may not be able to repeat it.
int progressInLesson(int lesson, const QuestGoal& goal) {
  const std::optional<int> now = goal.target > 0 ? std::nullopt : owned(goal.kind);
  if (!now) return 0;
  const std::string key = player().ownKey("LESSON_" + std::to_string(lesson) + '_' + std::to_string(goal.kind));
  if (settings::getText(key).empty()) {
    settings::setInt(key, *now);
    settings::flush();
  }
  return std::min(*now - settings::getInt(key), goal.value);
}

}  // namespace

void QuestBook::Change_Quest_Value(int kind, int target, int amount) {
  const Rule rule = ruleOf(kind);
  if (rule.shop != Where::any && isVisitingFriend() != (rule.shop == Where::friends)) return;
  std::vector<const QuestData*> changed;
  for (Slot& slot : slots_) {
    if (!isShown(slot.number) || !slot.quest->isRead) continue;
    bool isNearer = false;
    for (QuestGoal& goal : slot.quest->goals) isNearer |= count(goal, rule, target, amount);
    if (!isNearer) continue;
    await(slot);
    slot.isSentTogether = true;
    changed.push_back(&*slot.quest);
  }
  if (!changed.empty()) ZupSendDataQuest::callGameQuestUpdateMulti(changed);
}

bool QuestBook::isListening() const {
  return isStarted_ && std::ranges::none_of(slots_, [](const Slot& slot) {
           const bool isComing = slot.state == toLoad || slot.state == ready || slot.state == inDoubt;
           const bool isMissing = gameClock::now() < slot.restsUntil;  // it waits for files that may never come
           return isComing && slot.quest->isRead && isLevelReached(slot) && !isMissing;
         });
}

bool QuestBook::isStored() const { return std::ranges::all_of(slots_, &Slot::isStored); }

bool QuestBook::ReComputeQuest(int slot) {
  Slot* found = find(slot);
  if (!found || !found->quest || isVisitingFriend()) return false;
  bool isNearer = false;
  for (QuestGoal& goal : found->quest->goals) {
    const int taught = isInTutorial(slot) ? progressInLesson(found->quest->number, goal) : 0;
    const int before = std::max(progressBefore(goal), taught);
    if (goal.isReached() || before <= goal.progress) continue;
    goal.progress = before;
    isNearer = true;
  }
  if (isNearer) send(*found);
  return isNearer;
}

bool QuestBook::Update_Quest_Cash(int slot, int goal) {
  Slot* found = find(slot);
  if (!found || !found->quest || found->state == inDoubt || goal < 1 || goal > 2) return false;
  QuestData& quest = *found->quest;
  quest.isRead = true;
  QuestGoal& bought = quest.goals[goal - 1];
  if (bought.progress >= bought.value) return false;
  found->progressBeforePaying = std::exchange(bought.progress, bought.value);
  found->paidGoal = goal;
  found->price = quest.cashUsed = std::max(bought.cash, 0);
  send(*found);
  quest.cashUsed = 0;  // later updates of this quest must not pay again
  return true;
}
