#include <algorithm>
#include <utility>

#include "src/data/ZupGameData.h"
#include "src/data/inventories/servedCustomers.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/quests/QuestScreens.h"
#include "src/data/quests/ZupSendDataQuest.h"

void QuestBook::request_quest_data() { ZupSendDataQuest::callGameQuestState(); }

void QuestBook::StartQuest(const std::vector<QuestData>& kept) {
  for (QuestData quest : kept)
    if (Slot* slot = find(quest.slot); slot && (!isStarted_ || slot->state == openReward || slot->state == inDoubt)) {
      const QuestData::Numbers told = quest.forServer();
      // The player may have made progress that the server doesn't know yet.
      if (slot->quest && slot->quest->chain == quest.chain && slot->quest->number == quest.number)
        for (size_t i = 0; i < quest.goals.size(); ++i)
          quest.goals[i].progress = std::max(quest.goals[i].progress, slot->quest->goals[i].progress);
      clear(*slot);
      slot->state = toLoad;
      slot->quest = quest;
      slot->isStored = quest.forServer() == told;  // sending the same numbers again could undo a late payment
    }
  for (Slot& slot : slots_)
    if (slot.state == inDoubt) show(slot);  // the server doesn't know this quest
  // Only when all slots are filled, because a finished chain is followed by one that no other slot has.
  for (Slot& slot : slots_) {
    if (slot.state != toLoad || slot.isUnknownToServer) continue;
    const auto change = slot.number == questSlots::event ? eventChange(*slot.quest) : std::nullopt;
    if (change) Response_OK(slot.number, *change);
    else if (slot.quest->isRewarded)
      Response_OK(slot.number, slot.quest->number <= chainLength(slot) ? Answer::finished : Answer::over);
  }
  if (!mainSlot().quest) begin(slots_[questSlots::main - 1], 0, 1);
  searchedLevel_ = player().getM_level();
  isStarted_ = true;
  Change_Quest_Now();
}

void QuestBook::Response_OK(int slot, Answer answer) {
  Slot* found = find(slot);
  if (!found || !found->quest) return;
  found->isSentTogether = false;
  found->isStored = true;
  servedCustomers::storeReported();
  switch (answer) {
    case Answer::stored: return store(*found);
    case Answer::finished: return found->quest->isRewarded ? finish(*found) : store(*found);
    case Answer::over: return end(*found);
    case Answer::newEvent:
      if (const int chain = eventChain()) return begin(*found, chain, 1);
      return end(*found);
  }
}

void QuestBook::send(Slot& slot) {
  ZupSendDataQuest::callGameQuestUpdate(*slot.quest);
  await(slot);
}

void QuestBook::await(Slot& slot) {
  if (slot.state != waitingForServer) slot.sentFrom = slot.state;
  slot.state = waitingForServer;
  slot.isStored = false;
}

void QuestBook::store(Slot& slot) {
  const bool wasFresh = std::exchange(slot.isUnknownToServer, false);
  slot.restsUntil = slot.lastRest = 0;
  // If the state was changed meanwhile, the new state stays.
  if (slot.state == waitingForServer) slot.state = wasFresh ? ready : tutorialStep;
  if (slot.paidGoal) pay(slot);
  if (!slot.quest->isComplete()) return;
  Change_Quest_Now();
  if (!isInTutorial(slot.number)) return;
  if (slot.quest->number == lastTutorialQuest) {
    constexpr int buying = 2;
    arrowStep_ = buying;
  }
  QuestScreens::current().guide(true);
}

void QuestBook::pay(Slot& slot) {
  slot.paidGoal = 0;
  player().reduceCash(slot.price);
}

void QuestBook::finish(Slot& slot) {
  slot.isShown = false;
  const QuestData& quest = *slot.quest;
  const int chain = quest.chain;
  if (isInTutorial(slot.number) && quest.number == lastTutorialQuest - 1 && player().getM_level() < tutorialEndLevel)
    slot.state = waitingForLevel;
  else if (quest.number < chainLength(slot)) begin(slot, chain, quest.number + 1);
  else if (const int next = questSlots::isExtra(slot.number) ? nextExtraChain() : 0) begin(slot, next, 1);
  else end(slot);
}

bool QuestBook::isPaymentOrRewardPending(int slot) const {
  const Slot* found = find(slot);
  return found && found->quest && (found->quest->isRewarded || (found->paidGoal && found->price > 0));
}

void QuestBook::revertUpdate(int slot) {
  Slot* found = find(slot);
  if (!found || !found->quest) return;
  QuestData& quest = *found->quest;
  if (const int goal = std::exchange(found->paidGoal, 0)) {
    quest.goals[goal - 1].progress = found->progressBeforePaying;
    found->isStored = true;  // sending this old progress could undo what was paid for
  }
  if (found->state == waitingForServer) {
    found->state = found->sentFrom;
  } else if (found->state == inReward && std::exchange(quest.isRewarded, false)) {
    found->state = openReward;
  }
  found->isSentTogether = false;
  rest(*found);
}

void QuestBook::markInDoubt(int slot) {
  Slot* found = find(slot);
  if (!found || !found->quest) return;
  revertUpdate(slot);
  found->state = inDoubt;
  found->isShown = false;
}

void QuestBook::revertUpdates() {
  for (const Slot& slot : slots_)
    if (slot.isSentTogether && !isPaymentOrRewardPending(slot.number)) revertUpdate(slot.number);
}
