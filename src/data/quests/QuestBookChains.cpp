#include <algorithm>
#include <utility>

#include "engine/Log.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/QuestChains.h"

namespace {

const ExtQuestInfo* extraChainInfo(int chain) {
  return ExtQuestInfoManger::getInstance()->getItemByLevel(chain / questSlots::extraLevelFactor,
                                                           chain % questSlots::extraLevelFactor);
}

const EventQuestInfo* eventInfo(int line) {
  return EventQuestInfoManger::getInstance()->getItemByLevel(questSlots::eventTableLevel, line);
}

}  // namespace

/// Begins a quest in an empty slot, if there is one for it.
void QuestBook::make_next_quest() {
  if (!mainSlot().quest || IsOnTutorial()) return;
  const int level = player().getM_level();
  if (std::exchange(searchedLevel_, level) != level) ReActiveExtraQuest();
  const auto findEmpty = [&](int first, int last) -> Slot* {
    for (int slot = first; slot <= last; ++slot)
      if (findSlot(slot)->state == empty) return findSlot(slot);
    return nullptr;
  };
  if (Slot* storySlot = findEmpty(questSlots::main + 1, questSlots::lastStory))
    return beginQuest(*storySlot, questSlots::storyChain, questSlots::firstQuest);
  if (!isSearchingChains_) return;
  if (Slot* extraSlot = findEmpty(questSlots::firstExtra, questSlots::lastExtra))
    if (const int chain = nextExtraChain()) return beginQuest(*extraSlot, chain, questSlots::firstQuest);
  Slot* eventSlot = findEmpty(questSlots::event, questSlots::event);
  if (eventSlot && !eventSlot->quest)
    if (const int chain = currentEventChain()) return beginQuest(*eventSlot, chain, questSlots::firstQuest);
  isSearchingChains_ = false;
}

/// Empties the slots whose chains have ended, so that new chains can begin there.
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
    return chain ? chain->count : 0;
  }
  if (slot.number == questSlots::event) {
    const EventQuestInfo* chain = eventInfo(quest.chain / questSlots::eventLineFactor);
    return chain ? chain->count : 0;
  }
  slot.files.load(quest);
  return slot.files.length();
}

int QuestBook::nextExtraChain() const {
  const int level = player().getM_level();
  int lastLine = 0;  // the highest that a slot already has
  for (const Slot& slot : slots_)
    if (questSlots::isExtra(slot.number) && slot.quest && slot.quest->chain / questSlots::extraLevelFactor == level)
      lastLine = std::max(lastLine, slot.quest->chain % questSlots::extraLevelFactor);
  const ExtQuestInfo* next = ExtQuestInfoManger::getInstance()->getItemByLevelNext(level, lastLine);
  return next ? next->lev * questSlots::extraLevelFactor + next->line : 0;
}

std::optional<QuestBook::UpdateResult> QuestBook::checkEvent(QuestData& quest) {
  constexpr int currentPeriodPlaceholder = 142026;  // stands for the period that is running now
  const EventQuestInfo* current = eventInfo(quest.chain / questSlots::eventLineFactor);
  if (!current) return {};
  if (!quest.isRewarded && quest.chain % questSlots::eventLineFactor == currentPeriodPlaceholder)
    quest.chain = current->line * questSlots::eventLineFactor + current->period;
  const int period = quest.chain % questSlots::eventLineFactor;
  if (period && period == current->period) return {};
  return current->period < std::max(period, 1) ? UpdateResult::chainEnded : UpdateResult::eventReplaced;
}

int QuestBook::currentEventChain() {
  constexpr int onlyLine = 1;
  const EventQuestInfo* current = eventInfo(onlyLine);
  return current && current->period > 0 ? current->line * questSlots::eventLineFactor + current->period : 0;
}
