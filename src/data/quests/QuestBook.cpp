#include "src/data/quests/QuestBook.h"

#include <algorithm>
#include <utility>

#include "engine/Clock.h"
#include "engine/Log.h"
#include "src/app/ClearAtSignOut.h"
#include "src/data/StateManager.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestScreens.h"
#include "src/data/quests/ZupSendDataQuest.h"
#include "src/data/tables/Talk.h"

namespace {

void preloadVoices(int questNumber) {
  const TutorialData* step = TutorialDataManager::getInstance()->getItemByStoryNo(questNumber);
  if (!step) return;
  for (const int sound : {step->explanationSound, step->praiseSound})
    ZupSoundManager::sharedData()->preloadEffectIdx(sound);
}

const ClearAtSignOut atSignOut([] { QuestBook::getInstance()->IntQuestMan(); });

}  // namespace

QuestBook::QuestBook() {
  for (int i = 0; i < questSlots::count; ++i) slots_[i].number = i + 1;
}

QuestBook* QuestBook::getInstance() {
  static auto& book = *new QuestBook;
  return &book;
}

QuestBook::Slot* QuestBook::findSlot(int slot) {
  return slot >= 1 && slot <= questSlots::count ? &slots_[slot - 1] : nullptr;
}

const QuestBook::Slot* QuestBook::findSlot(int slot) const { return const_cast<QuestBook*>(this)->findSlot(slot); }

void QuestBook::quest_update(float seconds) {
  if (!isStarted_) return;
  secondsSinceUpdate_ += seconds;
  if (secondsSinceUpdate_ < updateInterval_) return;
  secondsSinceUpdate_ = 0;
  make_next_quest();
  for (Slot& slot : slots_)
    if (gameClock::now() >= slot.retryAt) updateSlot(slot);
}

void QuestBook::Change_Quest_Now() { secondsSinceUpdate_ = updateInterval_; }

void QuestBook::updateSlot(Slot& slot) {
  QuestScreens& screens = QuestScreens::current();
  switch (slot.state) {
    case mustLoad: return loadQuest(slot);
    case waitingToAppear:
      if (!StateManager::sharedManager()->state.isDailyBonusHandled) return;
      if (!isTutorialSlot(slot.number)) return showIfLevelReached(slot);
      slot.hasAppeared = true;
      if (slot.quest->isAccepted) slot.state = mustContinue;  // the player accepted it before the game was restarted
      else screens.OpenTutorial(slot.number);                 // the guide explains the quest
      return;
    case mustOpenWindow:
      if (slot.quest->isAccepted) slot.state = mustContinue;
      else screens.OpenQuestMenu(slot.number);
      return;
    case mustContinue: return continueQuest(slot);
    case inProgress:
      if (!slot.isStoredByServer) return sendProgress(slot);
      // Outside the tutorial, a complete quest waits until the player opens it and takes the reward.
      if (ReComputeQuest(slot.number) || !isTutorialSlot(slot.number)) return;
      if (slot.quest->isComplete()) slot.state = mustShowPraise;
      return;
    case mustShowPraise: return screens.OpenTutorial(slot.number);  // the guide praises the player
    case mustShowReward: return screens.OpenReward(slot.number);
    case waitingForLevel:
      if (player().getM_level() >= tutorialEndLevel) beginNextQuest(slot);
      return;
    default: return;
  }
}

