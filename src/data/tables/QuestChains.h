#pragma once

#include <string>

#include "src/data/Table.h"

/// How many quests an extra chain has. An extra chain begins at a level of the player (`lev`). If several chains
/// begin at the same level, `line` is different.
struct ExtQuestInfo {
  int lev = -1;
  int line = -1;
  int questCount = -1;
};

class ExtQuestInfoManger : public Table<ExtQuestInfo, ExtQuestInfoManger> {
 public:
  ExtQuestInfoManger();
  const ExtQuestInfo* getItemByLevel(int level, int line) const;
  /// The chain with the next higher line at the same level, or null.
  const ExtQuestInfo* getItemByLevelNext(int level, int line) const;
};

/// The quests of the event that is running now.
struct EventQuestInfo {
  int lev = -1;
  int line = -1;
  int questCount = -1;
  int period = -1;  // number of the event: each new event has a higher one; 0 if there is no event
  std::string endDate;
};

class EventQuestInfoManger : public Table<EventQuestInfo, EventQuestInfoManger> {
 public:
  EventQuestInfoManger();
  const EventQuestInfo* getItemByLevel(int level, int line) const;
};
