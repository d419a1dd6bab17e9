#pragma once

#include <string>

#include "src/data/Table.h"

/// The number of quests in an extra chain. A chain is identified by a level and a line.
struct ExtQuestInfo {
  int lev = -1;
  int line = -1;
  int count = -1;
};

class ExtQuestInfoManger : public Table<ExtQuestInfo, ExtQuestInfoManger> {
 public:
  ExtQuestInfoManger();
  const ExtQuestInfo* getItemByLevel(int level, int line) const;
  /// The chain with the next higher line at the same level, or null.
  const ExtQuestInfo* getItemByLevelNext(int level, int line) const;
};

/// The number of quests in a chain of event quests.
struct EventQuestInfo {
  int lev = -1;
  int line = -1;
  int count = -1;
  int period = -1;  // 0 when there is no event
  std::string enddate;
};

class EventQuestInfoManger : public Table<EventQuestInfo, EventQuestInfoManger> {
 public:
  EventQuestInfoManger();
  const EventQuestInfo* getItemByLevel(int level, int line) const;
};