void QuestBook::loadQuest(Slot& slot) {
  QuestData& quest = *slot.quest;
  // If the table no longer lists an extra chain, its files will never arrive. Otherwise they may still be downloaded.
  const bool isChainOver = questSlots::isExtra(slot.number) && !chainLength(slot);
  if (!slot.chainData.load(quest) && !isChainOver) return retryLater(slot);
  if (!slot.chainData.fillIn(quest)) {
    // The quest may have been removed from the file after the player had begun it.
    logLine("quest slot %d: chain %d has no quest %d", slot.number, quest.chain, quest.number);
    return beginNextQuest(slot);
  }
  slot.texts = slot.chainData.questTexts(quest.number);
  slot.episode = slot.chainData.episode(quest.number);
  if (isTutorialSlot(slot.number)) preloadVoices(quest.number);
  // Other quests wait until the daily bonus is over, but there is none during the tutorial.
  if (IsOnTutorial()) StateManager::sharedManager()->state.isDailyBonusHandled = true;
  else player().checkDailyBonus();  // asks the server

  if (slot.isUnknownToServer) {
    quest.serverRewardType = quest.rewardType;
    quest.serverRewardValue = quest.rewardValue;
    sendProgress(slot);
  } else {
    slot.state = waitingToAppear;
    Change_Quest_Now();
  }
}

bool QuestBook::isLevelReached(const Slot& slot) {
  constexpr int minLevelForEvents = 12;
  const bool isEvent = slot.number == questSlots::event;
  return player().getM_level() >= std::max(slot.quest->level, isEvent ? minLevelForEvents : 0);
}

void QuestBook::showIfLevelReached(Slot& slot) {
  if (!isLevelReached(slot)) return;
  slot.state = inProgress;
  slot.hasAppeared = true;
}

void QuestBook::continueQuest(Slot& slot) {
  constexpr float shortInterval = 0.5f;
  // The player can now make progress. From now on, all quests are updated twice a second instead of once.
  updateInterval_ = shortInterval;
  slot.state = inProgress;
  if (isTutorialSlot(slot.number)) QuestScreens::current().updateArrow(!slot.quest->isComplete());
}

/// Lets the slot wait before it tries again. Each time, it waits twice as long, up to a minute.
void QuestBook::retryLater(Slot& slot) {
  constexpr double minDelay = 10, maxDelay = 60;
  slot.retryDelay = std::clamp(2 * slot.retryDelay, minDelay, maxDelay);
  slot.retryAt = gameClock::now() + slot.retryDelay;
}

void QuestBook::endChain(Slot& slot) { slot.state = ended; }

/// Empties the slot, but keeps what was read from the files about its chain.
void QuestBook::clearSlot(Slot& slot) {
  Slot cleared;
  cleared.number = slot.number;
  cleared.chainData = std::move(slot.chainData);
  slot = std::move(cleared);
}

QuestBook::State QuestBook::state(int slot) const {
  const Slot* found = findSlot(slot);
  return found ? found->state : empty;
}

void QuestBook::setState(int slot, State state) {
  if (Slot* found = findSlot(slot)) found->state = state;
}

bool QuestBook::isShown(int slot) const {
  const Slot* found = findSlot(slot);
  return found && found->hasAppeared && !found->quest->isRewarded;
}

void QuestBook::Change_Quest_Read(int slot) {
  Slot* found = findSlot(slot);
  if (!found || !found->quest || std::exchange(found->quest->isAccepted, true)) return;
  // Unlike sendProgress(), this doesn't stop the quest until the reply arrives.
  ZupSendDataQuest::callGameQuestUpdate(*found->quest);
}

void QuestBook::Change_Quest_Complete(int slot) {
  Slot* found = findSlot(slot);
  if (!found || !found->quest || std::exchange(found->quest->isRewarded, true)) return;
  ZupSendDataQuest::callGameQuestUpdate(*found->quest);
}

const QuestData* QuestBook::get_cur_quest(int slot) const {
  const Slot* found = findSlot(slot);
  return found && found->quest ? &*found->quest : nullptr;
}

const QuestMentData* QuestBook::questTexts(int slot) const {
  const Slot* found = findSlot(slot);
  return found && found->quest ? &found->texts : nullptr;
}

const EpisodeData* QuestBook::episode(int slot) const {
  const Slot* found = findSlot(slot);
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
  for (Slot& slot : slots_) clearSlot(slot);
  isStarted_ = false;
  isSearchingChains_ = true;
  updateInterval_ = 1;
  secondsSinceUpdate_ = 0;
  arrowStep_ = 0;
}
