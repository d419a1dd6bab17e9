#include "src/data/quests/QuestBook.h"

#include <algorithm>
#include <utility>

#include "engine/Clock.h"
#include "engine/Log.h"
#include "src/app/PerPlayer.h"
#include "src/data/StateManager.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestScreens.h"
#include "src/data/quests/ZupSendDataQuest.h"
#include "src/data/tables/Talk.h"

namespace {

void preloadVoices(int quest) {
  const TutorialData* step = TutorialDataManager::getInstance()->getItemByStoryNo(quest);
  if (!step) return;
  for (const int sound : {step->sound0, step->sound1}) ZupSoundManager::sharedData()->preloadEffectIdx(sound);
}

const PerPlayer quests([] { QuestBook::getInstance()->IntQuestMan(); });

}  // namespace

QuestBook::QuestBook() {
  for (int i = 0; i < questSlots::count; ++i) slots_[i].number = i + 1;
}

QuestBook* QuestBook::getInstance() {
  static auto& book = *new QuestBook;
  return &book;
}

QuestBook::Slot* QuestBook::find(int slot) {
  return slot >= 1 && slot <= questSlots::count ? &slots_[slot - 1] : nullptr;
}

const QuestBook::Slot* QuestBook::find(int slot) const { return const_cast<QuestBook*>(this)->find(slot); }

void QuestBook::quest_update(float seconds) {
  if (!isStarted_) return;
  waited_ += seconds;
  if (waited_ < interval_) return;
  waited_ = 0;
  make_next_quest();
  for (Slot& slot : slots_)
    if (gameClock::now() >= slot.restsUntil) step(slot);
}

void QuestBook::Change_Quest_Now() { waited_ = interval_; }

void QuestBook::step(Slot& slot) {
  QuestScreens& screens = QuestScreens::current();
  switch (slot.state) {
    case toLoad: return load(slot);
    case ready:
      if (!StateManager::sharedManager()->state.isDailyHandled) return;
      if (!isInTutorial(slot.number)) return show(slot);
      slot.isShown = true;
      if (slot.quest->isRead) slot.state = tutorialStep;
      else screens.OpenTutorial(slot.number);
      return;
    case openWindow:
      if (slot.quest->isRead) slot.state = tutorialStep;
      else screens.OpenQuestMenu(slot.number);
      return;
    case tutorialStep: return continueQuest(slot);
    case inProgress:
      if (!slot.isStored) return send(slot);
      if (ReComputeQuest(slot.number) || !isInTutorial(slot.number)) return;
      if (slot.quest->isComplete()) slot.state = openTutorial;
      return;
    case openTutorial: return screens.OpenTutorial(slot.number);
    case openReward: return screens.OpenReward(slot.number);
    case waitingForLevel:
      if (player().getM_level() >= tutorialEndLevel) finish(slot);
      return;
    default: return;
  }
}

void QuestBook::load(Slot& slot) {
  QuestData& quest = *slot.quest;
  const bool isChainOver = questSlots::isExtra(slot.number) && !chainLength(slot);
  if (!slot.files.load(quest) && !isChainOver) return rest(slot);
  if (!slot.files.describe(quest)) {
    // The quest may have been removed from the file after the player had begun it.
    logLine("quest slot %d: chain %d has no quest %d", slot.number, quest.chain, quest.number);
    return finish(slot);
  }
  slot.ment = slot.files.ment(quest.number);
  slot.episode = slot.files.episode(quest.number);
  if (isInTutorial(slot.number)) preloadVoices(quest.number);
  // New players have no daily bonus to wait for.
  if (IsOnTutorial()) StateManager::sharedManager()->state.isDailyHandled = true;
  else player().checkDailyBonus();

  if (slot.isUnknownToServer) {
    quest.serverRewardType = quest.rewardType;
    quest.serverRewardValue = quest.rewardValue;
    send(slot);
  } else {
    slot.state = ready;
    Change_Quest_Now();
  }
}

bool QuestBook::isLevelReached(const Slot& slot) {
  constexpr int eventLevel = 12;
  const bool isEvent = slot.number == questSlots::event;
  return player().getM_level() >= std::max(slot.quest->level, isEvent ? eventLevel : 0);
}

void QuestBook::show(Slot& slot) {
  if (!isLevelReached(slot)) return;
  slot.state = inProgress;
  slot.isShown = true;
}

void QuestBook::continueQuest(Slot& slot) {
  constexpr float attentive = 0.5f;
  interval_ = attentive;
  slot.state = inProgress;
  if (isInTutorial(slot.number)) QuestScreens::current().guide(!slot.quest->isComplete());
}

/// Lets the slot wait because something is missing. It may never arrive, so each time the slot waits twice as long.
void QuestBook::rest(Slot& slot) {
  constexpr double first = 10, longest = 60;
  slot.lastRest = std::clamp(2 * slot.lastRest, first, longest);
  slot.restsUntil = gameClock::now() + slot.lastRest;
}

void QuestBook::end(Slot& slot) { slot.state = ended; }

/// Empties the slot, but keeps the files that were read.
void QuestBook::clear(Slot& slot) {
  Slot cleared;
  cleared.number = slot.number;
  cleared.files = std::move(slot.files);
  slot = std::move(cleared);
}

QuestBook::State QuestBook::state(int slot) const {
  const Slot* found = find(slot);
  return found ? found->state : empty;
}

void QuestBook::setState(int slot, State state) {
  if (Slot* found = find(slot)) found->state = state;
}

bool QuestBook::isShown(int slot) const {
  const Slot* found = find(slot);
  return found && found->isShown && !found->quest->isRewarded;
}

void QuestBook::Change_Quest_Read(int slot) {
  Slot* found = find(slot);
  if (!found || !found->quest || std::exchange(found->quest->isRead, true)) return;
  ZupSendDataQuest::callGameQuestUpdate(*found->quest);
}

void QuestBook::Change_Quest_Complete(int slot) {
  Slot* found = find(slot);
  if (!found || !found->quest || std::exchange(found->quest->isRewarded, true)) return;
  ZupSendDataQuest::callGameQuestUpdate(*found->quest);
}

const QuestData* QuestBook::get_cur_quest(int slot) const {
  const Slot* found = find(slot);
  return found && found->quest ? &*found->quest : nullptr;
}

const QuestMentData* QuestBook::ment(int slot) const {
  const Slot* found = find(slot);
  return found && found->quest ? &found->ment : nullptr;
}

const EpisodeData* QuestBook::episode(int slot) const {
  const Slot* found = find(slot);
  return found && found->quest ? &found->episode : nullptr;
}

bool QuestBook::IsQuestOK(int slot) const {
  const QuestData* quest = get_cur_quest(slot);
  return quest && quest->isComplete();
}

bool QuestBook::IsQuest(int slot) const { return get_cur_quest(slot) && !IsQuestOK(slot); }

bool QuestBook::IsLiveQuestKind(int kind) const {
  return std::ranges::any_of(slots_, [=](const Slot& slot) {
    return slot.quest && std::ranges::count(slot.quest->goals, kind, &QuestGoal::kind);
  });
}

void QuestBook::IntQuestMan() {
  for (Slot& slot : slots_) clear(slot);
  isStarted_ = false;
  isSearchingChains_ = true;
  interval_ = 1;
  waited_ = 0;
  arrowStep_ = 0;
}
