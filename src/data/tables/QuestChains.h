#pragma once

#include <string>

#include "src/data/Table.h"

/// A chain of extra quests, which belong to no story.
struct ExtQuestInfo {
  int lev = -1;   // the player's level at which the chain begins
  int line = -1;  // distinguishes the chains that begin at the same level
  int questCount = -1;
};

class ExtQuestInfoManger : public Table<ExtQuestInfo, ExtQuestInfoManger> {
 public:
  ExtQuestInfoManger();
  /// Returns the chain with this level and this line, or null.
  const ExtQuestInfo* getItemByLevel(int level, int line) const;
  /// Returns the chain that follows at the same level: the one with the next higher line, or null.
  const ExtQuestInfo* getItemByLevelNext(int level, int line) const;
};

/// The chain of quests for the event that is running now.
struct EventQuestInfo {
  int lev = -1;   // always questSlots::eventTableLevel, and no level of the player
  int line = -1;  // the number in the names of the files with the quests
  int questCount = -1;
  int period = -1;      // the number of the event; each new event has a higher one; 0 if there is no event
  std::string endDate;  // a text for the player that says until when the event lasts
};

class EventQuestInfoManger : public Table<EventQuestInfo, EventQuestInfoManger> {
 public:
  EventQuestInfoManger();
  const EventQuestInfo* getItemByLevel(int level, int line) const;
};
