#pragma once

#include <string>

#include "src/data/Table.h"

/// How many quests an extra chain has. A chain is named by a level and a line.
struct ExtQuestInfo {
  int lev = -1;
  int line = -1;
  int count = -1;
};

class ExtQuestInfoManger : public Table<ExtQuestInfo, ExtQuestInfoManger> {
 public:
  ExtQuestInfoManger();
  const ExtQuestInfo* getItemByLevel(int level, int line) const;
  /// The next line of that level.
  const ExtQuestInfo* getItemByLevelNext(int level, int line) const;
};

/// The same for the quests of an event.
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
