#pragma once

#include <string>

#include "src/data/Table.h"

/// Somebody who keeps the shop clean for a time.
struct AllCleanData {
  int index = -1;
  int no = -1;
  int costtype = -1;
  int cost = -1;
  int Time = -1;
  std::string name;
  std::string UI_Time;
  std::string Image;
};

class AllCleanDataManager : public Table<AllCleanData, AllCleanDataManager> {
 public:
  AllCleanDataManager();
};
