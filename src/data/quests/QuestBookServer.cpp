#include <algorithm>
#include <utility>

#include "src/data/ZupGameData.h"
#include "src/data/inventories/servedCustomers.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/quests/QuestScreens.h"
#include "src/data/quests/ZupSendDataQuest.h"

void QuestBook::request_quest_data() { ZupSendDataQuest::callGameQuestState(); }

void QuestBook::StartQuest(const std::vector<QuestData>& storedQuests) {
  for (QuestData quest : storedQuests)
    // While the quests are running, the server's version only replaces those that may have been rewarded.
    if (Slot* slot = findSlot(quest.slot);
        slot && (!isStarted_ || slot->state == mustShowReward || slot->state == inDoubt)) {
      const QuestData::Numbers receivedNumbers = quest.forServer();
      // The player may have made progress that the server doesn't know yet.
      if (slot->quest && slot->quest->chain == quest.chain && slot->quest->number == quest.number)
        for (size_t i = 0; i < quest.goals.size(); ++i)
          quest.goals[i].progress = std::max(quest.goals[i].progress, slot->quest->goals[i].progress);
      clearSlot(*slot);
      slot->state = mustLoad;
      slot->quest = quest;
      // Progress is only sent if the server doesn't have it yet. Otherwise, it could undo a payment for a goal that
      // the server has received in the meantime.
      slot->isStoredByServer = quest.forServer() == receivedNumbers;
    }
  for (Slot& slot : slots_)
    if (slot.state == inDoubt) showIfLevelReached(slot);  // the server doesn't know this quest, so it just continues
  // When a chain has ended, another one begins that isn't in any slot yet. So all slots must be filled before this
  // loop.
  for (Slot& slot : slots_) {
    if (slot.state != mustLoad || slot.isUnknownToServer) continue;
    const auto change = slot.number == questSlots::event ? checkEvent(*slot.quest) : std::nullopt;
    if (change) Response_OK(slot.number, *change);
    else if (slot.quest->isRewarded)
      // The chain may have become shorter since the server stored the quest.
      Response_OK(slot.number,
                  slot.quest->number <= chainLength(slot) ? UpdateResult::finished : UpdateResult::chainEnded);
  }
  if (!mainSlot().quest) beginQuest(slots_[questSlots::main - 1], questSlots::storyChain, questSlots::firstQuest);
  searchedLevel_ = player().getM_level();
  isStarted_ = true;
  Change_Quest_Now();
}

void QuestBook::Response_OK(int slot, UpdateResult result) {
  Slot* found = findSlot(slot);
  if (!found || !found->quest) return;
  found->isSentWithOthers = false;
  found->isStoredByServer = true;
  servedCustomers::storeReported();
  switch (result) {
    case UpdateResult::stored: return onProgressStored(*found);
    // If the player hasn't taken the reward in the game yet, the quest goes on.
    case UpdateResult::finished: return found->quest->isRewarded ? beginNextQuest(*found) : onProgressStored(*found);
    case UpdateResult::chainEnded: return endChain(*found);
    case UpdateResult::eventReplaced:
      if (const int chain = currentEventChain()) return beginQuest(*found, chain, questSlots::firstQuest);
      return endChain(*found);
  }
}

void QuestBook::sendProgress(Slot& slot) {
  ZupSendDataQuest::callGameQuestUpdate(*slot.quest);
  markWaitingForReply(slot);
}

void QuestBook::markWaitingForReply(Slot& slot) {
  if (slot.state != waitingForServer) slot.stateBeforeSending = slot.state;
  slot.state = waitingForServer;
  slot.isStoredByServer = false;
}

void QuestBook::onProgressStored(Slot& slot) {
  const bool wasUnknown = std::exchange(slot.isUnknownToServer, false);
  slot.retryAt = slot.retryDelay = 0;
  // If the state was changed meanwhile, the new state stays.
  if (slot.state == waitingForServer) slot.state = wasUnknown ? waitingToAppear : mustContinue;
  if (slot.paidGoal) takePayment(slot);
  if (!slot.quest->isComplete()) return;
  Change_Quest_Now();
  if (!isTutorialSlot(slot.number)) return;
  if (slot.quest->number == lastTutorialQuest) {
    constexpr int leaveFurnishingMode = 2;  // the step at which the arrow shows how to do that
    arrowStep_ = leaveFurnishingMode;
  }
  QuestScreens::current().updateArrow(true);
}

void QuestBook::takePayment(Slot& slot) {
  slot.paidGoal = 0;
  player().reduceCash(slot.paidCash);
}

void QuestBook::beginNextQuest(Slot& slot) {
  slot.hasAppeared = false;
  const QuestData& quest = *slot.quest;
  const int chain = quest.chain;
  if (isTutorialSlot(slot.number) && quest.number == lastTutorialQuest - 1 &&
      player().getM_level() < tutorialEndLevel)
    slot.state = waitingForLevel;
  else if (quest.number < chainLength(slot)) beginQuest(slot, chain, quest.number + 1);
  else if (const int next = questSlots::isExtra(slot.number) ? nextExtraChain() : 0)
    beginQuest(slot, next, questSlots::firstQuest);
  else endChain(slot);
}

bool QuestBook::isPaymentOrRewardPending(int slot) const {
  const Slot* found = findSlot(slot);
  return found && found->quest && (found->quest->isRewarded || (found->paidGoal && found->paidCash > 0));
}

void QuestBook::revertUpdate(int slot) {
  Slot* found = findSlot(slot);
  if (!found || !found->quest) return;
  QuestData& quest = *found->quest;
  if (const int goal = std::exchange(found->paidGoal, 0)) {
    quest.goals[goal - 1].progress = found->progressBeforePaying;
    // Only the reply may have been lost. The old progress would then undo the payment, so it isn't sent.
    found->isStoredByServer = true;
  }
  if (found->state == waitingForServer) {
    found->state = found->stateBeforeSending;
  } else if (found->state == showingReward && std::exchange(quest.isRewarded, false)) {
    found->state = mustShowReward;
  }
  found->isSentWithOthers = false;
  retryLater(*found);
}

void QuestBook::markInDoubt(int slot) {
  Slot* found = findSlot(slot);
  if (!found || !found->quest) return;
  revertUpdate(slot);
  found->state = inDoubt;
  found->hasAppeared = false;
}

void QuestBook::revertUpdates() {
  for (const Slot& slot : slots_)
    if (slot.isSentWithOthers && !isPaymentOrRewardPending(slot.number)) revertUpdate(slot.number);
}
