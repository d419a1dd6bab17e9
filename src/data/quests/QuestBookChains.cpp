#include <algorithm>
#include <utility>

#include "engine/Log.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/QuestChains.h"

namespace {

// QuestSlots.h explains how the number of a chain is made of a level, a line and a period.

const ExtQuestInfo* extraChainInfo(int chain) {
  return ExtQuestInfoManger::getInstance()->getItemByLevel(chain / questSlots::extraLevelFactor,
                                                           chain % questSlots::extraLevelFactor);
}

const EventQuestInfo* eventInfo(int line) {
  return EventQuestInfoManger::getInstance()->getItemByLevel(questSlots::eventTableLevel, line);
}

}  // namespace

void QuestBook::make_next_quest() {
  if (!mainSlot().quest || IsOnTutorial()) return;
  const int level = player().getM_level();
  if (std::exchange(searchedLevel_, level) != level) ReActiveExtraQuest();
  const auto findEmptySlot = [&](int first, int last) -> Slot* {
    for (int slot = first; slot <= last; ++slot)
      if (findSlot(slot)->state == empty) return findSlot(slot);
    return nullptr;
  };
  if (Slot* storySlot = findEmptySlot(questSlots::main + 1, questSlots::lastStory))
    return beginQuest(*storySlot, questSlots::storyChain, questSlots::firstQuest);
  if (!isSearchingChains_) return;
  if (Slot* extraSlot = findEmptySlot(questSlots::firstExtra, questSlots::lastExtra))
    if (const int chain = nextExtraChain()) return beginQuest(*extraSlot, chain, questSlots::firstQuest);
  Slot* eventSlot = findEmptySlot(questSlots::event, questSlots::event);
  // When an event's chain has ended, its last quest stays in the slot. The same event must not begin again then.
  if (eventSlot && !eventSlot->quest)
    if (const int chain = currentEventChain()) return beginQuest(*eventSlot, chain, questSlots::firstQuest);
  isSearchingChains_ = false;
}

/// Allows new chains to begin in the slots whose chains have ended. Until then, the last quest stays in the slot,
/// because nextExtraChain() needs its number. Stories don't begin again.
void QuestBook::ReActiveExtraQuest() {
  for (Slot& slot : slots_)
    if (!questSlots::isStory(slot.number) && slot.state == ended) slot.state = empty;
  isSearchingChains_ = true;
}

void QuestBook::beginQuest(Slot& slot, int chain, int number) {
  logLine("quest slot %d: quest %d of chain %d begins", slot.number, number, chain);
  clearSlot(slot);
  slot.state = mustLoad;
  slot.isUnknownToServer = true;
  slot.quest.emplace();
  slot.quest->slot = slot.number;
  slot.quest->chain = chain;
  slot.quest->number = number;
  if (slot.number == questSlots::main) arrowStep_ = 0;
}

int QuestBook::chainLength(Slot& slot) {
  const QuestData& quest = *slot.quest;
  if (questSlots::isExtra(slot.number)) {
    const ExtQuestInfo* chain = extraChainInfo(quest.chain);
    return chain ? chain->questCount : 0;
  }
  if (slot.number == questSlots::event) {
    const EventQuestInfo* chain = eventInfo(quest.chain / questSlots::eventLineFactor);
    return chain ? chain->questCount : 0;
  }
  slot.chainData.load(quest);
  return slot.chainData.lastQuestNumber();
}

int QuestBook::nextExtraChain() const {
  const int level = player().getM_level();
  int highestLine = 0;  // the chains of one level have the lines 1, 2 and so on; this is the last one that has begun
  for (const Slot& slot : slots_)
    if (questSlots::isExtra(slot.number) && slot.quest && slot.quest->chain / questSlots::extraLevelFactor == level)
      highestLine = std::max(highestLine, slot.quest->chain % questSlots::extraLevelFactor);
  const ExtQuestInfo* next = ExtQuestInfoManger::getInstance()->getItemByLevelNext(level, highestLine);
  return next ? next->lev * questSlots::extraLevelFactor + next->line : 0;
}

std::optional<QuestBook::UpdateResult> QuestBook::checkEvent(QuestData& quest) {
  constexpr int currentPeriodPlaceholder = 142026;  // the server may send this instead of the current period
  const EventQuestInfo* current = eventInfo(quest.chain / questSlots::eventLineFactor);
  if (!current) return {};
  if (!quest.isRewarded && quest.chain % questSlots::eventLineFactor == currentPeriodPlaceholder)
    quest.chain = current->line * questSlots::eventLineFactor + current->period;
  const int period = quest.chain % questSlots::eventLineFactor;
  if (period && period == current->period) return {};
  // Each new event has a higher period than the one before. If there is no event now, `current->period` is 0. The
  // chain then ends, even if the quest has no period either.
  return current->period < std::max(period, 1) ? UpdateResult::chainEnded : UpdateResult::eventReplaced;
}

int QuestBook::currentEventChain() {
  constexpr int onlyLine = 1;  // only one event runs at a time
  const EventQuestInfo* current = eventInfo(onlyLine);
  return current && current->period > 0 ? current->line * questSlots::eventLineFactor + current->period : 0;
}
